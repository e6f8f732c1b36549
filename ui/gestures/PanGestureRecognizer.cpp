/*
 * Follows one finger at a time and turns its touches into the states of a drag. The touch handlers
 * update the public fields and then call tell, which hands the recogniser itself to the callback,
 * so whoever listens reads state, translation and velocity from it. A touch becomes a drag only
 * after it has moved far enough. Recent positions are kept beside this, for inertiaDirection. The
 * listener is made in init, but hears touches only between onEnter and onLeft.
 */
#include "ui/gestures/PanGestureRecognizer.h"

#include "base/Dates.h"
#include "stage/Events.h"
#include "stage/Touch.h"

#include <algorithm>

namespace {

constexpr float dragDistance = 10;
constexpr double inertiaWindow = 0.15; // seconds that a step of the finger counts for

}

PanGestureRecognizer* PanGestureRecognizer::create()
{
    return stage::create<PanGestureRecognizer>();
}

bool PanGestureRecognizer::init()
{
    touchListener = stage::create<stage::TouchListener>();
    touchListener->began = [this](stage::Touch* touch) { return onTouchBegan(touch); };
    touchListener->moved = [this](stage::Touch* touch) { onTouchMoved(touch); };
    touchListener->ended = [this](stage::Touch* touch) { onTouchEnded(touch); };
    touchListener->cancelled = [this](stage::Touch* touch) { onTouchCancelled(touch); };
    return Node::init();
}

bool PanGestureRecognizer::isEnabled() const { return touchListener->enabled; }

// Forgetting the touch makes the handlers ignore whatever that finger still does. The callback
// hears Cancelled only if a drag was going on.
void PanGestureRecognizer::setEnabled(bool enabled)
{
    touchListener->enabled = enabled;
    if (enabled)
        return;
    currentTouch = nullptr;
    if (!isDragging())
        return;
    state = Cancelled;
    tell();
}

void PanGestureRecognizer::onEnter()
{
    Node::onEnter();
    if (listenerPriority == 0)
        stage::events().add(touchListener.get(), this);
    else
        stage::events().add(touchListener.get(), listenerPriority);
}

void PanGestureRecognizer::onLeft()
{
    stage::events().remove(touchListener.get());
    Node::onLeft();
}

void PanGestureRecognizer::tell()
{
    stage::holdForThisFrame(this); // the callback may remove it
    // Calls a copy, so the callback may replace or clear panCallback while it runs.
    if (const auto callback = panCallback)
        callback(this);
}

bool PanGestureRecognizer::isTouchInDragArea(stage::Vec2 point) const
{
    return dragArea.size.width <= 0 || dragArea.contains(point);
}

bool PanGestureRecognizer::onTouchBegan(stage::Touch* touch)
{
    if (!isTouchInDragArea(toNode(touch->getLocation())))
        return false;
    // The tell below reports this end, with velocity and translation already zero. VerticalScroll
    // therefore stops and settles without a fling.
    if (isDragging())
        state = Ended; // another finger takes over from one that was still dragging
    dragging = false;
    startLocation = touch->getLocationInView();
    // Only compared with later touches, never read through.
    currentTouch = touch;
    velocity = translation = {};
    tell();
    return true;
}

void PanGestureRecognizer::onTouchMoved(stage::Touch* touch)
{
    if (touch != currentTouch)
        return;
    const stage::Vec2 location = touch->getLocationInView();
    if (!dragging) {
        // A move of exactly 10 points is still no drag.
        if (startLocation.distanceTo(location) <= dragDistance)
            return;
        dragging = true;
        // The drag starts here, not where the finger came down, so the view does not jump by the
        // distance already covered. Down at 100 and moved to 112, the start is 112; a move to 115
        // then gives a translation of 3.
        startLocation = location;
        startTime = currentDate();
        state = Began;
        // Replaces what an earlier drag may have left, since a cancelled one does not clear its
        // samples.
        samples.assign(1, {location, startTime});
        return tell();
    }
    translation = location - startLocation;
    state = Changed;
    // Two moves in one instant say nothing about the speed.
    if (const auto elapsed = static_cast<float>(currentDate() - startTime); elapsed > 0)
        velocity = translation / elapsed;
    addLastTouch(touch);
    tell();
}

void PanGestureRecognizer::onTouchEnded(stage::Touch* touch)
{
    if (touch != currentTouch || !dragging)
        return;
    // Added before the callback, which may ask for inertiaDirection, and cleared only after it.
    // Translation and velocity stay those of the last move.
    addLastTouch(touch);
    state = Ended;
    tell();
    samples.clear();
}

void PanGestureRecognizer::onTouchCancelled(stage::Touch* touch)
{
    if (touch != currentTouch || !dragging)
        return;
    state = Cancelled;
    tell();
}

void PanGestureRecognizer::addLastTouch(stage::Touch* touch)
{
    const double now = currentDate();
    samples.push_back({touch->getLocationInView(), now});
    // The sample just added is never old enough to go, so the queue cannot run empty here.
    while (samples.front().time + inertiaWindow < now)
        samples.pop_front();
}

stage::Vec2 PanGestureRecognizer::inertiaDirection() const
{
    const double now = currentDate();
    stage::Vec2 direction;
    for (std::size_t i = 1; i < samples.size(); ++i) {
        const Sample& from = samples[i - 1];
        const Sample& to = samples[i];
        // The weight falls from 1 for a step that ends now to 0 for one that ended 0.15 seconds
        // ago. A step of 12 points that took 0.02 seconds and ended 0.05 seconds ago adds 12 *
        // 0.02 * 2/3 = 0.16, so the sum is not a speed in points a second.
        const double recent = std::max(0.0, 1 - (now - to.time) / inertiaWindow);
        direction
            += (to.location - from.location) * static_cast<float>((to.time - from.time) * recent);
    }
    return direction;
}

// Between 0 and 100, a wanted 60 stays 60, while 140 becomes (140 + 100) / 2 = 120.
float withResistance(float wanted, float lowest, float highest)
{
    return (wanted + std::max(std::min(wanted, highest), lowest)) / 2;
}
