#pragma once

#include "base/Strings.h"
#include "stage/Events.h"
#include "stage/text/Label.h"
#include "ui/Nodes.h"

#include <algorithm>

// What a player does at a wheel, and what he sees there.

inline void tap(const stage::Node* button)
{
    const stage::Vec2 middle = button->toWorld(stage::Rect({}, button->getContentSize()).center());
    stage::events().beginTouch(0, middle);
    stage::events().endTouch(0, middle);
}

// The first node of this name below another.
inline stage::Node* nodeNamed(stage::Node* root, const std::string& name)
{
    stage::Node* found = nullptr;
    applyToHierarchy(root, [&](stage::Node* node) {
        if (!found && node->getName() == name)
            found = node;
    });
    return found;
}

// What the slice reads that lies so many degrees clockwise from the top of a turning node; empty
// when the wheel stands between two.
inline std::string textAt(const stage::Node* wheel, float degrees = 0)
{
    for (const auto& child : wheel->getChildren()) {
        const auto* label = dynamic_cast<const stage::Label*>(child.get());
        if (!label)
            continue;
        const stage::Vec2 direction = wheel->toWorld(label->getPosition()) - wheel->toWorld({});
        if (direction.unit().distanceTo(posForAngle(degrees, 1)) < 0.02f)
            return stringByReplacingOccurrencesOfString(label->getString(), "\n", "");
    }
    return "";
}
