/*
 * Measures rectangles and node positions and plays touches in the layout's points. The side margin
 * comes off in midPoint and goes back on in generateTouchAt, so the result of the first can be
 * handed to the second as it is.
 */
#include "ui/Geometry.h"

#include "stage/Node.h"
#include "stage/Timers.h"
#include "stage/device/View.h"
#include "ui/Layout.h"

#include <algorithm>

stage::Rect intersectRect(const stage::Rect& one, const stage::Rect& other)
{
    // Spans of 0 to 10 and 15 to 20 give a left of 15 and a width of 10 - 15 = -5.
    const float left = std::max(one.minX(), other.minX());
    const float bottom = std::max(one.minY(), other.minY());
    return {left, bottom, std::min(one.maxX(), other.maxX()) - left,
            std::min(one.maxY(), other.maxY()) - bottom};
}

stage::Vec2 midPoint(const stage::Node* node)
{
    const stage::Vec2 center = node->getBoundingBox().center();
    const stage::Node* parent = node->getParent();
    return (parent ? parent->toWorld(center) : center) - stage::Vec2{sideMargin(), 0};
}

void generateTouchAt(stage::Vec2 point, float holdSeconds, const void* owner)
{
    const stage::Vec2 inWindow = stage::view().toWindow(point + stage::Vec2{sideMargin(), 0});
    stage::view().beginTouch(0, inWindow);
    // The point is captured by value because the lift may run after this function has returned.
    const auto lift = [inWindow] { stage::view().endTouch(0, inWindow); };
    if (holdSeconds > 0)
        stage::timers().setOnce(owner, "generateTouchAt", holdSeconds, lift);
    else
        lift();
}
