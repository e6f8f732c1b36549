/*
 * Makes a digital label with a fixed number of cells, places it by its anchor at 0.56 of its size,
 * reddens it and adds it to the parent.
 */
#include "slot/dialogs/loyalty/LoyaltyDisplay.h"

#include "slot/scenes/labels/DigitalLabel.h"

void addLoyaltyDisplay(stage::Node* parent, const std::string& text, int cells,
                       stage::Vec2 position, stage::Vec2 anchor)
{
    auto* display = stage::create<StringDigitalLabel>("zd_f_digital80.fnt", cells, text);
    display->setPosition(position, anchor, 0.56f);
    display->setColor(stage::Color::red);
    parent->addChild(display);
}
