/*
 * Supplies the default behaviour of actions: step adds up time, updateAt turns it into t, and
 * update, empty here, is where subclasses act on the target.
 */
#include "stage/actions/Action.h"

#include <algorithm>

namespace stage {

void Action::startWithTarget(Node* target) { this->target = target; }
void Action::step(float) {}
void Action::update(float) {}
void Action::stop() { target = nullptr; }
bool Action::isDone() { return true; }
Action* Action::clone() const { return nullptr; }

void FiniteTimeAction::updateAt(double seconds)
{
    // With duration 2, 0.5 gives 0.25 and 3 gives 1. Duration 0 gives 1 at once, without dividing
    // 0 by 0.
    update(seconds < duration ? static_cast<float>(std::max(seconds / duration, 0.0)) : 1.0f);
}

void InstantAction::step(float) { update(1); }

void InstantAction::updateAt(double seconds)
{
    if (seconds >= 0)
        update(1);
}

void IntervalAction::startWithTarget(Node* target)
{
    FiniteTimeAction::startWithTarget(target);
    elapsed = 0;
    firstStep = true;
}

void IntervalAction::step(float seconds)
{
    // The first frame's time isn't counted, so that the action begins at t = 0.
    if (!std::exchange(firstStep, false))
        elapsed += seconds;
    updateAt(elapsed);
}

bool IntervalAction::isDone() { return elapsed >= duration; }

}
