/*
 * Moves a pair of stacked wilds through the window one row at a time and checks the pay, the
 * symbols and the sprite positions at each stop. The upper wild carries the picture for both,
 * while the lower place holds the blank symbol but still pays as a wild.
 */
#include "tests/support/players/AtOwnDefinition.h"
#include "ui/symbols/SymbolNode.h"

namespace {

// WI comes first in SymbolNames, and symbols count from 1.
constexpr std::uint8_t wild = 1;

class TwoRowWild: public AtOwnDefinition {
protected:
    // In rows, from the place of the node's own row.
    float dropAt(int row) const
    {
        // The y axis points up, so lower rows give larger distances. A sprite halfway between rows
        // 2 and 3 lies 2.5 rows down, and for row 2 this leaves 0.5.
        const float fromTop
            = reels().getSymbolStartPos(0).y - reels().symbolSpriteAt(0, row)->getPositionY();
        return fromTop / reels().getSymbolOffset(0).y - static_cast<float>(row);
    }
};

TEST_F(TwoRowWild, OnePictureCoversThePairAndBothHalvesPay)
{
    const ValueMap prize{{"symbols", ValueList{"WI", "B"}}, {"prizes", ValueList{0, 0, 5}}};
    ASSERT_TRUE(open("ji",
                     TestDefinition({"C,D,E,F,WI,WI,C,D,E,F", "B,B,B,B,B,B", "B,B,B,B,B,B"})
                         .with("SymbolNames", "WI,B,C,D,E,F,G,H,I,J,K,L,M,XX")
                         .with("paytable", ValueList{ValueMap{{"B", prize}}})));
    // The pair comes down through the window, and leaves it.
    for (int upper = -1; upper <= 4; ++upper) {
        SCOPED_TRACE(testing::Message() << "the upper wild in row " << upper);
        // The wilds lie at places 4 and 5 of the strip, so stop 4 - upper brings the first into
        // row upper: stop 5 for row -1, stop 0 for row 4.
        spinTo({slot().reelAt(0).normalize(4 - upper), 0, 0});
        // The line runs through row 2, which holds the upper wild when upper is 2 and the lower
        // one when it is 1.
        EXPECT_EQ(slot().wonCredits(), upper == 1 || upper == 2 ? 50 : 0);
        for (int row = 0; row <= 4; ++row) {
            const std::uint8_t shown = reels().getSymbolNodeAt(0, row)->symbol;
            EXPECT_EQ(shown == wild, row == upper) << "row " << row;
            EXPECT_EQ(shown == reels().getBlankSymbol(), row == upper + 1) << "row " << row;
            EXPECT_NEAR(dropAt(row), row == upper ? 0.5f : 0, 0.01f) << "row " << row;
        }
        ASSERT_TRUE(waitUntilIdle());
    }
}

}
