/*
 * Runs actions on a node frame by frame and checks what they do to it, how they nest and when they
 * end. Witnesses and spoken words write to one log in the fixture, so the order of starts, steps
 * and stops across nested actions can be compared as a list. An action starts as soon as it is
 * run, but its first step adds no time, however long that frame is. This is why tests spend one
 * frame before they measure time. Actions that are used again after they ended are held by a Ref.
 */
#include "stage/actions/ActionRunner.h"
#include "stage/actions/Actions.h"
#include "stage/actions/Animation.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/OnStage.h"

#include <cmath>
#include <gmock/gmock.h>
#include <sstream>

namespace {

using namespace stage;
using testing::ElementsAre;

using Log = std::vector<std::string>;

// Writes down everything that is done to it.
class Witness: public IntervalAction {
public:
    // Gets the arguments that are given to create(). The log is kept as a pointer and must outlive
    // the action.
    bool init(Log& log, std::string name, float duration)
    {
        this->log = &log;
        this->name = std::move(name);
        return IntervalAction::init(duration);
    }
    void startWithTarget(Node* target) override
    {
        IntervalAction::startWithTarget(target);
        note("starts");
    }
    void update(float t) override
    {
        std::ostringstream text;
        text << t;
        note(text.str());
    }
    void stop() override
    {
        note("stops");
        IntervalAction::stop();
    }

private:
    void note(const std::string& what) { log->push_back(name + " " + what); }
    Log* log = nullptr;
    std::string name;
};

class ActionTest: public OnStage {
protected:
    ActionTest() { scene->addChild(node); }

    FiniteTimeAction* witness(const std::string& name, float duration)
    {
        return create<Witness>(log, name, duration);
    }
    FiniteTimeAction* say(const std::string& word)
    {
        // A call has no duration, so inside a composition the word marks a moment and takes no
        // time.
        return call([this, word] { log.push_back(word); });
    }

