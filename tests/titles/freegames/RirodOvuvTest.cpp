/*
 * Tests free games in which the middle reel stands still.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

using StandingMiddleReel = AtOwnFreeGames;

TEST_F(StandingMiddleReel, TheGamesArePaidWithWhatItShowedWhenTheyWereWon)
{
    ASSERT_TRUE(open(
        "sl",
        smallMachine().withPrize("BONUS", "A", {0, 2, 2}).with("bonus", smallMachine().values)));
    // A on the outer reels wins 2 games, and the middle reel stays on B. So the next stops pay B,
    // B, B, and threeOfA shows A, B, A.
    EXPECT_EQ(winAt({0, 3, 0}), 0);
    EXPECT_EQ(winAt({3, 6, 3}), 100);
    EXPECT_EQ(winAt(threeOfA), 0);
    EXPECT_EQ(winAt(threeOfA), 20) << "all reels turn again";
}

}
