/*
 * Tests prizes that are drawn when a line wins: multipliers such as x3, or free games such as fg2.
 * The paid slot and its games share a strip but have separate lists, so the wins and the games
 * left tell which list was used.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

class DrawnPrizes: public AtOwnFreeGames {
protected:
    bool open(const std::string& paid, const std::string& inGames)
    {
        const TestDefinition plain = machineOf("D,E,B,F");
        return AtOwnFreeGames::open(
            "gi",
            TestDefinition(plain)
                .with("featurePrizes", paid)
                .with("bonus", TestDefinition(plain).with("featurePrizes", inGames).values));
    }

    const Stops tenBets{0, 0, 0};
};

TEST_F(DrawnPrizes, FreeGamesDrawFromTheirOwnList)
{
    // x9 has weight 0 and is never drawn, so the paid play brings 2 games, and each of those pays
    // 100 * 3.
    ASSERT_TRUE(open("x9:0,fg2:1", "x3:1"));
    EXPECT_EQ(winAt(tenBets), 100);
    EXPECT_EQ(winAt(tenBets), 300);
    EXPECT_EQ(winAt(tenBets), 300);
    EXPECT_EQ(reels().freeSpins(), 0);
    // The sum is 2 * 300, without the 100 of the paid play.
    EXPECT_EQ(reels().visualWonCredits(), 600);
}

TEST_F(DrawnPrizes, GamesThatAreDrawnInTheGamesAreAdded)
{
    ASSERT_TRUE(open("fg2:1", "fg5:1"));
    winAt(tenBets);
    EXPECT_EQ(winAt(tenBets), 100);
    EXPECT_EQ(reels().freeSpins(), 2 - 1 + 5);
}

TEST_F(DrawnPrizes, AnUnknownPrizeLeavesTheWinAsItIs)
{
    ASSERT_TRUE(open("joker:1", "x2:1"));
    EXPECT_EQ(winAt(tenBets), 100);
    EXPECT_TRUE(waitUntilIdle());
}

}
