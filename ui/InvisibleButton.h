#pragma once

#include "ui/ButtonSprite.h"

// A button without a picture, over a part of another one.
class InvisibleButton: public ButtonSprite {
public:
    // Takes taps inside the rectangle, in the parent's space.
    bool init(Callback callback, const stage::Rect& rect);

    // The picture of nothing has no size to give.
    void setSpriteFrame(stage::SpriteFrame* frame) override;

protected:
    void listenRendererRecreated() override;

private:
    static Frames emptyFrames();
    static void onActivityDestroy();
};
