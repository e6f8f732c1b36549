/*
 * Turns the states of a drag into positions of the content node. Each step first stops whatever
 * motion is running; a drag then moves the node directly, and its end starts actions that fling it
 * or spring it back. Both ways pass through moveTo, so `moved` hears animated steps as well. The
 * content must be set before the first call.
 */
#include "ui/gestures/VerticalScroll.h"

#include "stage/Node.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"
#include "ui/gestures/PanGestureRecognizer.h"

#include <algorithm>
#include <cmath>

namespace {

// How it feels; lengths are points, speeds points a second.
float margin() { return pick(30.0f, 15.0f); } // beyond the ends
// At 1/10, a speed of 600 points a second carries the node 60 points on.
float flingPerSpeed() { return pick(1 / 10.0f, 1 / 5.0f); }
float glideSpeed() { return pick(800.0f, 400.0f); }
float springSpeed() { return pick(200.0f, 100.0f); }

}

void VerticalScroll::follow(const PanGestureRecognizer& drag)
{
    content->stopAllActions();
    switch (drag.state) {
    case PanGestureRecognizer::Began: yAtStart = content->getPositionY(); break;
    case PanGestureRecognizer::Changed:
        // The drag's y grows downwards, hence the minus: a finger 30 points further up has a
        // translation of -30 and raises y by 30.
        moveTo(bounded(yAtStart - drag.translation.y, margin()));
        break;
    // Ended and Cancelled alike, and also a finger that has just come down, whose velocity is 0.
    default: release(-drag.velocity.y * flingPerSpeed());
    }
}

void VerticalScroll::glideTo(float y)
{
    content->stopAllActions();
    content->runAction(glide(content->getPositionY(), bounded(y), glideSpeed(), 0.5f));
}

void VerticalScroll::release(float fling)
{
    float y = content->getPositionY();
    stage::ActionList moves;
    if (y == bounded(y)) {
        // A fling may overshoot by the margin, and the second move brings it back: with highest
        // 500 and a margin of 30, y 490 and a fling of 60 go to 530, then to 500.
        float target = bounded(y + fling, margin());
        // With rows of 40, a target of 130 becomes 120. Bounding comes last, so an end wins over a
        // multiple.
        if (rowHeight > 0)
            target = bounded(std::round(target / rowHeight) * rowHeight);
        moves.push_back(glide(y, target, glideSpeed(), 0.5f));
        y = target;
    }
    if (y != bounded(y))
        moves.push_back(glide(y, bounded(y), springSpeed(), 0.75f));
    // Never an empty list: a node beyond its ends skips the fling but gets the spring.
    content->runAction(stage::sequence(moves));
}

stage::FiniteTimeAction* VerticalScroll::glide(float from, float to, float pointsPerSecond,
                                               float easing)
{
    return stage::easeIn(stage::tween(std::abs(to - from) / pointsPerSecond, from, to,
                                      [this](float y) { moveTo(y); }),
                         easing);
}

void VerticalScroll::moveTo(float y)
{
    content->setPositionY(y);
    if (moved)
        moved();
}

// The range must not be inverted: std::clamp needs lowest - margin to be no greater than highest +
// margin.
float VerticalScroll::bounded(float y, float margin) const
{
    return std::clamp(y, lowest - margin, highest + margin);
}
