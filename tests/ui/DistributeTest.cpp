/*
 * Lines up boxes with different anchors in a row and in a column, then moves the whole group to a
 * place, and separately checks how a line gets more points. Positions are read from bounding
 * boxes, since the anchors make the node positions differ.
 */
#include "ui/Distribute.h"

#include "stage/nodes/DrawNode.h"
#include "tests/support/OnStage.h"
#include "ui/actions/PolyLineActions.h"

namespace {

using namespace stage;

class Rows: public OnStage {
protected:
    static Node* box(float width, float height, Vec2 anchor)
    {
        auto* node = create<ColorBox>(Color::white, 255, Size{width, height});
        node->setAnchorPoint(anchor);
        return node;
    }
};

TEST_F(Rows, FollowEachOtherWhateverTheirAnchors)
{
    Node* first = box(10, 10, {0, 0.5f});
    Node* second = box(20, 20, {0.5f, 0.5f});
    Node* third = box(30, 30, {1, 0.5f});
    const std::vector<Node*> all{first, second, third};
    distributeHorizontally(all, 5);
    EXPECT_EQ(second->getBoundingBox().minX(), 15);
    EXPECT_EQ(third->getBoundingBox().minX(), 40);
    // The row is 10 + 5 + 20 + 5 + 30 = 70 long and gets centred on 100, so it reaches from 65 to
    // 135.
    shiftHorizontallyTo(all, {100, 0});
    EXPECT_EQ(first->getBoundingBox().minX(), 65);
    EXPECT_EQ(third->getBoundingBox().maxX(), 135);

    // The false makes the column grow downwards. The first box ends at -5, so the second starts at
    // -10.
    distributeVertically(all, 5, false);
    EXPECT_EQ(second->getBoundingBox().maxY(), -10);
    EXPECT_EQ(third->getBoundingBox().maxY(), -35);
    shiftVerticallyTo(all, {0, 0});
    EXPECT_EQ(first->getBoundingBox().maxY(), 35);
}

TEST(PolyLines, GetAsManyPointsAsTheLineThatTheyTurnInto)
{
    std::vector<Vec2> few{{0, 0}, {10, 10}, {40, 40}};
    std::vector<Vec2> many(6);
    // Only the number of points is taken from the second line. The added points lie on the first
    // one, like (25, 25) half way between (10, 10) and (40, 40), so its shape stays the same.
    PolyLineAction::matchUpVertices(few, many);
    EXPECT_EQ(few, (std::vector<Vec2>{{0, 0}, {10, 10}, {10, 10}, {25, 25}, {40, 40}, {40, 40}}));
}

}
