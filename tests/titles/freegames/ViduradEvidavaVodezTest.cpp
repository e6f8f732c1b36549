/*
 * Tests free games that are counted in wins instead of plays.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

using WinCounter = AtOwnFreeGames;

TEST_F(WinCounter, OnlyWinsCountDownAndScattersFillItAgain)
{
    const ValueMap games = smallMachine().withPrize("SCATTER", "A", {0, 0, 5}).values;
    ASSERT_TRUE(
        open("ppp", smallMachine().withPrize("BONUS", "A", {0, 0, 20}).with("bonus", games)));
    winAt(threeOfA);
    // Three wins end the games. Without the refill by threeOfA the third line of B would do so;
    // with it, that line is the first of three again.
    for (const Stops& stops : {noPrize, lineOfB, lineOfB, threeOfA, lineOfB, noPrize, lineOfB}) {
        winAt(stops);
        ASSERT_EQ(reels().freeSpins(), 1);
    }
    winAt(lineOfB);
    EXPECT_EQ(reels().freeSpins(), 0);
    EXPECT_EQ(reels().visualWonCredits(), 2 * 20 + 5 * 100);
}

}
