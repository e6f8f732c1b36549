#pragma once

#include "stage/Geometry.h"

#include <functional>

namespace stage {
class FiniteTimeAction;
class Node;
}

class PanGestureRecognizer;

// Lets a finger move a node up and down between two ends: it follows the drag, a little beyond the
// ends, too, goes on where it is flung, and springs back. The node and this belong to one owner.
class VerticalScroll {
public:
    stage::Node* content = nullptr;
    // The node's y at its ends.
    float lowest = 0;
    float highest = 0;
    // Other than 0: it comes to rest only at multiples of it.
    float rowHeight = 0;
    std::function<void()> moved; // after every step

    // For the callback of a drag recogniser. A finger that comes down stops the node.
    void follow(const PanGestureRecognizer& drag);
    void glideTo(float y);

private:
    void moveTo(float y);
    float bounded(float y, float margin = 0) const;
    void release(float fling);
    stage::FiniteTimeAction* glide(float from, float to, float pointsPerSecond, float easing);

    float yAtStart = 0;
};
