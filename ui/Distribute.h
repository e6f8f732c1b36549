#pragma once

#include "stage/Geometry.h"

#include <vector>

namespace stage {
class Node;
}

// Lays nodes out in a row or a column. Sizes are those of the nodes with all their children.

// Each box follows the one before it from left to right, `spacing` apart. The first stays.
void distributeHorizontally(const std::vector<stage::Node*>& nodes, float spacing);
// The same on y. Downwards the boxes only follow each other exactly with anchors in the middle.
void distributeVertically(const std::vector<stage::Node*>& nodes, float spacing, bool upwards);
// Moves all of them so that their common box has its middle at the point's x, or y.
void shiftHorizontallyTo(const std::vector<stage::Node*>& nodes, stage::Vec2 point);
void shiftVerticallyTo(const std::vector<stage::Node*>& nodes, stage::Vec2 point);

// For lists of sprites, labels and the like.
template<class T>
void distributeHorizontally(const std::vector<T*>& nodes, float spacing)
{
    distributeHorizontally(std::vector<stage::Node*>(nodes.begin(), nodes.end()), spacing);
}
template<class T>
void shiftHorizontallyTo(const std::vector<T*>& nodes, stage::Vec2 point)
{
    shiftHorizontallyTo(std::vector<stage::Node*>(nodes.begin(), nodes.end()), point);
}
