/*
 * `step` walks the table of runs, advances each action whose node is running and not paused, and
 * ends those that are done or whose step failed. Every way out goes through `Table::end`, which
 * keeps a node's `actionCount` equal to the number of its runs in the table. The calls that look
 * for a node's actions rest on that count: at 0 they return without a search.
 */
#include "stage/actions/ActionRunner.h"

#include "stage/ChangingList.h"
#include "stage/GameThread.h"
#include "stage/Node.h"
#include "stage/Stage.h"
#include "stage/actions/Action.h"

namespace stage {

struct ActionRunner::Table {
    struct Run {
        Ref<Action> action;
        Node* target = nullptr;
        explicit operator bool() const { return static_cast<bool>(action); }
    };
    ChangingList<Run> runs; // in the order of starting

    void end(std::size_t place)
    {
        // The entry leaves the table before `stop` is called, so a callback in there that removes
        // or restarts the action does not meet the old run again. The copy keeps the action alive
        // until its `stop` has returned.
        const Run run = runs.take(place);
        --run.target->actionCount;
        run.action->stop();
    }

    template<class Condition>
    void endWhere(Condition condition)
    {
        runs.walk([&](std::size_t place) {
            if (condition(runs[place]))
                end(place);
        });
    }
};

ActionRunner& actions() { return *Stage::current().actionsPart; }

ActionRunner::ActionRunner(): table(std::make_unique<Table>()) {}

ActionRunner::~ActionRunner() = default;

void ActionRunner::add(Action* action, Node* target)
{
    // Removing the earlier run drops the table's reference, which may be the last one; `held`
    // bridges the time until the new entry.
    const Ref<Action> held(action);
    if (action->getTarget())
        remove(action);
    // Entry and count come first, so that whatever `startWithTarget` sets off can already find or
    // remove this run.
    table->runs.add({held, target});
    ++target->actionCount;
    action->startWithTarget(target);
}

void ActionRunner::remove(Action* action)
{
    table->endWhere([=](const Table::Run& run) { return run.action == action; });
}

void ActionRunner::removeByTag(const Node* target, int tag)
{
    if (target->actionCount > 0)
        table->endWhere([=](const Table::Run& run) {
            return run.target == target && run.action->getTag() == tag;
        });
}

void ActionRunner::removeAll(const Node* target)
{
    if (target->actionCount > 0)
        table->endWhere([=](const Table::Run& run) { return run.target == target; });
}

Action* ActionRunner::find(const Node* target, int tag) const
{
    if (target->actionCount == 0)
        return nullptr;
    const std::size_t place = table->runs.find(
        [=](const Table::Run& run) { return run.target == target && run.action->getTag() == tag; });
    return place == table->runs.none ? nullptr : table->runs[place].action.get();
}

void ActionRunner::setPaused(Node* target, bool paused) { target->actionsPaused = paused; }

void ActionRunner::step(float seconds)
{
    // What a callback starts has its first step in the next pass.
    auto& runs = table->runs;
    runs.walk([&](std::size_t place) {
        const Ref<Action> action = runs[place].action;
        const Ref<Node> target = runs[place].target;
        if (target->actionsPaused || !target->running)
            return;
        // Either call may end this run, and begin another one of the same action.
        bool isOver = false;
        const bool worked = runSafely([&] {
            action->step(seconds);
            isOver = runs[place] && action->isDone();
        });
        if (runs[place] && (isOver || !worked))
            table->end(place);
    });
}

void ActionRunner::clear()
{
    table->endWhere([](const Table::Run&) { return true; });
}

}
