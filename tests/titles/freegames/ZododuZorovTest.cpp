/*
 * Tests a title whose reels don't stop with a blank on the line as long as their strips have
 * another symbol.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

using NoBlanks = AtOwnFreeGames;

// "A" is the blank: the first symbol that no prize names.
TEST_F(NoBlanks, TheOnlyOtherSymbolAlwaysFillsTheLineInPaidAndFreeGames)
{
    const TestDefinition paid = machineOf("A,A,B,A,A").withPrize("BONUS", "B", {0, 0, 4});
    ASSERT_TRUE(open("ge", TestDefinition(paid).with("bonus", machineOf("A,C,A,A,A").values)));
    // No stops are forced: the draw itself has to find the single B on each strip, and then the
    // single C in all 4 games.
    const Round round = play(startWith(1), {});
    EXPECT_EQ(round.playWins, (std::vector<std::int64_t>{100, 20, 20, 20, 20}));
}

TEST_F(NoBlanks, AStripOfBlanksStillStops)
{
    // No stop without a blank exists here, so a search for one must give up for the reels to come
    // to rest.
    ASSERT_TRUE(open("ge", machineOf("A,A,A").with("bonus", machineOf("B").values)));
    EXPECT_TRUE(play(startWith(1), {}).cameToRest);
}

}
