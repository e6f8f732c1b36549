/*
 * Builds actions out of other actions: one after another, all together, repeated, on another node
 * or at another speed. `updateAt` carries the seconds since the start down through nested actions;
 * in a sequence, group or repeat, a member that has reached its length gets `update(1)` and then
 * `stop`. `update` turns an eased fraction back into seconds and takes the same path. A member's
 * callback may stop or restart the composition around it, so `run` is compared after updates, and
 * a member's state changes before its `stop` is called. That state, not the clock, tells when
 * these three are done.
 */
#include "stage/Node.h"
#include "stage/actions/Actions.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

// The actions that are made of others. They hand on the seconds since the start, not a fraction,
// since a part of an endless time is nothing, and they play their members by `update` alone, so
// that easing can wrap them: an eased time that jumps over members still runs each.

namespace stage {
namespace {

constexpr float endless = std::numeric_limits<float>::infinity();

FiniteTimeAction* cloneOf(const Ref<FiniteTimeAction>& action)
{
    return static_cast<FiniteTimeAction*>(action->clone());
}

// Whether every member could be copied.
bool isWhole(const ActionList& copies)
{
    return std::ranges::find(copies, nullptr) == copies.end();
}

class Composition: public IntervalAction {
public:
    void startWithTarget(Node* target) override
    {
        IntervalAction::startWithTarget(target);
        ++run;
    }
    void stop() override
    {
        ++run;
        IntervalAction::stop();
    }
    // From an easing. At 1 everything has its end, whatever the rounding of the times.
    void update(float t) override
    {
        // With an endless duration a fraction means nothing in seconds, so nothing happens.
        // Otherwise t = 0.25 of 8 seconds gives `updateAt(2)`, and t = 1 gives infinity, which
        // lies beyond every finite length, so members play through to their end.
        if (std::isfinite(duration))
            updateAt(t >= 1 ? endless : static_cast<double>(t) * duration);
    }

protected:
    // Counts starts and stops: a member's callback may stop this action or start it anew, and
    // what was under way before is over then.
    unsigned run = 0;
};

class Sequence: public Composition {
public:
    bool init(const ActionList& actions)
    {
        float total = 0;
        for (FiniteTimeAction* action : actions) {
            if (!action)
                continue;
            members.emplace_back(action);
            total += action->getDuration();
        }
        return Composition::init(total);
    }

    void startWithTarget(Node* target) override
    {
        Composition::startWithTarget(target);
        current = 0;
        currentStart = 0;
        currentRuns = false;
    }

    void updateAt(double seconds) override
    {
        const unsigned thisRun = run;
        // Take members of 1, 0 and 2 seconds at 1.5: the first gets `update(1)` and `stop`, the
        // second starts and ends in the same pass, as 0.5 is not below 0, and the third starts and
        // gets `updateAt(0.5)`.
        while (run == thisRun && current < members.size()) {
            const Ref<FiniteTimeAction> member = members[current];
            // The flag is set before the start, so that a `stop` of the sequence from within it
            // also reaches this member.
            if (!std::exchange(currentRuns, true))
                member->startWithTarget(target);
            const double since = seconds - currentStart;
            const double length = member->getDuration();
            if (since < length)
                return member->updateAt(since);
            member->update(1);
            if (run != thisRun)
                return;
            // Moved on before `stop`, so that a callback in there which stops the sequence does
            // not stop this member a second time. The next one starts only afterwards, which lets
            // one object stand in the list twice.
            ++current;
            currentStart += length;
            currentRuns = false;
            member->stop();
        }
    }

    // Goes by the members played and not by time, so an empty sequence is done at once.
    bool isDone() override { return current == members.size(); }

    void stop() override
    {
        if (std::exchange(currentRuns, false))
            members[current]->stop();
        Composition::stop();
    }

    Action* clone() const override
    {
        ActionList copies;
        for (const auto& member : members)
            copies.push_back(cloneOf(member));
        // `init` would drop a null and make a shorter sequence, so one member without a copy makes
        // the whole clone null.
        return isWhole(copies) ? copyOf(*this, copies) : nullptr;
    }

private:
    std::vector<Ref<FiniteTimeAction>> members;
    std::size_t current = 0;
    double currentStart = 0;
    bool currentRuns = false;
};

class Group: public Composition {
public:
    bool init(const ActionList& actions)
    {
        float longest = 0;
        for (FiniteTimeAction* action : actions) {
            if (!action)
                continue;
            members.push_back({action});
            longest = std::max(longest, action->getDuration());
        }
        return Composition::init(longest);
    }

    void startWithTarget(Node* target) override
    {
        Composition::startWithTarget(target);
        for (Member& member : members)
            member.state = Member::Waits;
    }

    void updateAt(double seconds) override
    {
        const unsigned thisRun = run;
        // All members start before the first is updated, so each reads its start values before
        // another has changed them.
        for (Member& member : members) {
            if (member.state == Member::Waits) {
                member.state = Member::Runs;
                member.action->startWithTarget(target);
            }
        }
        for (Member& member : members) {
            if (member.state != Member::Runs)
                continue;
            const bool ends = seconds >= member.action->getDuration();
            if (ends)
                member.action->update(1);
            else
                member.action->updateAt(seconds);
            if (run != thisRun)
                return;
            if (ends) {
                // Set before `stop`, so that a group stopped from within that call passes this
                // member over. The other members are then Ended too, or Waits after a new start,
                // and the loop leaves them alone.
                member.state = Member::Ended;
                member.action->stop();
            }
        }
    }

