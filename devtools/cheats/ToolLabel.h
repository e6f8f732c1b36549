/*
 * Makes the labels of the developer tools and lays invisible buttons over them to catch taps.
 */
#pragma once

#include "stage/text/Label.h"
#include "ui/Design.h"
#include "ui/buttons/Buttons.h"
#include "ui/buttons/InvisibleButton.h"
#include "ui/text/Labels.h"

#include <functional>

// The plain lettering of the cheat panel and the recall viewer. The size is the tablet's.
inline stage::Label* addToolLabel(stage::Node* parent, const std::string& text,
                                  stage::Vec2 position, stage::Vec2 anchor,
                                  stage::Color color = stage::Color::white, float size = 48)
{
    stage::Label* const label
        = _getLabel(text, design::condensedFont, pick(size, 0.45f * size), position, anchor, color);
    parent->addChild(label);
    return label;
}

inline void onTap(stage::Label* label, std::function<void()> tapped)
{
    // The label needs a parent by now, since the button becomes its sibling. The button's area is
    // measured once: a longer text set later would not widen it.
    AddInvisibleBtn(
        label->getParent(), [tapped = std::move(tapped)](ButtonSprite*) { tapped(); },
        label->getBoundingBox(), noSound);
}
