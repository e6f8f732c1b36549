/*
 * Checks that a reel filled with doubles moves upward while another moves downward, and that
 * symbols and pulsing still end up on the right rows. The fixture chooses strips that land with
 * three, two and one doubles on reels 0, 1 and 2, and `seenAt` finds the node at a row's height.
 */
#include "tests/support/players/AtOwnDefinition.h"
#include "ui/symbols/SymbolNode.h"

namespace {

class UpwardReels: public AtOwnDefinition {
protected:
    // G, H and I double. The first reel lands on all three, the second on two; the line runs
    // through the top row.
    void SetUp() override
    {
        // At stop 0 the rows 1 to 3 read G, H, I, then G, H, A, then G, D, A. The G in row 1 of
        // all three reels makes the line win.
        ASSERT_TRUE(open("at",
                         TestDefinition({"A,G,H,I,A,D", "G,G,H,A,G,D", "A,G,D,A,D,E"})
                             .with("SymbolNames", "A,B,C,D,E,F,G,H,I")
                             .with("paylines", "56")
                             .withPrize("G", "G", {0, 0, 5})));
    }

    // The node that stands in this row's place.
    SymbolNode* seenAt(int reel, int row) const
    {
        const float y = reels().getSymbolStartPos(reel).y - row * reels().getSymbolOffset(reel).y;
        // Searched by height, because on a reel that has risen a node's index needn't be its row.
        for (int index = 0; index <= reels().visualWindowHeight(); ++index)
            if (std::abs(reels().symbolSpriteAt(reel, index)->getPositionY() - y) < 1)
                return reels().getSymbolNodeAt(reel, index);
        throw std::out_of_range("nothing stands in row " + std::to_string(row));
    }
};

TEST_F(UpwardReels, OnlyAReelFullOfDoublesRisesAndItShowsAndPulsesTheRightRows)
{
    forceStops({0, 0, 0});
    reels().repeatBet();
    // Two short frames get the reels moving; their direction is then read from the third.
    frames(2, 0.01f);
    const auto heightOf = [&](int reel) { return reels().symbolSpriteAt(reel, 2)->getPositionY(); };
    const float before[] = {heightOf(0), heightOf(1)};
    frame(0.01f);
    EXPECT_GT(heightOf(0), before[0]);
    EXPECT_LT(heightOf(1), before[1]);

    ASSERT_TRUE(waitUntil([&] { return !reels().awaitsResult(); }));
    frames(5, 0.1f);
    for (int reel = 0; reel < 3; ++reel)
        for (int row = 1; row <= 3; ++row) {
            SCOPED_TRACE(testing::Message() << "reel " << reel << ", row " << row);
            EXPECT_EQ(seenAt(reel, row)->symbol, slot().window().symbolAt(reel, row));
            // Just the winning row may be enlarged, so a pulse on any other node fails too.
            EXPECT_EQ(seenAt(reel, row)->asNode()->getScale() > 1, row == 1);
        }
}

}
