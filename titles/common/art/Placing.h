#pragma once

#include "stage/Node.h"
#include "ui/Layout.h"

// So many points of a tablet upwards; a phone has half of them.
inline stage::Vec2 up(float onTablet) { return {0, pick(onTablet, onTablet / 2)}; }

// In parts of the size: `{0.5f, 0.5f}` is its middle.
inline stage::Vec2 pointOf(stage::Size size, stage::Vec2 share)
{
    return {share.x * size.width, share.y * size.height};
}

inline void shift(stage::Node* node, stage::Vec2 way)
{
    node->setPosition(node->getPosition() + way);
}