    bool isDone() override
    {
        return std::all_of(members.begin(), members.end(),
                           [](const Member& member) { return member.state == Member::Ended; });
    }

    void stop() override
    {
        for (Member& member : members)
            if (std::exchange(member.state, Member::Ended) == Member::Runs)
                member.action->stop();
        Composition::stop();
    }

    Action* clone() const override
    {
        ActionList copies;
        for (const Member& member : members)
            copies.push_back(cloneOf(member.action));
        return isWhole(copies) ? copyOf(*this, copies) : nullptr;
    }

private:
    struct Member {
        enum State { Waits, Runs, Ended };
        Ref<FiniteTimeAction> action;
        State state = Waits;
    };
    std::vector<Member> members;
};

class Repeat: public Composition {
public:
    // As many rounds as an int can count are as good as endless.
    static constexpr int forever = std::numeric_limits<int>::max();

    bool init(FiniteTimeAction* action, int times)
    {
        inner = action;
        this->times = times;
        return action
            && Composition::init(times == forever ? endless : action->getDuration() * times);
    }

    void startWithTarget(Node* target) override
    {
        Composition::startWithTarget(target);
        round = 0;
        roundStart = 0;
        roundRuns = false;
    }

    void updateAt(double seconds) override
    {
        const unsigned thisRun = run;
        // Take 3 rounds of 0.5 seconds at 1.2: two end, at 0.5 and 1.0, and the third gets
        // `updateAt` with the remaining 0.2.
        while (run == thisRun && round < times) {
            if (!std::exchange(roundRuns, true))
                inner->startWithTarget(target);
            const double since = seconds - roundStart;
            const double length = inner->getDuration();
            if (since < length)
                return inner->updateAt(since);
            inner->update(1);
            if (run != thisRun)
                return;
            roundStart += length;
            roundRuns = false;
            inner->stop();
            // Endless repeats leave `round` at 0, so `isDone` stays false. A round of length 0
            // would keep this loop turning for good, since the time is never below 0; the return
            // ends the pass.
            if (times != forever)
                ++round;
            else if (length == 0)
                return; // one round in each frame
        }
    }

    bool isDone() override { return round >= times; }

    void stop() override
    {
        if (std::exchange(roundRuns, false))
            inner->stop();
        Composition::stop();
    }

    Action* clone() const override { return copyOf(*this, cloneOf(inner), times); }

private:
    Ref<FiniteTimeAction> inner;
    int times = 0;
    int round = 0;
    // A double, since the sum grows for as long as the repeat runs: beyond 65536 seconds a float's
    // steps are 1/128 second or wider.
    double roundStart = 0;
    bool roundRuns = false;
};

// Plays an action on another node.
class Aimed: public IntervalAction {
public:
    bool init(Node* node, FiniteTimeAction* action)
    {
        this->node = node;
        inner = action;
        return node && action && IntervalAction::init(action->getDuration());
    }
    void startWithTarget(Node* target) override
    {
        IntervalAction::startWithTarget(target);
        // The runner counts and pauses by the node this action was added to, not by `node`, so
        // `removeAll` on a different `node` does not end it.
        inner->startWithTarget(node.get());
        duration = inner->getDuration(); // it may have changed since the last run
    }
    void updateAt(double seconds) override
    {
        if (seconds < duration)
            inner->updateAt(seconds);
        else
            inner->update(1);
    }
    // The fraction goes on as it is, so that an easing around this action shapes the inner one
    // directly.
    void update(float t) override { inner->update(t); }
    void stop() override
    {
        if (target)
            inner->stop();
        IntervalAction::stop();
    }
    Action* clone() const override { return copyOf(*this, node.get(), cloneOf(inner)); }

private:
    Ref<Node> node;
    Ref<FiniteTimeAction> inner;
};

}

FiniteTimeAction* sequence(ActionList members) { return create<Sequence>(members); }
FiniteTimeAction* together(ActionList members) { return create<Group>(members); }

FiniteTimeAction* repeat(FiniteTimeAction* action, int times)
{
    return create<Repeat>(action, times);
}

FiniteTimeAction* repeatForever(FiniteTimeAction* action)
{
    return create<Repeat>(action, Repeat::forever);
}

FiniteTimeAction* on(Node* node, FiniteTimeAction* action) { return create<Aimed>(node, action); }
Action* atSpeed(Action* action, float factor) { return create<Speed>(action, factor); }

bool Speed::init(Action* action, float factor)
{
    inner = action;
    this->factor = factor;
    return action != nullptr;
}

void Speed::startWithTarget(Node* target)
{
    Action::startWithTarget(target);
    inner->startWithTarget(target);
}

// At factor 2 a frame of 0.1 seconds counts as 0.2 for the inner action, which keeps its own time
// and decides itself when it is done. Going through `step` also lets this wrap actions that have
// no duration.
void Speed::step(float seconds) { inner->step(seconds * factor); }
bool Speed::isDone() { return inner->isDone(); }

Action* Speed::clone() const { return copyOf(*this, inner->clone(), factor); }

void Speed::stop()
{
    if (target)
        inner->stop();
    Action::stop();
}

}
