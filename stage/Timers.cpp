/*
 * Counts down timed calls and makes them, then lets the nodes that asked for it take their own
 * steps. A timer leaves the table through end, whether cancelled or at its last call, even in the
 * middle of a walk. A frame calls beginFrame, step and endFrame in this order, since add reads the
 * moment to decide whether a new timer sits out a turn.
 */
#include "stage/Timers.h"

#include "stage/ChangingList.h"
#include "stage/GameThread.h"
#include "stage/Node.h"
#include "stage/Stage.h"

#include <memory>
#include <utility>

namespace stage {
namespace {

struct Timer {
    const void* target;
    Node* node; // the target, when it is one
    std::string key;
    Timers::Tick tick;
    double interval;
    double untilNext;
    int repeats; // still to come after the next call
    bool isNew; // it sits out one turn
    double sinceLast = 0;
    bool over = false;
};

using TimerPointer = std::shared_ptr<Timer>;

// So short a time means "in the next frame", however little time that takes.
bool isNextFrame(float seconds) { return seconds > 0 && seconds <= Timers::nextFrame; }
// From here on nextFrame and 0 are the same wait; what tells them apart is isNew, which add works
// out from the unchanged seconds.
double waitOf(float seconds) { return isNextFrame(seconds) ? 0 : seconds; }

enum class Moment { BetweenFrames, BeforeTimers, AfterTimers };

}

struct Timers::Table {
    ChangingList<TimerPointer> timers; // in the order of setting
    ChangingList<Node*> updating; // nodes with steps of their own
    Moment moment = Moment::BetweenFrames;

    std::size_t find(const void* target, const std::string& key) const
    {
        return timers.find([&](const TimerPointer& timer) {
            return timer->target == target && timer->key == key;
        });
    }

    void end(std::size_t place)
    {
        const TimerPointer timer = timers.take(place);
        // Tells the loop in run to stop when a tick cancels its own timer.
        timer->over = true;
        if (timer->node)
            --timer->node->timerCount;
    }

    // A late timer is called as often as it should have been; the rest counts for the next frame.
    void run(Timer& timer, std::size_t place, float seconds)
    {
        timer.untilNext -= seconds;
        timer.sinceLast += seconds;
        // With interval 1 and 1 left, a step of 2.5 leaves untilNext at -1.5: the first call gets
        // 1 second and leaves -0.5, the second gets 1 and leaves 0.5 to wait, with 0.5 already in
        // sinceLast.
        while (!timer.over && timer.untilNext <= 0) {
            const bool everyFrame = timer.interval == 0;
            const double late = everyFrame ? 0 : -timer.untilNext;
            const auto passed = static_cast<float>(timer.sinceLast - late);
            timer.sinceLast = late;
            timer.untilNext = timer.interval - late;
            // Ended before its last tick, so that the tick can set the same key again.
            if (timer.repeats == 0)
                end(place);
            else if (timer.repeats != forever)
                --timer.repeats;
            runSafely([&] { timer.tick(passed); });
            // With interval 0, untilNext stays at 0 and the loop would go on without end.
            if (everyFrame)
                break;
        }
    }
};

Timers& timers() { return *Stage::current().timersPart; }

Timers::Timers(): table(std::make_unique<Table>()) {}

Timers::~Timers() = default;

void Timers::add(const void* target, Node* node, const std::string& key, Tick tick, float interval,
                 int repeats, float delay)
{
    if (table->find(target, key) != table->timers.none)
        return;
    const float first = delay > 0 ? delay : interval;
    // A one-second timer set by an action in frame 5 starts counting in frame 6. One for the next
    // frame, set by input between frames 5 and 6, sits out 6 and is called in 7, after the scene
    // change of 6.
    const bool isNew = table->moment == Moment::BeforeTimers
        || (table->moment == Moment::BetweenFrames && isNextFrame(first));
    table->timers.add(std::make_shared<Timer>(Timer{
        target, node, key, std::move(tick), waitOf(interval), waitOf(first), repeats, isNew}));
    if (node)
        ++node->timerCount;
}

void Timers::set(const void* target, const std::string& key, Tick tick, float interval, int repeats,
                 float delay)
{
    add(target, nullptr, key, std::move(tick), interval, repeats, delay);
}

void Timers::setOnce(const void* target, const std::string& key, float seconds,
                     std::function<void()> call)
{
    set(
        target, key, [call = std::move(call)](float) { call(); }, seconds, 0);
}

bool Timers::isPending(const void* target, const std::string& key) const
{
    return table->find(target, key) != table->timers.none;
}

void Timers::cancel(const void* target, const std::string& key)
{
    const std::size_t place = table->find(target, key);
    if (place != table->timers.none)
        table->end(place);
}

void Timers::cancelAll(const void* target)
{
    table->timers.walk([&](std::size_t place) {
        if (table->timers[place]->target == target)
            table->end(place);
    });
}

void Timers::setUpdating(Node* node, bool updating)
{
    // The flag mirrors the node's place in the list, so asking twice adds it once. The list holds
    // plain pointers: a node has to be taken off before it goes.
    if (std::exchange(node->updating, updating) == updating)
        return;
    auto& nodes = table->updating;
    if (updating)
        nodes.add(node);
    else
        nodes.take(nodes.find([node](const Node* other) { return other == node; }));
}

void Timers::beginFrame() { table->moment = Moment::BeforeTimers; }
void Timers::endFrame() { table->moment = Moment::BetweenFrames; }

void Timers::step(float seconds)
{
    table->moment = Moment::AfterTimers;
    table->timers.walk([&](std::size_t place) {
        // A copy of the pointer, as end may take the timer off the list while its tick still runs.
        const TimerPointer timer = table->timers[place];
        if (std::exchange(timer->isNew, false) || (timer->node && timer->node->areTimersWaiting()))
            return;
        // The tick may let go of the last other hold on its node.
        const Ref<Node> alive(timer->node);
        table->run(*timer, place, seconds);
    });
    table->updating.walk([&](std::size_t place) {
        const Ref<Node> node(table->updating[place]);
        if (!node->areTimersWaiting())
            runSafely([&] { node->update(seconds); });
    });
}

void Timers::clear()
{
    table->timers.walk([&](std::size_t place) { table->end(place); });
}

}
