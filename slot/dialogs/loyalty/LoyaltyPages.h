#pragma once

#include "stage/Geometry.h"

namespace stage {
class Node;
}

// The two pages of the Zumora Rewards dialog, laid out for its box, as things stand now.

// The player's status and points, and his way through the five medals.
stage::Node* makeStatusPage(const stage::Rect& box);
// A table of the points that each status needs and the bonus that it brings.
stage::Node* makeBenefitsPage(const stage::Rect& box);
