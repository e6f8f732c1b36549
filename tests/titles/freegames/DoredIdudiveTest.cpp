/*
 * Tests free games in which each reel counts as the symbol whose twin it stopped on when the games
 * were won. The test forces a trigger line and then plays both games, which have to pay alike.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

using ScatterTwins = AtOwnFreeGames;

// "I" is the twin of "B", "J" that of "C".
TEST_F(ScatterTwins, EachReelShowsItsTwinsPictureUntilTheGamesEnd)
{
    constexpr int twinOfB = 0, twinOfC = 3;
    TestDefinition paid = machineOf("D,E,I,D,E,J");
    const ValueMap twins{{"symbols", ValueList{"I", "J"}}, {"prizes", ValueList{0, 0, 2}}};
    paid.values["paytable"].editList().push_back(ValueMap{{"BONUS", twins}});
    const TestDefinition games
        = TestDefinition({"M1", "M2", "M3"}).with("SymbolNames", paid.values["SymbolNames"]);
    ASSERT_TRUE(open("lm", paid.with("bonus", games.values)));

    const std::pair<Stops, int> cases[] = {{{twinOfB, twinOfB, twinOfB}, 100},
                                           {{twinOfC, twinOfC, twinOfC}, 20},
                                           {{twinOfB, twinOfC, twinOfB}, 0}};
    for (const auto& [trigger, win] : cases) {
        winAt(trigger);
        EXPECT_EQ(winAt({0, 0, 0}), win);
        EXPECT_EQ(winAt({0, 0, 0}), win);
    }
}

}
