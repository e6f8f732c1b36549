/*
 * Drives a pan recognizer with synthetic touches on a clock moved by hand and checks what its
 * callback reports. The fixture's callback copies state, translation, velocity and inertia at each
 * call, so a test can read the whole order of states and the last values. Putting a finger down
 * already calls back, with the state still left from before, which is why the expected lists open
 * with 2. Time passes only where now is added to, so speeds come out as plain numbers.
 */
#include "ui/gestures/PanGestureRecognizer.h"

#include "base/Dates.h"
#include "stage/Events.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

class PanGestureRecognizerTest: public OnStage {
protected:
    PanGestureRecognizerTest()
    {
        setClock([this] { return now; });
        scene->addChild(recognizer);
        recognizer->panCallback = [this](PanGestureRecognizer* pan) {
            states.push_back(pan->state);
            translation = pan->translation;
            velocity = pan->velocity;
            inertia = pan->inertiaDirection();
        };
    }
    // The clock's lambda captures this, so it must not outlive the fixture.
    ~PanGestureRecognizerTest() override { setClock(nullptr); }

    // A finger goes through these x and lifts at the last.
    void drag(const std::vector<float>& path, double stepTime = 0.0625)
    {
        states.clear();
        stage::events().beginTouch(0, {path[0], 100});
        for (std::size_t i = 1; i < path.size(); ++i) {
            // Time moves before the touch does, so each step has a duration to divide by. Steps of
            // 1/16 second add up in a double without rounding.
            now += stepTime;
            stage::events().moveTouch(0, {path[i], 100});
        }
        stage::events().endTouch(0, {path.back(), 100});
    }

    PanGestureRecognizer* recognizer = PanGestureRecognizer::create();
    double now = 1000;
    std::vector<int> states;
    stage::Vec2 translation;
    stage::Vec2 velocity;
    stage::Vec2 inertia;
};

TEST_F(PanGestureRecognizerTest, ADragBeginsAfterTenPointsAndCountsFromThere)
{
    struct Case {
        const char* what;
        std::vector<float> path;
        std::vector<int> states;
        float translation;
    };
    const int down = PanGestureRecognizer::Ended; // the state of the drag before
    // Eight points are too few and twelve are enough. In the second row the drag is recognised at
    // 12, so its translation is 16 - 12 = 4; in the third it is recognised at 20, and 15 - 20 =
    // -5.
    const Case cases[] = {
        {"a tap", {0, 8}, {down}, 0},
        {"recognised at the third step", {0, 4, 8, 12, 16}, {down, 0, 1, 2}, 4},
        {"and back again", {0, 20, 15}, {down, 0, 1, 2}, -5},
    };
    for (const Case& row : cases) {
        drag(row.path);
        EXPECT_EQ(states, row.states) << row.what;
        EXPECT_EQ(translation.x, row.translation) << row.what;
    }
}

TEST_F(PanGestureRecognizerTest, DownwardsIsPositiveAndTwoMovesInOneInstantKeepTheSpeed)
{
    stage::events().beginTouch(0, {0, 100});
    stage::events().moveTouch(0, {0, 80});
    stage::events().moveTouch(0, {0, 75});
    // No time has passed since the touch began, so the speed stays zero.
    EXPECT_EQ(velocity, stage::Vec2());
    now += 0.5;
    stage::events().moveTouch(0, {0, 60});
    EXPECT_EQ(translation, (stage::Vec2{0, 20}));
    // From 80 to 60 is 20 points in 0.5 seconds, hence 40. Measured from 75, the later of the two
    // moves in one instant, it would be only 30.
    EXPECT_EQ(velocity, (stage::Vec2{0, 40}));
    stage::events().cancelTouch(0, {0, 60});
    EXPECT_EQ(states.back(), PanGestureRecognizer::Cancelled);
}

