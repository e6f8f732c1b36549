/*
 * Tests that two prizes which both award free games in one play give the sum of their games.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

using SeveralAwards = AtOwnFreeGames;

TEST_F(SeveralAwards, TheirGamesAddUp)
{
    TestDefinition definition
        = smallMachine().withPrize("BONUS", "A", {0, 0, 4}).with("bonus", smallMachine().values);
    // Three C count wherever they are in view, so the stops that line up A can win this prize too.
    definition.values["paytable"].editList().push_back(
        ValueMap{{"SECOND",
                  ValueMap{{"symbols", ValueList{"C"}},
                           {"prizes", ValueList{0, 0, 3}},
                           {"distribution", "Scatter"},
                           {"set", "SECOND"},
                           {"action", "GoToBonus"}}}});
    ASSERT_TRUE(open("prf", definition));
    winAt(threeOfA);
    EXPECT_EQ(reels().freeSpins(), 4 + 3);
}

}
