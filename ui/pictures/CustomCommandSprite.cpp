/*
 * Puts the hook on the canvas ahead of the sprite's own drawing.
 */
#include "ui/pictures/CustomCommandSprite.h"

void CustomCommandSprite::draw(stage::Canvas& canvas)
{
    canvas.addCustom([this] {
        if (drawHook)
            drawHook();
    });
    Sprite::draw(canvas);
}
