#include "stage/Actions.h"
#include "tests/stage/OnStage.h"

namespace {

using ActionTest = OnStage;

TEST_F(ActionTest, MovesFromStartToExactlyTheEnd)
{
    auto* node = stage::create<stage::Node>();
    scene->addChild(node);
    node->runAction(stage::moveTo(1, {10, 0}));
    frame(0.3f);
    EXPECT_EQ(node->getPosition(), stage::Vec2());
    frame(0.5f);
    EXPECT_EQ(node->getPosition(), (stage::Vec2{5, 0}));
    frame(0.7f);
    EXPECT_EQ(node->getPosition(), (stage::Vec2{10, 0}));
    EXPECT_EQ(node->getRunningActionCount(), 0);
}

}
