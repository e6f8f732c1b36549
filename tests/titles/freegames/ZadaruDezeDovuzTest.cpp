/*
 * Tests a stacked wild that fills its reel when part of it is in view, in free games but not in
 * paid ones.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

using TallWildNudge = AtOwnFreeGames;

TEST_F(TallWildNudge, ItFillsItsReelInFreeGamesOnlyAndInTheLastOneToo)
{
    const TestDefinition plain
        = machineOf("D,E,D,A,A,A,D,E,F,E,D,E").withPrize("A", "A", {0, 0, 7});
    ASSERT_TRUE(
        open("rmr",
             TestDefinition(plain).withPrize("BONUS", "F", {0, 0, 1}).with("bonus", plain.values)));
    // Each reel has one A at the edge of its view and D on the line, so nothing is won unless the
    // reels are filled.
    const Stops partlyInView{0, 4, 0};
    EXPECT_EQ(winAt(partlyInView), 0);
    winAt({6, 6, 6});
    EXPECT_EQ(winAt(partlyInView), 70);
    // No game is left, so the one just paid was the last.
    EXPECT_EQ(reels().freeSpins(), 0);
}

}
