#pragma once

#include "slot/scenes/labels/DigitalLabel.h"
#include "stage/Events.h"
#include "stage/text/Label.h"
#include "ui/Nodes.h"

#include <string>
#include <vector>

// What a player sees of a tree of nodes, and his finger on it.

// The first of that name; null without.
template<class Kind = stage::Node>
Kind* named(stage::Node* root, const std::string& name)
{
    Kind* found = nullptr;
    applyToHierarchy(root, [&](stage::Node* node) {
        if (!found && node->getName() == name)
            found = dynamic_cast<Kind*>(node);
    });
    return found;
}

// What the display of that name shows, without blanks.
inline std::string display(stage::Node* root, const std::string& name)
{
    std::string text = named<DigitalLabel>(root, name)->string();
    std::erase(text, ' ');
    return text;
}

inline std::vector<std::string> visibleTexts(stage::Node* root)
{
    std::vector<std::string> texts;
    applyToHierarchy(root, [&](stage::Node* node) {
        if (const auto* label = dynamic_cast<stage::Label*>(node);
            label && hierarchicallyVisible(node))
            texts.push_back(label->getString());
    });
    return texts;
}

inline stage::Vec2 middleOf(const stage::Node* node)
{
    const stage::Size size = node->getContentSize();
    return node->toWorld({size.width / 2, size.height / 2});
}

inline void tapOn(const stage::Node* node)
{
    stage::events().beginTouch(0, middleOf(node));
    stage::events().endTouch(0, middleOf(node));
}
