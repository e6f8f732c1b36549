/*
 * Pins down what happens within one frame and what is left for a later one. The tests hand over
 * work as posted functions, actions, timers, node steps and scene changes, drive the stage by hand
 * with frame and frames, and then compare a shared log of words with the expected order. Others
 * cover posting from further threads, stopping and scaling time, steps that throw, the lifetime of
 * objects that nobody holds, and the guard around a turn.
 */
#include "stage/GameThread.h"
#include "stage/Timers.h"
#include "stage/actions/Actions.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>
#include <map>
#include <thread>

namespace {

using namespace stage;
using testing::ElementsAre;

class FrameTest: public OnStage {
protected:
    std::function<void()> say(const std::string& word)
    {
        // The word is copied into the function, which may run frames later; the log is reached
        // through the fixture.
        return [this, word] { log.push_back(word); };
    }
    std::vector<std::string> log;
    // Timers are registered under its address; the value plays no part.
    const int target = 0;
};

TEST_F(FrameTest, EverythingHasItsTurnInOneOrder)
{
    struct Stepping: Node {
        void update(float) override { said(); }
        std::function<void()> said;
    };
    struct Entering: Scene {
        void onEnter() override
        {
            // The base class comes first, so the scene has been entered by the time the word is
            // logged.
            Scene::onEnter();
            said();
        }
        std::function<void()> said;
    };
    auto* stepping = create<Stepping>();
    stepping->said = say("the node's own step");
    stepping->scheduleUpdate();
    scene->addChild(stepping);
    auto* next = create<Entering>();
    next->said = say("scene change");
    scenes().push(next);
    timers().setOnce(&target, "key", 0, say("timer"));
    scene->runAction(call(say("action")));
    // Handed over last but expected first, so the log shows the order of the frame and not that of
    // registration.
    post(say("posted work"));
    frame();
    EXPECT_THAT(
        log, ElementsAre("posted work", "action", "timer", "the node's own step", "scene change"));
}

TEST_F(FrameTest, WorkPostedByPostedWorkWaitsForTheNextFrame)
{
    // "second" is already waiting when "first" runs, so "third" queues behind it and has to miss
    // this frame.
    post([this] {
        log.push_back("first");
        post(say("third"));
    });
    post(say("second"));
    EXPECT_TRUE(log.empty()) << "ran inside the call";
    frame();
    EXPECT_THAT(log, ElementsAre("first", "second"));
    frame();
    EXPECT_THAT(log, ElementsAre("first", "second", "third"));
}

TEST_F(FrameTest, OtherThreadsPostInTheirOwnOrder)
{
    // Needs no lock, because only the posted functions touch it and they run in the frames of this
    // thread.
    std::map<int, std::vector<int>> arrived;
    std::vector<std::thread> threads;
    for (int sender = 0; sender < 4; ++sender)
        threads.emplace_back([&, sender] {
            EXPECT_FALSE(isGameThread());
            for (int i = 0; i < 500; ++i)
                post([&, sender, i] { arrived[sender].push_back(i); });
        });
    // These frames empty the queue while the senders may still be filling it; the one after the
    // joins fetches the rest.
    for (int i = 0; i < 20; ++i)
        frame();
    for (std::thread& thread : threads)
        thread.join();
    frame();
    EXPECT_TRUE(isGameThread());
    for (const auto& [sender, numbers] : arrived) {
        EXPECT_EQ(numbers.size(), 500u);
        // Order is promised per sender only; numbers of different senders may mix.
        EXPECT_TRUE(std::is_sorted(numbers.begin(), numbers.end()));
    }
}

TEST_F(FrameTest, WorkForTheGameThreadRunsAtOnceThereAndInALaterFrameFromOthers)
{
    runOnGameThread(say("at once"));
    // The join makes sure the work was handed over before the log is checked, so its absence there
    // means it is waiting for a frame.
    std::thread([this] { runOnGameThread(say("from another thread")); }).join();
    EXPECT_THAT(log, ElementsAre("at once"));
    frame();
    EXPECT_THAT(log, ElementsAre("at once", "from another thread"));
}

TEST_F(FrameTest, AStoppedStageKeepsItsWorkAndTheTimeAwayDoesNotCount)
{
    const unsigned before = stage->getFrameNumber();
    timers().setOnce(&target, "reward", 5, say("timer"));
    stage->stopAnimation();
    for (const char* word : {"a", "b"})
        post(say(word));
    frames(10, 1);
    EXPECT_TRUE(log.empty());
    EXPECT_EQ(stage->getFrameNumber(), before);
    stage->startAnimation();
    // The first frame after the restart brings the waiting work but none of its 3600 to the timer,
    // which would otherwise fire here. The next frame's 5 is what completes it, and only these two
    // frames are counted.
    frame(3600);
    EXPECT_THAT(log, ElementsAre("a", "b"));
    frame(5);
    EXPECT_THAT(log, ElementsAre("a", "b", "timer"));
    EXPECT_EQ(stage->getFrameNumber(), before + 2);
}

TEST_F(FrameTest, TheTimeScaleCountsForActionsAndTimers)
{
    scene->runAction(sequence({wait(2), call(say("action"))}));
    timers().setOnce(&target, "key", 2, say("timer"));
    stage->setTimeScale(4);
    frame();
    // 0.5 at a scale of 4 makes 2, the whole delay of both the action and the timer.
    frame(0.5f);
    EXPECT_THAT(log, ElementsAre("action", "timer"));
}

// Look-ups that have to succeed are the one thing that throws.
TEST_F(FrameTest, AFailedStepEndsAloneAndTheFrameGoesOn)
{
    // Looking up a key in an empty map throws std::out_of_range.
    const auto fail = [] { std::map<int, int>().at(1); };
    post(fail);
    post(say("posted work"));
    // The throwing step must not take its sequence with it: the following step is still expected
    // in the log.
    scene->runAction(sequence({call(fail), call(say("rest of the sequence"))}));
    timers().set(
        &target, "failing", [=](float) { fail(); }, 0);
    timers().set(
        &target, "key", [this](float) { log.push_back("timer"); }, 0, 0);
    EXPECT_NO_THROW(frame());
    EXPECT_THAT(log, ElementsAre("posted work", "rest of the sequence", "timer"));
    EXPECT_NO_THROW(stage->runTurn(fail)) << "it would reach Java";
}

TEST_F(FrameTest, WhatNobodyHoldsLivesUntilTheFrameIsOver)
{
    struct Mortal: Node {
        ~Mortal() override { *gone = true; }
        bool* gone = nullptr;
    };
    bool isGone = false;
    // Posted work runs ahead of the actions, so the action sees the node later in the same frame,
    // although no one has held on to it since the posted function returned.
    post([&] {
        auto* node = create<Mortal>();
        node->gone = &isGone;
        scene->runAction(call([&isGone] { EXPECT_FALSE(isGone); }));
    });
    frame();
    EXPECT_TRUE(isGone);
    struct Refusing: Node {
        bool init() override { return false; }
    };
    // A refused init gives null instead of a half-made node.
    EXPECT_EQ(create<Refusing>(), nullptr);
}

TEST_F(FrameTest, EveryTurnRunsInsideItsGuard)
{
    // The guard receives the turn as a function and calls it itself, so whatever it does before
    // and after encloses the posted work.
    stage->setTurnGuard([this](const Stage::Turn& turn) {
        log.push_back("before");
        turn();
        log.push_back("after");
    });
    post(say("work"));
    frame();
    EXPECT_THAT(log, ElementsAre("before", "work", "after"));
}

}
