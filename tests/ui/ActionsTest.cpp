/*
 * Puts stage actions on nodes of a small test scene and looks at sounds, opacity, position or
 * visibility after chosen times. The pattern is runAction, then frame() without an argument to
 * start the action, then frame(t) to move it on by t seconds, so the first call adds no time to
 * the action. Fractions such as 0.25 and 0.0625 are exact in binary, which lets several results be
 * compared without a tolerance. The last test runs nothing and only clones a list of actions.
 */
#include "stage/actions/Animation.h"
#include "stage/nodes/ProgressPicture.h"
#include "tests/support/OnStage.h"
#include "ui/Sounds.h"
#include "ui/actions/EffectActions.h"
#include "ui/actions/MoveActions.h"
#include "ui/actions/PolyLineActions.h"

#include <gmock/gmock.h>

namespace {

using stage::create;
using stage::Node;
using testing::ElementsAre;

class ToolkitActionsTest: public OnStage {
protected:
    ToolkitActionsTest() { scene->addChild(node); }
    Node* node = create<Node>();
};

TEST_F(ToolkitActionsTest, ASoundPlaysWhenItsTurnComes)
{
    std::vector<int> played;
    setSoundPlayer([&](int sound, float, float, float, bool) { played.push_back(sound); });
    int chosen = 1;
    // The second sound is asked for when its turn comes, not when the sequence is built: chosen is
    // 1 here but 2 by the time the wait is over, so the player gets 5 and 2. An action with
    // noSound never reaches the player.
    node->runAction(stage::sequence({stage::wait(1), create<PlaySoundAction>(5, false),
                                     create<PlaySoundAction>([&] { return chosen; }, false),
                                     create<PlaySoundAction>(noSound, false)}));
    chosen = 2;
    frame();
    EXPECT_THAT(played, ElementsAre());
    frame(1);
    EXPECT_THAT(played, ElementsAre(5, 2));
    // The player refers to the local vector, so it has to go before the vector does.
    setSoundPlayer(nullptr);
}

TEST_F(ToolkitActionsTest, AConditionalStepTakesItsPlaceOrNoTime)
{
    std::string log;
    const auto say = [&log](const char* word) {
        return stage::sequence({stage::wait(1), stage::call([&log, word] { log += word; })});
    };
    // A false condition without an alternative takes no time at all. So "a " comes after one
    // second, and "c " after two, with "d" in the same frame. If the skipped step still took its
    // second, the log would lag behind.
    node->runAction(stage::sequence({create<ConditionalAction>(false, say("never ")),
                                     create<ConditionalAction>(true, say("a ")),
                                     create<ConditionalAction>(false, say("b "), say("c ")),
                                     stage::call([&] { log += "d"; })}));
    frame();
    frame(1);
    EXPECT_EQ(log, "a ");
    frame(1);
    EXPECT_EQ(log, "a c d");
    // Without an action to run, create gives null instead of an object.
    EXPECT_FALSE(create<ConditionalAction>(true, nullptr));
}

TEST_F(ToolkitActionsTest, ARecursiveFadeTakesEverythingWithIt)
{
    auto* child = create<Node>();
    auto* background = create<Node>();
    node->addChild(child);
    child->addChild(background);
    background->setOpacity(48);
    // All three nodes follow the opacity of the node that runs the action. Half way from 255 to 0
    // is 127.5, seen as 127, also for the background, which would be at 24 if it faded from its
    // own 48.
    node->runAction(create<RecursiveFadeTo>(1.0f, 0));
    frame();
    frame(0.5f);
    for (const Node* each : {node, child, background})
        EXPECT_EQ(each->getOpacity(), 127);
    frame(0.5f);
    EXPECT_EQ(background->getOpacity(), 0);
}

TEST_F(ToolkitActionsTest, AProgressRingFillsInItsDirectionAndHidesWhenEmpty)
{
    // A quarter of the time has passed after 0.0625 of 0.25 seconds, so the value has gone from 1
    // to 0.75. The reversed ring shows the complement, 25. Both are hidden at the end, so hiding
    // follows the value of the action and not the direction of the ring.
    for (const bool reversed : {false, true}) {
        auto* ring = create<stage::ProgressPicture>(create<stage::Sprite>());
        ring->setReversed(reversed);
        scene->addChild(ring);
        auto* fill = create<ProgressAction>(0.25f);
        fill->from = 1;
        fill->to = 0;
        ring->runAction(fill);
        frame();
        frame(0.0625f);
        EXPECT_EQ(ring->getPercentage(), reversed ? 25 : 75);
        EXPECT_TRUE(ring->isVisible());
        frame(1);
        EXPECT_FALSE(ring->isVisible());
    }
}

TEST_F(ToolkitActionsTest, FloatingEndsWhereItBeganAndLeavesXAlone)
{
    use(phone);
    node->setPosition(0, 0.1f);
    node->runAction(create<FloatAction>(1.0f));
    frame();
    frame(0.25f);
    EXPECT_FLOAT_EQ(node->getPosition().y, 5.1f);
    // Moving the node sideways in mid-flight shows that the action writes y alone. The final y is
    // compared exactly: no rounding error may be left behind by the floating.
    node->setPositionX(30);
    frame(1);
    EXPECT_EQ(node->getPosition(), (stage::Vec2{30, 0.1f}));
}

TEST_F(ToolkitActionsTest, PathsFitTheScreenOfTheDevice)
{
    use(phone);
    EXPECT_EQ(jumpHeight({0, 300}, {0, 300}, 0.5f), 75);
    // From the bottom of the phone's 320 points the share of 0.5 gives 160; a jump that starts at
    // 300 is kept lower.
    EXPECT_EQ(jumpHeight({0, 0}, {0, 0}, 0.5f), 160);
    node->setPosition(10, 20);
    node->runAction(create<Trail1Action>(8.0f));
    frame();
    frame(8);
    EXPECT_NEAR(node->getPosition().x, 10 + 1.2f * 568, 0.01f);
    EXPECT_NEAR(node->getPosition().y, 20 + 1.25f * 320, 0.01f);
    // The vector is the place to land on, not a distance: the node is far off the origin after the
    // trail and must come back to it.
    node->runAction(create<JumpAction>(1.0f, stage::Vec2{0, 0}, 0.5f));
    frame();
    frame(1);
    EXPECT_NEAR(node->getPosition().distanceTo({}), 0, 0.01f);
}

TEST_F(ToolkitActionsTest, ACopyIsOfTheSameKindAndKeepsTheTag)
{
    const stage::Rect region(0, 0, 10, 10);
    const std::vector<stage::Action*> actions = {
        create<PlaySoundAction>(5, false),
        create<ConditionalAction>(true, stage::wait(1)),
        create<ChangeSpeedAction>(create<FloatAction>(1.0f), 2.0f),
        create<RecursiveFadeTo>(1.0f, 0),
        create<ProgressAction>(1.0f),
        create<ChangeClippingAction>(1.0f, region),
        create<TransformRectAction>(1.0f, region),
        BlinkSymbolAction::create(1, 2),
        create<GlowSymbolAction>(1.0f, 2),
        Animate9Slice::create(
            create<stage::Animation>(std::vector<stage::Ref<stage::SpriteFrame>>(), 1.0f)),
        create<ShakeAction>(1.0f, 5.0f, 1),
        create<VibrateAndShakeAction>(1.0f, 5.0f, 1),
        create<Trail1Action>(1.0f),
        create<Trail2Action>(1.0f),
        create<Trail3Action>(1.0f),
        create<ButtonMoveAction>(),
        create<JumpAction>(1.0f, stage::Vec2(10, 0), 0.5f),
        create<SinusoidalMoveAction>(1.0f, stage::Vec2(10, 0), 5.0f, 2.0f),
        create<PolyLineAction>(1.0f, std::vector<stage::Vec2>(2)),
    };
    // A class without a clone of its own would show up here as null or as its base class. Since
    // typeid looks at the object behind the pointer, the null check has to stop the test before
    // the copy is dereferenced.
    for (stage::Action* action : actions) {
        SCOPED_TRACE(typeid(*action).name());
        action->setTag(7);
        const stage::Action* copy = action->clone();
        ASSERT_NE(copy, nullptr);
        EXPECT_TRUE(typeid(*copy) == typeid(*action));
        EXPECT_EQ(copy->getTag(), 7);
    }
}

}
