#pragma once

#include "stage/Geometry.h"

namespace stage {
class Node;
}

// Where two rectangles overlap; a negative width or height tells how far they lie apart.
stage::Rect intersectRect(const stage::Rect& one, const stage::Rect& other);

// The two below count in the layout's own points, without the margin of a tall phone.

// The middle of a node on the screen.
stage::Vec2 midPoint(const stage::Node* node);

// Presses the screen like a finger and lifts it after some seconds, or at once. The release waits
// under the owner's name and the key "generateTouchAt".
void generateTouchAt(stage::Vec2 point, float holdSeconds, const void* owner);