TEST_F(PanGestureRecognizerTest, TheContentCoastsOnOnlyWhenTheFingerWasMoving)
{
    drag({0, 20, 40, 60});
    EXPECT_GT(inertia.x, 0);
    stage::events().beginTouch(0, {0, 0});
    for (const float x : {20.0f, 60.0f})
        stage::events().moveTouch(0, {x, 0});
    // The finger lies still for these 0.2 seconds, so nothing may be left to coast on when it
    // lifts.
    now += 0.2;
    stage::events().endTouch(0, {60, 0});
    EXPECT_EQ(inertia, stage::Vec2());
}

// A view would jump back to where the drag began.
TEST_F(PanGestureRecognizerTest, ASecondFingerEndsTheDragOfTheFirst)
{
    stage::events().beginTouch(0, {0, 100});
    for (const float x : {20.0f, 60.0f})
        stage::events().moveTouch(0, {x, 100});
    stage::events().beginTouch(1, {200, 100});
    // The second touch adds a single 2. The two moves that follow add only one 0 between them,
    // since one of the fingers no longer counts.
    EXPECT_THAT(states, ElementsAre(2, 0, 1, 2));
    stage::events().moveTouch(0, {90, 100});
    stage::events().moveTouch(1, {230, 100});
    stage::events().endTouch(1, {230, 100});
    EXPECT_THAT(states, ElementsAre(2, 0, 1, 2, 0, 2));
}

TEST_F(PanGestureRecognizerTest, ASwipeMayCloseWhatItScrolls)
{
    recognizer->panCallback = [](PanGestureRecognizer* pan) {
        // The call on touching down carries Ended too, but with a translation of 0. Without the
        // second condition the recognizer would be gone before the drag began.
        if (pan->state == PanGestureRecognizer::Ended && pan->translation.x > 0)
            pan->removeFromParent();
    };
    frame(); // lets go of what was made
    drag({0, 20, 40, 60});
    EXPECT_TRUE(scene->getChildren().empty());
}

TEST_F(PanGestureRecognizerTest, OnlyTheDragAreaCountsAndButtonsBelowKeepTheirTouches)
{
    int reachedButton = 0;
    const stage::Ref<stage::TouchListener> button = stage::create<stage::TouchListener>();
    button->began = [&](stage::Touch*) { return ++reachedButton > 0; };
    stage::events().add(button.get(), 1);
    recognizer->setPosition(200, 0);
    recognizer->dragArea = {0, 0, 100, 200};
    // The recognizer stands at 200, so its area spans x 200 to 300 on the stage: 350 begins
    // outside, 250 inside.
    drag({350, 400});
    EXPECT_THAT(states, ElementsAre());
    drag({250, 300});
    // The one move of 50 points begins the drag and is also its last, so no 1 comes in between.
    EXPECT_THAT(states, ElementsAre(2, 0, 2));
    EXPECT_EQ(reachedButton, 2);
    recognizer->setEnabled(false);
    drag({250, 300});
    EXPECT_THAT(states, ElementsAre());
}

TEST_F(PanGestureRecognizerTest, DisablingCancelsTheDrag)
{
    stage::events().beginTouch(0, {0, 100});
    stage::events().moveTouch(0, {20, 100});
    states.clear();
    recognizer->setEnabled(false);
    stage::events().moveTouch(0, {40, 100});
    stage::events().endTouch(0, {40, 100});
    // The move and the lift after disabling add nothing.
    EXPECT_THAT(states, ElementsAre(PanGestureRecognizer::Cancelled));
}

// The sanitizers are the judge.
TEST_F(PanGestureRecognizerTest, TheEndOfADragMayRemoveOneOfAFixedPriority)
{
    auto* fixed = PanGestureRecognizer::create();
    fixed->listenerPriority = -1;
    fixed->panCallback = [](PanGestureRecognizer* pan) {
        if (pan->state == PanGestureRecognizer::Ended && pan->translation.x != 0)
            pan->removeFromParent();
    };
    scene->addChild(fixed);
    frame();
    drag({0, 20, 40});
    // The fixture's own recognizer is the one left.
    EXPECT_EQ(scene->getChildren().size(), 1u);
}

}
