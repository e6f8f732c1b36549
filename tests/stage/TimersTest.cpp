/*
 * Checks when timers call, how often and with how many seconds, by letting frames of chosen length
 * pass. A timer is known by its target and key together, and the calls write their seconds into a
 * list that the tests compare. Later tests cover calls that set or cancel timers while they run,
 * and timers of nodes, which count time only while the node is in the scene and not paused. Most
 * times are sums of powers of two, so that they add up exactly.
 */
#include "stage/Timers.h"

#include "stage/GameThread.h"
#include "stage/actions/Actions.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using namespace stage;
using testing::ElementsAre;
using testing::FloatEq;

class TimersTest: public OnStage {
protected:
    TimersTest() { scene->addChild(node); }

    Timers::Tick tick()
    {
        return [this](float seconds) { ticks.push_back(seconds); };
    }

    Node* node = create<Node>();
    std::vector<float> ticks; // the seconds that each call got
    // Only its address matters, as the target under which the timers are kept.
    const int target = 0;
};

TEST_F(TimersTest, CallsAsOftenAsTheTimeAsksWhateverTheFrames)
{
    struct Case {
        const char* what;
        float interval;
        int repeats;
        float delay;
        float frameTime;
        int frameCount;
        std::size_t calls;
    };
    // A frame of 0.1 seconds holds four intervals of 0.025, and sixty frames of 1/60 hold fifty of
    // 0.02. With a delay of 0.25 and an interval of 1, five frames of 0.25 reach 1.25 seconds,
    // which gives calls at 0.25 and 1.25. Without an interval, a delay of 0.25 is first passed in
    // the third frame of 0.1, so four frames give two calls.
    const Case cases[] = {
        {"late calls are caught up", 0.025f, Timers::forever, 0, 0.1f, 1, 4},
        {"left-over time is carried", 0.02f, Timers::forever, 0, 1.0f / 60, 60, 50},
        {"once more than it repeats", 0.1f, 10, 0, 0.1f, 100, 11},
        {"one call", 1, 0, 0, 1, 3, 1},
        {"the first call comes after the interval", 1, Timers::forever, 0, 0.5f, 1, 0},
        {"or after the delay", 1, Timers::forever, 0.25f, 0.25f, 5, 2},
        {"every frame", 0, Timers::forever, 0, 0.1f, 3, 3},
        {"every frame after a delay", 0, Timers::forever, 0.25f, 0.1f, 4, 2},
        {"every frame, however short the interval", Timers::nextFrame, Timers::forever, 0, 0.1f, 3,
         2},
    };
    for (const Case& row : cases) {
        ticks.clear();
        timers().set(&target, "key", tick(), row.interval, row.repeats, row.delay);
        frames(row.frameCount, row.frameTime);
        EXPECT_EQ(ticks.size(), row.calls) << row.what;
        // Timers that repeat forever would go on into the next row, and setting the same key would
        // then leave the old one in place.
        timers().cancel(&target, "key");
    }
}

TEST_F(TimersTest, TellsTheSecondsSinceTheLastCall)
{
    // Calls are due at 0.25, 0.75 and 1.25 seconds. The first frame ends at 0.75 and owes two of
    // them; the second ends at 1.125 and owes none; the third ends at 1.5 and owes the last. That
    // one is told the interval of 0.5, not the time of its frame.
    timers().set(&target, "key", tick(), 0.5f, 2, 0.25f);
    frame(0.75f);
    frame(0.375f);
    frame(0.375f);
    EXPECT_THAT(ticks, ElementsAre(0.25f, 0.5f, 0.5f));
    ticks.clear();
    // Without an interval a call gets the length of its frame. One repeat makes two calls.
    timers().set(&target, "key", tick(), 0, 1);
    frame(0.375f);
    frame(0.125f);
    EXPECT_THAT(ticks, ElementsAre(0.375f, 0.125f));
}

// Whoever sets a call for the next frame counts on this frame being over, its scene change too.
TEST_F(TimersTest, TheNextFrameIsNeverTheOneInWhichItWasSet)
{
    const auto set = [this] {
        timers().set(&target, std::to_string(ticks.size()), tick(), Timers::nextFrame, 0);
    };
    const std::pair<const char*, std::function<void()>> places[] = {
        {"input", set},
        {"posted work", [&] { post(set); }},
        {"an action", [&] { node->runAction(call(set)); }},
        {"a timer", [&] { timers().setOnce(&target, "outer", 0, set); }},
    };
    for (const auto& [where, setThere] : places) {
        ticks.clear();
        setThere();
        // The work from each place runs before or within this frame, and the call it sets must
        // still wait for the one after.
        frame(1);
        EXPECT_EQ(ticks.size(), 0u) << "set in " << where;
        frame(0); // no time has to pass
        EXPECT_EQ(ticks.size(), 1u) << "set in " << where;
    }
}

