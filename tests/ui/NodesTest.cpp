/*
 * Checks geometry helpers for nodes and the wait that runs an action once a condition holds. The
 * geometry tests change an anchor or a parent and compare positions on the stage before and after.
 * The waiting tests advance frames by hand and watch whether input is enabled, because a wait may
 * switch it off and has to give it back when it ends, when its node goes or when another scene
 * covers it.
 */
#include "ui/Nodes.h"

#include "stage/Events.h"
#include "tests/support/OnStage.h"

namespace {

using namespace stage;

class Nodes: public OnStage {};

TEST_F(Nodes, aMovedAnchorLeavesTheNodeInPlace)
{
    auto* node = create<Node>();
    node->setContentSize({100, 50});
    node->setAnchorPoint({0, 1});
    const Rect box = node->getBoundingBox();
    changeAnchorPoint(node, {0.5f, 0.5f});
    // With its top left corner at the origin the box spans 0 to 100 and -50 to 0, so the centre
    // that becomes the anchor lies at 50, -25.
    EXPECT_EQ(node->getPosition(), (Vec2{50, -25}));
    EXPECT_EQ(node->getBoundingBox(), box);
    changeAnchorPointToPos(node, {10, -40});
    EXPECT_EQ(node->getPosition(), (Vec2{10, -40}));
    EXPECT_EQ(node->getBoundingBox(), box);
}

TEST_F(Nodes, aNewParentShowsTheNodeWhereItWas)
{
    auto* one = create<Node>();
    auto* other = create<Node>();
    auto* moved = create<Node>();
    scene->addChild(one);
    scene->addChild(other);
    one->addChild(moved);
    one->setPosition(10, 20);
    other->setPosition(-30, 0);
    other->setScale(2);
    moved->setPosition(5, 5);
    changeParent(moved, other);
    // The stage position 10 + 5, 20 + 5 is kept, which is 22.5, 12.5 inside the new parent. Scale
    // is not made up for, so the node now shows at the parent's 2.
    EXPECT_EQ(worldPosition(moved), (Vec2{15, 25}));
    EXPECT_EQ(worldScaleX(moved), 2);
    EXPECT_TRUE(hierarchicallyVisible(moved));
    other->setVisible(false);
    EXPECT_FALSE(hierarchicallyVisible(moved));
}

TEST_F(Nodes, flightPathsBulgeUpwardsWhicheverWayTheyGo)
{
    const struct {
        Vec2 end;
        bool flip;
        Curve path;
    } cases[] = {{{100, 0}, false, {{25, 25}, {75, 25}, {100, 0}}},
                 {{100, 0}, true, {{25, -25}, {75, -25}, {100, 0}}},
                 {{-100, 0}, false, {{-25, 25}, {-75, 25}, {-100, 0}}},
                 {{0, 100}, false, {{25, 25}, {25, 75}, {0, 100}}},
                 {{0, 0}, false, {{0, 0}, {0, 0}, {0, 0}}}};
    for (const auto& [end, flip, path] : cases) {
        const Curve found = oneCurvePath({0, 0}, end, flip);
        EXPECT_EQ(found.control1, path.control1) << end.x << ", " << end.y;
        EXPECT_EQ(found.control2, path.control2) << end.x << ", " << end.y;
        EXPECT_EQ(found.end, end);
    }
    const Curve wave = twoCurvesPath({0, 0}, {100, 0}, 2);
    // The factor 2 doubles the push of 25 to 50, and the second point goes to the opposite side,
    // which makes a wave.
    EXPECT_EQ(wave.control1, (Vec2{25, 50}));
    EXPECT_EQ(wave.control2, (Vec2{75, -50}));
}

TEST_F(Nodes, aConditionIsAwaitedUntilTheTimeLimit)
{
    bool ready = false;
    int runs = 0;
    const auto condition = [&] { return ready; };
    const auto action = [&] {
        EXPECT_TRUE(events().isEnabled()) << "input is back before the action runs";
        ++runs;
    };
    runWhenConditionHolds(condition, action, nullptr, true, 10);
    EXPECT_FALSE(events().isEnabled());
    frames(5, 0.1f);
    EXPECT_EQ(runs, 0);
    ready = true;
    frames(3, 0.1f);
    EXPECT_EQ(runs, 1);
    runWhenConditionHolds(condition, action, nullptr, true, 10);
    EXPECT_EQ(runs, 2) << "at once when it holds already";

    ready = false;
    // This wait leaves input alone and has a limit of one second. 90 frames of 0.01 stay below it,
    // and 30 more reach 1.2 seconds.
    runWhenConditionHolds(condition, action, nullptr, false, 1);
    frames(90, 0.01f);
    EXPECT_EQ(runs, 2);
    frames(30, 0.01f);
    EXPECT_EQ(runs, 3) << "the limit has passed";
}

// Or the app would never take a touch again.
TEST_F(Nodes, inputComesBackWhenTheOneWhoWaitsIsGone)
{
    auto* node = create<Node>();
    scene->addChild(node);
    // The action fails the test if it runs: a wait whose node is gone has to end without it.
    runWhenConditionHolds([] { return false; }, [] { FAIL(); }, node, true, 10);
    frames(3, 0.1f);
    EXPECT_FALSE(events().isEnabled());
    node->removeFromParent();
    frame();
    EXPECT_TRUE(events().isEnabled());
}

TEST_F(Nodes, inputIsOffForAWaitOnlyWhileItsSceneShows)
{
    runWhenConditionHolds([] { return false; }, [] {}, nullptr, true, 10);
    // Something else switches input on during the wait; within the next frames the wait must
    // switch it off again.
    events().setEnabled(true); // as at the end of a transition
    frames(3, 0.1f);
    EXPECT_FALSE(events().isEnabled());
    scenes().push(create<Scene>());
    frames(3, 0.1f);
    EXPECT_TRUE(events().isEnabled()) << "the scene on top could never be closed";
    scenes().pop();
    frames(4, 0.1f);
    EXPECT_FALSE(events().isEnabled());
}

}
