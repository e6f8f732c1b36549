/*
 * Draws a thin line in the label's colour along the bottom of its box and lays an invisible button
 * over it, both added to the label's parent.
 */
#include "shell/dialogs/Hyperlink.h"

#include "stage/nodes/Sprite.h"
#include "stage/text/Label.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/buttons/InvisibleButton.h"
#include "ui/pictures/Images.h"

InvisibleButton* makeHyperlink(stage::Label* text, std::function<void()> open)
{
    const stage::Rect box = text->getBoundingBox();
    stage::Node* parent = text->getParent();
    stage::Sprite* line = blankSpriteWithSize({box.size.width, pick(2.0f, 1.0f)});
    line->setAnchorPoint({0, 0});
    line->setPosition(box.origin);
    line->setColor(text->getColor());
    parent->addChild(line);

    // The button reaches half a height past the text: one from y 100 to 120 takes taps from 90 to
    // 130.
    const float half = box.size.height / 2;
    return AddInvisibleBtn(
        parent, [open = std::move(open)](ButtonSprite*) { open(); },
        {box.minX(), box.minY() - half, box.size.width, 2 * box.size.height}, noSound);
}