TEST_F(TimersTest, SettingAPendingKeyLeavesTheTimerAsItIs)
{
    const int other = 0;
    timers().set(&target, "key", tick(), 1, 0);
    frame(0.75f);
    // The key is still pending, so neither this call nor its shorter interval may take over. The
    // first timer keeps its 0.75 seconds and is due after another 0.25.
    timers().set(
        &target, "key", [](float) { FAIL(); }, 0.1f);
    // The same key under another target is a timer of its own.
    timers().set(
        &other, "key", [](float) {}, 5);
    frame(0.25f);
    EXPECT_THAT(ticks, ElementsAre(1));
    EXPECT_FALSE(timers().isPending(&target, "key"));
    EXPECT_TRUE(timers().isPending(&other, "key"));
}

// A failed download tries again under its own key.
TEST_F(TimersTest, WhatTheLastCallSetsUnderItsKeyStays)
{
    int tries = 0;
    const std::function<void(float)> retry = [&](float) {
        // A timer's key is free by the time its last call runs. The call can therefore set it
        // anew, and the end of the old timer must not take the new one with it.
        EXPECT_FALSE(timers().isPending(&target, "retry"));
        if (++tries < 3)
            timers().set(&target, "retry", retry, 1, 0);
    };
    timers().set(&target, "retry", retry, 1, 0);
    // The tries come at 1, 2 and 3 seconds; the two frames left over show that no fourth follows.
    frames(5, 1);
    EXPECT_EQ(tries, 3);
}

TEST_F(TimersTest, ACallMayCancelItselfAndOthers)
{
    const auto held = std::make_shared<int>(1);
    timers().set(
        &target, "self",
        [&, held](float seconds) {
            // The frame of one second owes four calls, but after the first cancels everything the
            // rest must not come, nor the other timer's. What the running call has captured has to
            // last until it returns, since held is read afterwards.
            timers().cancelAll(&target);
            ticks.push_back(seconds * static_cast<float>(*held));
        },
        0.25f);
    timers().set(
        &target, "other", [](float) { FAIL(); }, 0.25f);
    frame(1);
    frame(1);
    EXPECT_THAT(ticks, ElementsAre(0.25f));
    // Only the test's own pointer is left, so the cancelled call has been let go.
    EXPECT_EQ(held.use_count(), 1);
}

TEST_F(TimersTest, ANodesTimersFollowTheNode)
{
    const Ref<Node> moved = create<Node>();
    moved->setVisible(false); // which makes no difference
    moved->schedule("key", tick(), 1);
    frames(3, 1);
    EXPECT_EQ(ticks.size(), 0u) << "not in the scene yet";
    scene->addChild(moved.get());
    frame(0.75f);
    moved->removeFromParent(false);
    frames(3, 1);
    EXPECT_EQ(ticks.size(), 0u) << "outside again";
    scene->addChild(moved.get());
    // The 0.75 seconds from the first stay still count, and the three seconds outside don't, so
    // this frame completes the interval.
    frame(0.25f);
    EXPECT_EQ(ticks.size(), 1u);
    moved->pause();
    frame(1);
    EXPECT_EQ(ticks.size(), 1u) << "paused by hand";
    moved->removeFromParent(false);
    // Entering the scene undoes the pause by hand. The second that passed while paused was not
    // counted, so a full interval is needed again.
    scene->addChild(moved.get());
    frame(0.5f);
    EXPECT_EQ(ticks.size(), 1u);
    frame(0.5f);
    EXPECT_EQ(ticks.size(), 2u) << "entering resumes it";
    moved->stopAllActions();
    EXPECT_TRUE(moved->isScheduled("key")) << "actions are another matter";
    moved->removeFromParent();
    EXPECT_FALSE(moved->isScheduled("key"));
}

// The slot scene is paused while the jackpot wheel turns above it.
TEST_F(TimersTest, ANodePausedByHandGoesOnWhenItEntersAgainAndNeverOutside)
{
    const Ref<Node> frozen = node;
    frozen->schedule("key", tick(), 1);
    frozen->runAction(moveTo(1, {8, 0}));
    frozen->pause();
    frozen->removeFromParent(false);
    // Resuming a node outside the scene must not start its timers or actions.
    frozen->resume();
    frames(3, 1);
    EXPECT_EQ(ticks.size(), 0u) << "outside the scene";
    frozen->pause();
    scene->addChild(frozen.get());
    frames(2, 1);
    EXPECT_EQ(ticks.size(), 2u);
    EXPECT_EQ(frozen->getPosition().x, 8);
}

TEST_F(TimersTest, ANodeMayGoInItsOwnCall)
{
    const auto held = std::make_shared<int>(1);
    auto* doomed = create<Node>();
    scene->addChild(doomed);
    doomed->schedule(
        "key",
        [doomed, held](float) {
            doomed->removeFromParent();
            // The node has just left its parent, yet it has to last until its own call is over.
            doomed->setName("still there");
        },
        0.1f);
    frame();
    frame(1);
    EXPECT_EQ(held.use_count(), 1);
}

TEST_F(TimersTest, AForgottenNodeIsNotCalled)
{
    // Nothing holds or shows either node, so neither may be called, whether by a timer or by the
    // update of each frame.
    create<Node>()->schedule(
        "key", [](float) { FAIL(); }, 0);
    auto* stepping = create<Node>();
    stepping->scheduleUpdate();
    frames(2, 1);
}

}
