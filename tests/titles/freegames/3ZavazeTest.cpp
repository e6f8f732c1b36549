/*
 * Plays scripted stops through free games in which reels that show a sticky symbol are held, and
 * checks after each play what it paid and how many spins are left.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

// "G" is the scatter, "A" and "B" are the other sticky symbols.
constexpr int scatter = 0, wild = 1, onC = 3, nothing = 4;

class StickyReels: public AtOwnFreeGames {
protected:
    void SetUp() override
    {
        AtOwnFreeGames::SetUp();
        // Serves twice: a copy with the bonus prize is the main game, and its own values are the
        // free games.
        TestDefinition plain = machineOf("D,E,G,A,B,C,D,E");
        plain.with("window", ValueMap{{"width", 3}, {"height", 5}, {"mask", 448}})
            .withPrize("SCATTER-CREDITS", "G", {1, 4, 30});
        ASSERT_TRUE(open(
            "3dl",
            TestDefinition(plain).withPrize("BONUS", "G", {1, 1, 1}).with("bonus", plain.values)));
    }
};

TEST_F(StickyReels, ANewlyHeldReelGivesThreeSpinsAgainAndOnlyTheLastWindowPays)
{
    EXPECT_EQ(winAt({scatter, nothing, nothing}), 10);
    EXPECT_EQ(winAt({onC, onC, onC}), 0);
    EXPECT_EQ(winAt({nothing, nothing, nothing}), 0);
    // The second reel is held one spin before the end, so the count is back at 3. The sixth free
    // spin pays for two scatters, 4 bets of 10.
    EXPECT_EQ(winAt({nothing, scatter, nothing}), 0);
    EXPECT_EQ(reels().freeSpins(), 3);
    EXPECT_EQ(winAt({nothing, nothing, nothing}), 0);
    EXPECT_EQ(winAt({nothing, nothing, nothing}), 0);
    EXPECT_EQ(winAt({nothing, nothing, nothing}), 40);
    EXPECT_EQ(reels().freeSpins(), 0);
    EXPECT_EQ(winAt({onC, onC, onC}), 20) << "all reels turn again";
}

TEST_F(StickyReels, ThereIsNothingToSpinForWhenAllReelsAreHeld)
{
    EXPECT_EQ(winAt({scatter, wild, nothing}), 10);
    // The "A" holds its reel but is no scatter, so full reels pay 40 for two and end the games at
    // once.
    EXPECT_EQ(winAt({nothing, nothing, scatter}), 40);
    EXPECT_EQ(reels().freeSpins(), 0);

    EXPECT_EQ(winAt({scatter, scatter, scatter}), 300);
    EXPECT_EQ(reels().freeSpins(), 0);
    EXPECT_EQ(reels().visualWonCredits(), 300);
}

}