    Node* node = create<Node>();
    Log log;
};

TEST_F(ActionTest, StartsAtOnceAndStepsFromTheNextPassOn)
{
    // The call runs within the first pass and adds an action to the same node in the middle of it.
    // That one starts before the call returns, but gets its first step, with 0, only in the next
    // pass.
    node->runAction(call([this] {
        node->runAction(witness("inner", 1));
        log.push_back("call over");
    }));
    frame(0.5f);
    EXPECT_THAT(log, ElementsAre("inner starts", "call over"));
    frame(0.5f);
    EXPECT_THAT(log, ElementsAre("inner starts", "call over", "inner 0"));
}

TEST_F(ActionTest, TheFirstStepIsTheStartAndTheLastExactlyTheEnd)
{
    struct Case {
        float duration;
        float frameTime;
        Log expected;
    };
    // Progress is cut at 1: with frames of 0.75 s the third step would be at 1.5. A tiny duration
    // still gets its step at 0, while a duration of 0 goes straight to 1. Four frames are enough
    // for each row, and those left over must add nothing to the log.
    const Case cases[] = {
        {1, 0.5f, {"a starts", "a 0", "a 0.5", "a 1", "a stops"}},
        {1, 0.75f, {"a starts", "a 0", "a 0.75", "a 1", "a stops"}},
        {1, 100, {"a starts", "a 0", "a 1", "a stops"}},
        {1.1920929e-7f, 0.02f, {"a starts", "a 0", "a 1", "a stops"}},
        {0, 0.02f, {"a starts", "a 1", "a stops"}},
    };
    for (const Case& row : cases) {
        log.clear();
        node->runAction(witness("a", row.duration));
        frames(4, row.frameTime);
        EXPECT_EQ(log, row.expected) << row.duration << " s in frames of " << row.frameTime;
    }
}

TEST_F(ActionTest, TimeAndDurationMayBeWrittenWhileItRuns)
{
    const Ref<FiniteTimeAction> action = witness("a", 10);
    node->runAction(action.get());
    frames(2, 1);
    // The clock stood at 1 of 10 s. Written to 3, it reaches 4 with the next frame, which gives
    // 0.4. With the duration cut to 5, one more second gives 5 / 5 = 1 and ends the action, so the
    // last frame finds nothing to do.
    static_cast<IntervalAction*>(action.get())->setElapsed(3);
    frame(1);
    action->setDuration(5);
    frames(2, 1);
    EXPECT_THAT(log, ElementsAre("a starts", "a 0", "a 0.1", "a 0.4", "a 1", "a stops"));

    log.clear();
    node->runAction(action.get());
    // The first step adds no time, but it must not set the clock back to 0 either: 4 of 5 s gives
    // 0.8.
    static_cast<IntervalAction*>(action.get())->setElapsed(4);
    frame();
    EXPECT_THAT(log, ElementsAre("a starts", "a 0.8")) << "also before its first step";
}

// A reel tells that it has come to rest in its done test, and the next spin may begin right there.
TEST_F(ActionTest, MayBeRunAgainFromItsOwnDoneTest)
{
    class Reel: public IntervalAction {
    public:
        bool isDone() override
        {
            ++asked;
            if (!IntervalAction::isDone())
                return false;
            // Only the first rest starts the reel anew. The action is then running again although
            // this test answers true, so the runner must not remove it on the strength of that
            // answer.
            if (++rests == 1)
                getTarget()->runAction(this);
            return true;
        }
        int asked = 0;
        int rests = 0;
    };
    const Ref<Reel> reel = create<Reel>(1.0f);
    node->runAction(reel.get());
    frames(2, 1);
    EXPECT_EQ(reel->rests, 1);
    EXPECT_EQ(node->getRunningActionCount(), 1);
    frames(2, 1);
    EXPECT_EQ(reel->rests, 2);
    // Each of the two runs is asked twice, at 0 s and at 1 s. A fifth question would mean that a
    // run went on after its end.
    EXPECT_EQ(reel->asked, 4);
    EXPECT_EQ(node->getRunningActionCount(), 0);
}

TEST_F(ActionTest, ASequencePlaysEachMemberOnceAndInOrderHoweverLongTheFrame)
{
    const Log whole{"a starts", "a 1", "a stops",  "b starts", "b 1",
                    "b stops",  "c",   "d starts", "d 1",      "d stops"};
    // The empty member is left out. The durations add up to 1 + 0 + 0 + 2 = 3, as a call takes no
    // time.
    const Ref<FiniteTimeAction> played
        = sequence({witness("a", 1), witness("b", 0), nullptr, say("c"), witness("d", 2)});
    EXPECT_EQ(played->getDuration(), 3);
    for (const float frameTime : {100.0f, 3.0f, 1.0f, 0.3f}) {
        log.clear();
        // The same object is run for each frame time, so it must also begin afresh after it has
        // ended.
        node->runAction(played.get());
        while (node->getRunningActionCount() > 0)
            frame(frameTime);
        Log ends;
        // Steps on the way, such as "a 0" or "a 0.3", depend on the length of the frames and
        // contain a 0. Dropping them leaves the starts, last steps and stops, which must be the
        // same for any frame time.
        for (const std::string& line : log)
            if (line.find("0") == std::string::npos)
                ends.push_back(line);
        EXPECT_EQ(ends, whole) << "in frames of " << frameTime;
    }
}

TEST_F(ActionTest, TheTimeThatIsLeftOverGoesToTheNextMember)
{
    node->runAction(sequence({wait(1), witness("b", 1)}));
    frames(2, 0);
    // The wait takes 1 s of this frame. The remaining 0.25 s belong to the next member at once, so
    // its first step is 0.25 and not 0.
    frame(1.25f);
    EXPECT_THAT(log, ElementsAre("b starts", "b 0.25"));
}

TEST_F(ActionTest, WithoutAnyTimeItEndsInOneFrame)
{
    // Empty compositions must end as well, and a repeat of something without duration must still
    // run as often as asked, hence two "z".
    const Ref<FiniteTimeAction> kinds[]
        = {sequence({}), together({}), sequence({say("x"), say("y")}),
           together({say("x"), say("y")}), repeat(say("z"), 2)};
    for (const auto& action : kinds) {
        node->runAction(action.get());
        frame();
        EXPECT_EQ(node->getRunningActionCount(), 0);
    }
    EXPECT_THAT(log, ElementsAre("x", "y", "x", "y", "z", "z"));
}

TEST_F(ActionTest, StoppingStopsTheRunningMembersAndNoLaterOneRuns)
{
    node->runAction(
        sequence({witness("a", 1), together({witness("b", 1), witness("c", 3)}), witness("d", 1)}));
    frame();
    // After 2.5 s "a" has ended at 1 s and "b" at 2 s, while "c" is halfway through its 3 s.
    // Stopping may therefore reach only "c", and "d" must not start.
    frame(2.5f);
    log.clear();
    node->stopAllActions();
    frame(100);
    EXPECT_THAT(log, ElementsAre("c stops"));
}

TEST_F(ActionTest, OneObjectMayStandTwiceInASequenceAndBeStoppedWhileIdle)
{
    const Ref<FiniteTimeAction> action = witness("a", 1);
    // Both places hold one object with one clock, so the second start has to reset what the first
    // left behind. Its step at 0 falls into the frame in which the first ends.
    node->runAction(sequence({action.get(), action.get()}));
    frames(3, 1);
    EXPECT_THAT(
        log, ElementsAre("a starts", "a 0", "a 1", "a stops", "a starts", "a 0", "a 1", "a stops"));
    const Ref<FiniteTimeAction> idle = blink(1, 3);
    // It was never started and has no node whose visibility it could restore.
    idle->stop();
    idle->stop();
}

TEST_F(ActionTest, RunningItAnewResetsItsClock)
{
    const Ref<FiniteTimeAction> action = moveTo(1, {8, 0});
    node->runAction(action.get());
    frames(2, 0.5f);
    // The node is at 4 when the action starts again. It now goes from 4 to 8 within a full second,
    // so half of that leads to 6. It must also not be listed twice.
    node->runAction(action.get());
    EXPECT_EQ(node->getRunningActionCount(), 1);
    frame(0.5f);
    EXPECT_EQ(node->getPosition().x, 4);
    frame(0.5f);
    EXPECT_EQ(node->getPosition().x, 6);
}

TEST_F(ActionTest, ATagFindsAllThatCarryItButNoMembers)
{
    constexpr int tag = 7;
    for (const char* name : {"a", "b"})
        node->runAction(witness(name, 1))->setTag(tag);
    FiniteTimeAction* member = witness("c", 1);
    member->setTag(8);
    // The member carries a tag of its own, but only the sequence around it is an action of the
    // node, so looking for 8 finds nothing.
    node->runAction(sequence({member}));
    frame();
    EXPECT_TRUE(node->getActionByTag(tag));
    EXPECT_FALSE(node->getActionByTag(8));
    node->stopActionsByTag(tag);
    EXPECT_FALSE(node->getActionByTag(tag));
    EXPECT_EQ(node->getRunningActionCount(), 1);
}

TEST_F(ActionTest, WaitsWhileItsNodeIsOutsideTheScene)
{
    const Ref<Node> outside = create<Node>();
    outside->setVisible(false); // which makes no difference
    outside->runAction(moveTo(1, {8, 0}));
    // These five seconds must not count. After the node enters, the first frame is still the step
    // without time.
    frames(5, 1);
    scene->addChild(outside.get());
    frame(1);
    EXPECT_EQ(outside->getPosition().x, 0);
    frame(0.5f);
    EXPECT_EQ(outside->getPosition().x, 4);

    // With false the actions are kept and only wait. The move was at 0.5 s, so 0.25 s after the
    // return it is at 6; the five seconds outside are lost.
    outside->removeFromParent(false);
    frames(5, 1);
    scene->addChild(outside.get());
    frame(0.25f);
    EXPECT_EQ(outside->getPosition().x, 6);

    // Without the argument, removal ends the actions for good.
    outside->removeFromParent();
    EXPECT_EQ(outside->getRunningActionCount(), 0);
}

// Both stand in the titles: lights that blink for ever after a while, and a glow that pulses
// beside the actions that end with the removal of its node.
TEST_F(ActionTest, EndlessRepeatsStayExactInsideOthers)
{
    int rounds = 0;
    // A round lasts 0.5 s and calls in its middle, so an hour holds 7200 rounds.
    auto* endless = repeatForever(sequence({wait(0.25f), call([&] { ++rounds; }), wait(0.25f)}));
    node->runAction(sequence({wait(1), together({endless, wait(0.125f)})}));
    frame();
    frame(1);
    for (int hour = 1; hour <= 24; ++hour)
        frame(3600);
    EXPECT_EQ(rounds, 24 * 7200);
    // The day ended exactly between two rounds and the next call is due after 0.25 s. Any drift
    // gathered over 24 hours would bring it too early here or too late below.
    frame(0.125f);
    EXPECT_EQ(rounds, 24 * 7200);
    frame(0.125f);
    EXPECT_EQ(rounds, 24 * 7200 + 1);

    auto* removed = create<Node>();
    scene->addChild(removed);
    // The repeat makes the whole group last about a billion seconds, of which the sequence's one
    // second is a tiny part. It must still end on time. Only the fixture's own node is then left
    // in the scene.
    removed->runAction(
        together({repeat(wait(0.5f), 2147483647), sequence({wait(1), removeSelf()})}));
    frame();
    frame(1);
    EXPECT_EQ(scene->getChildren().size(), 1u) << "the removal beside it did not come";
}

TEST_F(ActionTest, AnEasedCompositionRunsEveryCallOnceAndInOrder)
{
    for (const float frameTime : {0.1f, 0.7f, 50.0f}) {
        log.clear();
        auto* rounds = repeat(sequence({say("tick"), wait(0.5f), say("tock"), wait(0.5f)}), 2);
        // The easing bends the time of the whole composition, so its calls are reached at uneven
        // intervals. With frames of 50 s all that remains falls into one step and must still keep
        // its order.
        node->runAction(easeInOut(rounds, 2));
        while (node->getRunningActionCount() > 0)
            frame(frameTime);
        EXPECT_THAT(log, ElementsAre("tick", "tock", "tick", "tock")) << frameTime;
    }
}

// Elastic curves swing below 0 first.
TEST_F(ActionTest, AnEasingThatSwingsBackRunsNoCallTwice)
{
    // Going to 0.7 passes the second call, which stands at 0.5. The later fall to 0.3 lies before
    // it again and must not make it due once more. The curve also starts below 0, before the first
    // call.
    const auto swinging = [](float t) { return t < 0.5f ? -0.1f : t < 0.8f ? 0.7f : 0.3f; };
    node->runAction(
        eased(sequence({say("first"), wait(0.5f), say("second"), wait(0.5f)}), swinging));
    frames(12, 0.1f);
    EXPECT_THAT(log, ElementsAre("first", "second"));
}

TEST_F(ActionTest, EasingsBeginAndEndExactly)
{
    const std::pair<const char*, std::function<FiniteTimeAction*(FiniteTimeAction*)>> easings[] = {
        {"in", [](auto* action) { return easeIn(action, 3); }},
        {"out", [](auto* action) { return easeOut(action, 3); }},
        {"in-out", [](auto* action) { return easeInOut(action, 2); }},
        {"quintic", easeQuinticOut},
        {"back", easeBackOut},
        {"elastic", [](auto* action) { return easeElasticOut(action, 0.6f); }},
        {"elastic in-out", [](auto* action) { return easeElasticInOut(action, 1.5f); }},
    };
    for (const auto& [name, ease] : easings) {
        node->setPosition(3, 0);
        node->runAction(ease(moveTo(1, {13, 0})));
        frame();
        // Start and end are compared without tolerance, since a curve that yields almost 0 or 1
        // would leave the node slightly off. The middle is only asked to have moved, because some
        // curves overshoot.
        EXPECT_EQ(node->getPosition().x, 3) << name;
        float middle = 0;
        frame(0.5f);
        middle = node->getPosition().x;
        EXPECT_NE(middle, 3) << name;
        frame(0.5f);
        EXPECT_EQ(node->getPosition().x, 13) << name;
    }
}

TEST_F(ActionTest, EaseInBelowRateOneSlowsDown)
{
    node->runAction(easeIn(moveTo(1, {100, 0}), 0.5f));
    frame();
    frame(0.25f);
    // A quarter of the time to the power of 0.5 is half of the way.
    EXPECT_FLOAT_EQ(node->getPosition().x, 50);
}

TEST_F(ActionTest, ChangesEndWhereTheyShouldAndTheirReversesLeadBack)
{
    node->setScale(2);
    node->setRotation(10);
    node->setColor(Color::blue);
    node->setOpacity(100);
    Ref<FiniteTimeAction> grow = scaleBy(1, 1.5f, 3);
    // The reverse is made before the change has run, so it cannot rely on the scale that the
    // change will find. It has to undo the factors: 2 * 1.5 = 3 and 2 * 3 = 6 go back to 2 each.
    const Ref<FiniteTimeAction> shrink = grow->reverse();
    node->runAction(together({grow.get(), rotateBy(1, 80), tintTo(1, Color::orange), fadeIn(1),
                              curveTo(1, {{0, 10}, {10, 10}, {20, 30}})}));
    frames(2, 1);
    EXPECT_EQ(node->getScaleX(), 3);
    EXPECT_EQ(node->getScaleY(), 6);
    EXPECT_EQ(node->getRotation(), 90);
    EXPECT_EQ(node->getColor(), Color::orange);
    // Fading in ends at 255, whatever opacity it began with.
    EXPECT_EQ(node->getOpacity(), 255);
    EXPECT_EQ(node->getPosition(), (Vec2{20, 30}));
    node->runAction(shrink.get());
    frames(2, 1);
    EXPECT_FLOAT_EQ(node->getScaleX(), 2);
    EXPECT_FLOAT_EQ(node->getScaleY(), 2);
}

TEST_F(ActionTest, BlinkingLeavesTheNodeAsVisibleAsItWas)
{
    for (const bool visible : {true, false}) {
        node->setVisible(visible);
        node->runAction(blink(1, 2));
        for (const float part : {0.0f, 0.1f, 0.2f})
            frame(part);
        // The visibility is turned over by hand in the middle of the blinking. Stopping must
        // restore what was found at the start, not what happens to be set now.
        node->setVisible(!visible);
        node->stopAllActions();
        EXPECT_EQ(node->isVisible(), visible);
    }
}

TEST_F(ActionTest, FramesPlayInTheirLoopsAndTheFormerOneReturnsWhenAsked)
{
    // This name hides the fixture's frames() within the test, which is why the passes below are
    // made one by one with frame().
    std::vector<Ref<SpriteFrame>> frames;
    for (const char* name : {"before", "one", "two", "three"})
        frames.emplace_back(create<SpriteFrame>(name, Rect(0, 0, 8, 8), false, Vec2(), Size{8, 8}));
    auto* sprite = create<Sprite>(frames[0].get());
    scene->addChild(sprite);
    const auto shown = [&] { return sprite->getSpriteFrame()->getName(); };

    const Ref<Animation> animation
        = create<Animation>(std::vector(frames.begin() + 1, frames.end()), 0.25f, 2);
    // Three frames of 0.25 s, played twice.
    EXPECT_EQ(animation->getDuration(), 1.5f);
    for (const bool restores : {false, true}) {
        sprite->setSpriteFrame(frames[0].get());
        animation->restoresFrame = restores;
        sprite->runAction(playFrames(animation.get()));
        frame();
        Log names{shown()};
        for (int i = 0; i < 5; ++i) {
            frame(0.25f);
            names.push_back(shown());
        }
        EXPECT_THAT(names, ElementsAre("one", "two", "three", "one", "two", "three"));
        // The sixth step reaches 1.5 s and ends the action. Only now does it matter whether the
        // former frame returns.
        frame(0.25f);
        EXPECT_EQ(shown(), restores ? "before" : "three");
    }
    sprite->runAction(playFrames(animation.get())->reverse());
    frame();
    EXPECT_EQ(shown(), "three");

    const Ref<FiniteTimeAction> kept = on(sprite, playFrames(animation.get()));
    // The action was made while there were two loops, 1.5 s in all. With three it lasts 2.25 s,
    // and at 2 s it has passed eight frames: two whole loops and two more, so the third frame is
    // shown.
    animation->setLoops(3);
    scene->runAction(kept.get());
    frame();
    frame(2);
    EXPECT_EQ(shown(), "three") << "its loops may change before it runs again";
}

TEST_F(ActionTest, PlaysOnAnotherNodeAndAtAnotherSpeed)
{
    const Ref<Node> other = create<Node>();
    // The other node is outside the scene, where its own actions would wait. These belong to a
    // node inside, so they run and only act on the other one.
    node->runAction(sequence({on(other.get(), moveTo(1, {8, 0})), on(other.get(), hide())}));
    frame();
    frame(0.5f);
    EXPECT_EQ(other->getPosition().x, 4);
    EXPECT_EQ(node->getPosition().x, 0);
    frame(0.5f);
    EXPECT_FALSE(other->isVisible());

    node->runAction(atSpeed(sequence({wait(1), say("late")}), 4));
    frame();
    // At four times the speed, 0.25 s cover the wait of 1 s.
    frame(0.25f);
    EXPECT_THAT(log, ElementsAre("late"));
}

// A button's click effect also runs on its decorations.
TEST_F(ActionTest, ACopyDoesTheSameAndWhatCannotBeCopiedGivesNone)
{
    const std::pair<const char*, std::function<Action*(FiniteTimeAction*)>> wrappings[] = {
        {"sequence",
         [](auto* inner) {
             return sequence({inner, wait(1)});
         }},
        {"group",
         [](auto* inner) {
             return together({inner, wait(1)});
         }},
        {"repeat", [](auto* inner) { return repeat(inner, 1); }},
        {"easing", [](auto* inner) { return easeIn(inner, 2); }},
        {"aimed", [this](auto* inner) { return on(node, inner); }},
        {"speed", [](auto* inner) { return atSpeed(inner, 2); }},
    };
    for (const auto& [name, wrapped] : wrappings) {
        node->setPosition(0, 0);
        // Only the copy is ever run, so it needs a full copy of the inner action of its own.
        Action* copy = wrapped(moveBy(1, {8, 0}))->clone();
        ASSERT_TRUE(copy) << name;
        node->runAction(copy);
        frames(3, 1);
        EXPECT_EQ(node->getPosition().x, 8) << name;
        // A witness cannot be copied. A wrapping must then give no copy at all, rather than one
        // with an empty place inside.
        EXPECT_FALSE(wrapped(witness("a", 1))->clone()) << name;
    }
}

// The test runner plays actions by hand.
TEST_F(ActionTest, DrivenByHandTheFirstStepRunsACallAndSetsAWaitGoing)
{
    const Ref<FiniteTimeAction> spoken = say("now");
    spoken->startWithTarget(node);
    // The first step adds no time, so it is enough for a call but only begins a wait. The wait's
    // second is counted from the next step on.
    spoken->step(0);
    EXPECT_THAT(log, ElementsAre("now"));
    const Ref<FiniteTimeAction> pause = wait(1);
    pause->startWithTarget(node);
    pause->step(0);
    EXPECT_FALSE(pause->isDone());
    pause->step(1);
    EXPECT_TRUE(pause->isDone());
    pause->stop();
}

TEST_F(ActionTest, CallsMayDestroyWhateverRunsThem)
{
    const auto held = std::make_shared<int>(1);
    // Each deed takes away something that is still in use further up the stack: the node, its
    // actions, the children of its parent, or the actions of all nodes.
    const std::function<void(Node*)> deeds[] = {
        [](Node* self) { self->removeFromParent(); },
        [](Node* self) { self->stopAllActions(); },
        [](Node* self) { self->getParent()->removeAllChildren(); },
        [](Node*) { actions().clear(); },
    };
    for (const auto& deed : deeds) {
        auto* doomed = create<Node>();
        scene->addChild(doomed);
        // The call sits in a sequence, in a group, in an endless repeat. None of the three may go
        // on to another member or round after the deed.
        doomed->runAction(repeatForever(
            together({sequence({callWithNode([held, deed](Node* self) {
                                    deed(self);
                                    EXPECT_EQ(*held, 1); // the function lives until it returns
                                }),
                                call([] { ADD_FAILURE() << "a later member ran"; })}),
                      wait(1)})));
        frames(3, 1);
        // Where the deed left the node in the scene, it has to go now. A count of 1 then shows
        // that no copy of the function, and so no action, has been kept.
        scene->removeAllChildren();
        frame();
        EXPECT_EQ(held.use_count(), 1);
    }
}

TEST_F(ActionTest, WhatAMemberDoesWhenItStopsMayEndEverything)
{
    struct Last: IntervalAction {
        void stop() override
        {
            // The node is taken before the base class stops, as it may be gone from the member
            // afterwards. Stopping all actions can lead back into this method, and the null check
            // keeps that from going on.
            Node* const self = target;
            IntervalAction::stop();
            if (self)
                self->stopAllActions();
        }
    };
    node->runAction(sequence({create<Last>(1.0f), moveTo(1, {8, 0})}));
    // The first of three rounds ends everything, so the repeat must not begin a second, just as
    // the sequence above must not begin its move.
    node->runAction(repeat(create<Last>(1.0f), 3));
    frames(3, 1);
    EXPECT_EQ(node->getRunningActionCount(), 0);
    EXPECT_EQ(node->getPosition().x, 0);
}

TEST_F(ActionTest, ANodeThatNeverEntersTakesItsActionsAlong)
{
    const auto held = std::make_shared<int>(1);
    // Nobody keeps the node or the action, and neither is ever in a scene. One frame later both
    // must be gone, together with the function that holds the counter.
    create<Node>()->runAction(repeatForever(call([held] {})));
    frame();
    EXPECT_EQ(held.use_count(), 1);
}

}
