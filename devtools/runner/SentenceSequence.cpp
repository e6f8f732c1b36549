/*
 * Steps one child action at a time, the one at index; an index equal to the count means done,
 * which an empty list is from the start.
 */
#include "devtools/runner/SentenceSequence.h"

bool SentenceSequence::init(const std::vector<stage::Action*>& actions)
{
    this->actions.assign(actions.begin(), actions.end());
    return true;
}

void SentenceSequence::startWithTarget(stage::Node* target)
{
    Action::startWithTarget(target);
    startActionAt(0);
}

void SentenceSequence::startActionAt(std::size_t place)
{
    // Set before the action starts, because its first step may stop this sequence, and stop must
    // then find the right action.
    index = place;
    if (isDone())
        return;
    actions[place]->startWithTarget(target);
    actions[place]->step(0);
}

void SentenceSequence::step(float seconds)
{
    if (isDone())
        return;
    Action& current = *actions[index];
    if (!current.isDone())
        return current.step(seconds);
    current.stop();
    if (target) // unless the question has stopped everything
        startActionAt(index + 1);
}

void SentenceSequence::stop()
{
    // A sequence that is cut short stops the action it is in; behind the last one there is none.
    if (!isDone())
        actions[index]->stop();
    Action::stop();
}
