#pragma once

#include "stage/Counted.h"

namespace stage {

class Node;

// Something that changes a node over time. One object may be kept and run again and again:
// starting it resets its clock, stopping it while it is idle does no harm.
//
// Whoever runs an action (the stage, a sequence, another class by hand) calls `startWithTarget`
// once, then `step` with the time of each frame and `isDone` after it, once per step; when that
// answers true, `stop`. Overrides run the base as well.
class Action: public Counted {
public:
    static constexpr int noTag = -1;

    bool init() { return true; }
    virtual void startWithTarget(Node* target);
    virtual void step(float seconds);
    // Puts the target where it belongs at t, from 0 to 1 (easing may leave that range).
    virtual void update(float t);
    virtual void stop();
    virtual bool isDone();
    // A new action with the same parameters, not running. Null where a class can't be copied.
    virtual Action* clone() const;

    Node* getTarget() const { return target; }
    void setTag(int tag) { this->tag = tag; }
    int getTag() const { return tag; }

protected:
    Node* target = nullptr;

private:
    int tag = noTag;
};

// What `clone` answers: a new action of the same class and tag. Null when it can't be made, for
// instance of another action that can't be copied.
template<class T, class... Arguments>
T* copyOf(const T& original, Arguments&&... arguments)
{
    T* made = create<T>(std::forward<Arguments>(arguments)...);
    if (made)
        made->setTag(original.getTag());
    return made;
}

// An action that takes a known time, so that sequences and groups can play it.
class FiniteTimeAction: public Action {
public:
    bool init(float duration)
    {
        this->duration = duration;
        return true;
    }
    float getDuration() const { return duration; }
    void setDuration(float seconds) { duration = seconds; }
    // What sequences and groups call: puts the target where it belongs so many seconds after the
    // start. Actions made of others need the time itself, as a part of an endless one is nothing.
    virtual void updateAt(double seconds);
    // The same way back; null where there is none.
    virtual FiniteTimeAction* reverse() const { return nullptr; }

protected:
    float duration = 0;
};

// Done in its first step, which delivers t = 1.
class InstantAction: public FiniteTimeAction {
public:
    bool init() { return true; }
    void step(float seconds) override;
    // Not while an easing swings back before the start.
    void updateAt(double seconds) override;
    bool isDone() override { return true; }
};

// Runs its `update` from t = 0, in the first step, to exactly t = 1 in the last. Elapsed time and
// duration may be written while it runs; t is worked out from them anew in each frame.
class IntervalAction: public FiniteTimeAction {
public:
    void startWithTarget(Node* target) override;
    void step(float seconds) override;
    bool isDone() override;

    float getElapsed() const { return static_cast<float>(elapsed); }
    void setElapsed(float seconds) { elapsed = seconds; }

protected:
    double elapsed = 0; // exact also after days of an endless repeat

private:
    bool firstStep = true;
};

}
