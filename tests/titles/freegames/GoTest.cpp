/*
 * Tests free games that go on until STOP lies on the middle of the line, for two titles that
 * differ in what a wild does on the centre reel. The fixture gives the games their own strip, and
 * the tests force stops through whole series and watch the games left and the credits won.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

// "A" is the wild, "F" is GO and "G" is STOP.
constexpr int go = 0, wild = 2, onB = 3, stop = 4, belowStop = 5;

class UntilStop: public AtOwnFreeGames {
protected:
    bool open(const std::string& code, const std::string& gamesStrip = "D,E,F,E,A,B,G,D")
    {
        TestDefinition games = machineOf(gamesStrip);
        const ValueMap withWild{{"symbols", ValueList{"A", "B"}}, {"prizes", ValueList{0, 0, 10}}};
        games.with("paytable", ValueList{ValueMap{{"B", withWild}}});
        // The prize says 7 games, yet the counter is expected to show 1 for as long as the series
        // lasts.
        return AtOwnFreeGames::open(code,
                                    machineOf("D,E,F,E,A,B,G,D")
                                        .withPrize("BONUS", "F", {0, 0, 7})
                                        .with("bonus", games.values));
    }
};

TEST_F(UntilStop, GamesComeOneAtATimeAndOnlyTheTwinsCentreWildMultiplies)
{
    for (const auto& [code, third] : {std::pair{"go", 100}, {"g2", 300}}) {
        SCOPED_TRACE(code);
        ASSERT_TRUE(open(code));
        // The second time shows that a finished series leaves nothing behind for the next.
        for (int time = 0; time < 2; ++time) {
            winAt({go, go, go});
            EXPECT_EQ(reels().freeSpins(), 1);
            // G is on the line of both outer reels and just above it on the middle one, which must
            // not end the games.
            EXPECT_EQ(winAt({stop, belowStop, stop}), 0);
            EXPECT_EQ(winAt({wild, onB, onB}), 100);
            // With the wild in the centre "go" pays the usual 100 and "g2" three times that; on
            // the first reel it multiplies in neither.
            EXPECT_EQ(winAt({onB, wild, onB}), third);
            EXPECT_EQ(reels().freeSpins(), 1);
            winAt({onB, stop, onB});
            EXPECT_EQ(reels().freeSpins(), 0);
            EXPECT_EQ(reels().visualWonCredits(), 100 + third);
        }
        ASSERT_TRUE(waitUntilIdle());
        leave();
    }
}

TEST_F(UntilStop, GamesThatCouldNeverEndAreRefused) { EXPECT_FALSE(open("go", "D,E,F,E,A,B")); }

}
