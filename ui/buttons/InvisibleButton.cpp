#include "ui/buttons/InvisibleButton.h"

// The frame has no texture, so that a lost drawing context takes nothing from the button.
bool InvisibleButton::init(Callback callback, const stage::Rect& rect)
{
    const stage::Rect nothing;
    if (!ButtonSprite::init(
            stage::create<stage::SpriteFrame>("", nothing, false, stage::Vec2(), nothing.size)))
        return false;
    setAnchorPoint({0, 0});
    setPosition(rect.origin);
    setContentSize(rect.size);
    clickCallback = std::move(callback);
    return true;
}

void InvisibleButton::setSpriteFrame(stage::SpriteFrame* frame)
{
    const stage::Size size = getContentSize();
    ButtonSprite::setSpriteFrame(frame);
    setContentSize(size);
}
