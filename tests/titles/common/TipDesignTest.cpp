// Where the items of a declared tip come to stand, with the pictures of the classic title.

#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "stage/nodes/Sprite.h"
#include "tests/support/AtMachine.h"
#include "tests/support/Finger.h"
#include "titles/common/tips/DeclaredTip.h"

namespace {

using namespace tip;
using stage::Node;
using stage::Rect;

constexpr float near = 0.01f;

// A box of a given size in the place of a picture. The maker runs later, when the item is built,
// so it holds copies of the arguments; each run makes a new node.
Item boxOf(float width, float height, stage::Vec2 anchor)
{
    return Item::Maker([=](ZDReelsNode&) {
        Node* const node = stage::create<Node>();
        node->setContentSize({width, height});
        node->setAnchorPoint(anchor);
        return node;
    });
}

// On the screen, in drawing order.
void collectPictures(const Node& node, std::vector<Rect>& boxes)
{
    // A node comes before its children and the children in their own order, so the boxes follow
    // the tree and not the places on the screen.
    if (dynamic_cast<const stage::Sprite*>(&node))
        boxes.push_back(boxOnScreen(&node));
    for (const auto& child : node.getChildren())
        collectPictures(*child, boxes);
}

class TipItems: public AtMachine {
protected:
    void SetUp() override { ASSERT_TRUE(sitDownAt("ZDClassicReelsNode")); }

    Node* made(const Item& item) const { return item.make(reels()); }
    static Rect partOf(const Node* group, int index)
    {
        // The index is the place in the list of items, and it is not checked against the number of
        // children.
        return boxOnScreen(group->getChildren()[index].get());
    }
};

TEST_F(TipItems, PicturesTakeThePlacesOfTheirMarkersInAnyOrderAndLine)
{
    // The picture with "!" is listed second but comes first in the text. The other two have the
    // default marker and take its places in the order of the list.
    Node* const text = made(Text{.key = "one ! two | three\n| four",
                                 .onMarkers = {{.name = "pic1", .scale = 0.1},
                                               {.name = "pic1", .scale = 0.2, .marker = '!'},
                                               {.name = "pic1", .scale = 0.3}}});
    ASSERT_EQ(textsOn(text), (std::vector<std::string>{"one", "two", "three", "four"}));
    std::vector<Rect> pictures;
    collectPictures(*text, pictures);
    ASSERT_EQ(pictures.size(), 3u);
    // The scales tell the pictures apart: in the order of the text they are 0.2, 0.1 and 0.3, so
    // the first is twice and the third three times as wide as the second.
    EXPECT_NEAR(pictures[0].size.width, 2 * pictures[1].size.width, near);
    EXPECT_NEAR(pictures[2].size.width, 3 * pictures[1].size.width, near);

    const auto word = [&](const char* words) { return boxOnScreen(labelOn(text, words)); };
    const Rect firstLine[] = {word("one"), pictures[0], word("two"), pictures[1], word("three")};
    // Each piece has to end before the next one begins, so a picture in the wrong gap or over a
    // word fails.
    for (std::size_t next = 1; next < std::size(firstLine); ++next)
        EXPECT_LT(firstLine[next - 1].maxX(), firstLine[next].minX()) << "piece " << next;
    EXPECT_NEAR(pictures[2].center().y, word("four").center().y, near);
    EXPECT_LE(word("four").maxY(), word("one").minY() + near);
}

TEST_F(TipItems, ATranslationWithoutItsMarkerStillShowsWithItsNumber)
{
    // The text has no marker for its picture. The "!" is an ordinary character here, as no picture
    // claims it.
    Node* const text = made(Text{.key = "pays %d!",
                                 .onMarkers = {{.name = "pic1"}},
                                 .number = [](const ZDReelsNode&) { return 25; }});
    EXPECT_EQ(textsOn(text), std::vector<std::string>{"pays 25!"});
}

TEST_F(TipItems, SteppedLinesHangFromThePlaceAndOthersLieAroundIt)
{
    const Place at{.phone = {10, 40}};
    Node* const stepped = made(Text{.key = "one\ntwo", .at = at, .lineStep = 17});
    // The first line is centred on the height of the place and the second lies one step lower, at
    // 40 - 17 = 23. Without a step it is the whole block that is centred there.
    EXPECT_NEAR(boxOnScreen(labelOn(stepped, "one")).center().y, 40, near);
    EXPECT_NEAR(boxOnScreen(labelOn(stepped, "two")).center().y, 23, near);

    const Rect block = made(Text{.key = "one\ntwo", .at = at})->getBoundingBoxOfAll();
    EXPECT_NEAR(block.center().x, 10, near);
    EXPECT_NEAR(block.center().y, 40, near);
}

TEST_F(TipItems, RowsAndColumnsAreCentredWhateverTheirItemsAnchors)
{
    // The anchors differ on purpose: if a group placed its items by them, the boxes below would be
    // shifted.
    const std::vector items{boxOf(10, 20, {0, 0}), boxOf(30, 40, {1, 0.25f})};

    const Node* const row = made(Row{.items = items, .y = 50, .gap = 4});
    // The widths and the gap make 10 + 4 + 30 = 44, so the row begins at -22 and its second item
    // at -22 + 14 = -8. Both are centred on 50 in height: 50 - 10 = 40 and 50 - 20 = 30.
    EXPECT_EQ(partOf(row, 0), Rect(-22, 40, 10, 20));
    EXPECT_EQ(partOf(row, 1), Rect(-8, 30, 30, 40));

    const Node* const standing = made(Row{.items = items, .y = 50, .gap = 4, .standsOnY = true});
    // Standing items have their lower edges on 50 and keep their places sideways.
    EXPECT_EQ(partOf(standing, 0), Rect(-22, 50, 10, 20));
    EXPECT_EQ(partOf(standing, 1), Rect(-8, 50, 30, 40));

    const Node* const column = made(Column{.items = items, .y = 50, .gap = 4});
    // From the top down: 20 + 4 + 40 = 64 around 50 reaches from 82 to 18. The first item takes 62
    // to 82, the second 18 to 58.
    EXPECT_EQ(partOf(column, 0), Rect(-5, 62, 10, 20));
    EXPECT_EQ(partOf(column, 1), Rect(-15, 18, 30, 40));
}

// Far too wide for a bubble of 200, so it has to be made smaller to fit.
const std::string longText(80, 'W');

TIP(Talkative,
    {.name = "Talkative",
     .width = 200,
     .content = {Text{.key = longText, .at = {{}, {30, 40}}}, Text{.key = "short"}}})

TEST_F(TipItems, OnlyWhatWouldLeaveTheBubbleGetsSmaller)
{
    Talkative feature(0, reels());
    // Has to come before the bubble is asked for.
    feature.build();
    ZDHotTip* const bubble = feature.getHotTipInitial();
    bubble->setVisible(true);
    const float middle = reels().toWorld({reels().centerOfReel(1), 0}).x;
    const Rect text = boxOnScreen(labelOn(bubble, longText));
    // The bubble is 200 wide and centred on the middle reel, so the text may reach 100 to either
    // side.
    EXPECT_GE(text.minX(), middle - 100);
    EXPECT_LE(text.maxX(), middle + 100);
    // Compared with the same text made on its own, to show that the long one does not make its
    // neighbour smaller too.
    EXPECT_NEAR(boxOnScreen(labelOn(bubble, "short")).size.width,
                made(Text{.key = "short"})->getBoundingBoxOfAll().size.width, near);
}

}
