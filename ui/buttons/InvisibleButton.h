#pragma once

#include "ui/buttons/ButtonSprite.h"

// A button without a picture, over a part of another one.
class InvisibleButton: public ButtonSprite {
public:
    // Takes taps inside the rectangle, in the parent's space.
    bool init(Callback callback, const stage::Rect& rect);

    // Nothing that it shows has a size to give.
    void setSpriteFrame(stage::SpriteFrame* frame) override;
};
