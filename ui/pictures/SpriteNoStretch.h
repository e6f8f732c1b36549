#pragma once

#include "stage/nodes/Sprite.h"

// A sprite that shows its frame to the outermost pixel, for frames that stand edge to edge.
class SpriteNoStretch: public stage::Sprite {
protected:
    void setTextureCoords(const stage::Rect& rect, stage::Quad& quad) const override
    {
        fillTextureCoords(rect, quad, 0);
    }
};
