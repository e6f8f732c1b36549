/*
 * Tests a multiplier that is drawn for each play, from one list in the paid slot and another in
 * its free games. Weights of 0 leave a single possible draw in each list, 3 and 5, so the wins are
 * exact.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

class DrawnMultiplier: public AtOwnFreeGames {
protected:
    bool openWith(const std::string& paid, const std::string& free)
    {
        return open("tp",
                    smallMachine()
                        .withPrize("SCATTER-CREDITS", "B", {0, 4, 0})
                        .withPrize("BONUS", "A", {0, 0, 2})
                        .with("multipliers", paid)
                        .with("bonus", smallMachine().with("multipliers", free).values));
    }
};

TEST_F(DrawnMultiplier, EachSlotDrawsFromItsOwnListAndOnlyCoinsAreMultiplied)
{
    ASSERT_TRUE(openWith("1:0,3:1", "5:1,2:0"));
    EXPECT_EQ(winAt(lineOfB), 300);
    // Two scattered B pay 4 bets, 40 coins, times 3.
    EXPECT_EQ(winAt({4, 4, 6}), 120) << "scatters, which show no line";
    // The line of A pays 20 * 3, but the 2 games it wins stay 2.
    EXPECT_EQ(winAt(threeOfA), 60);
    EXPECT_EQ(reels().freeSpins(), 2);
    EXPECT_EQ(winAt(noPrize), 0);
    EXPECT_EQ(winAt(lineOfB), 500);
    EXPECT_EQ(winAt(lineOfB), 300);
}

TEST_F(DrawnMultiplier, AListThatCannotFillTheSmallReelIsRefused)
{
    EXPECT_FALSE(openWith("1:1,3:1", "5:1"));
}

}
