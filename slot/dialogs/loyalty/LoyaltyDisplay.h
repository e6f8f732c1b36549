#pragma once

#include "stage/Geometry.h"

#include <string>

namespace stage {
class Node;
}

// A red segment display of so many cells, as the loyalty dialogs show a status and points in. The
// text starts at the cells' left end, stands in their middle or ends with them, as the anchor says.
void addLoyaltyDisplay(stage::Node* parent, const std::string& text, int cells,
                       stage::Vec2 position, stage::Vec2 anchor);
