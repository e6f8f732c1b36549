/*
 * Plays scripted stops on a machine whose middle wild brings a respin and whose scatter brings
 * free games, and checks the win of each play and the sum that is shown.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

// "A" is the respin wild; "B" and "C" are wilds that multiply by 2 and 3; "K" is the scatter.
constexpr int onE = 0, nothing = 4, besideScatter = 1; // on the outer reels
constexpr int respinWild = 0; // on the middle one

class RespinsAndGames: public AtOwnFreeGames {
protected:
    void SetUp() override
    {
        AtOwnFreeGames::SetUp();
        const std::string outer = "F,G,E,E,K,F,G,F";
        TestDefinition plain({outer, "F,G,A,F,G,B,F,G,C", outer});
        const ValueMap line{{"symbols", ValueList{"A", "B", "C", "E"}},
                            {"prizes", ValueList{0, 0, 5}}};
        const ValueMap times{{"symbols", ValueList{"B", "C"}}, {"times", ValueList{2, 3}}};
        plain.with("SymbolNames", "A,B,C,D,E,F,G,H,I,J,K")
            .with("paytable", ValueList{ValueMap{{"E", line}, {"multipliers", times}}})
            .withPrize("SCATTER", "A", {1});
        ASSERT_TRUE(open("gdv",
                         TestDefinition(plain)
                             .withPrize("BONUS", "K", {0, 2})
                             .with("prizes", "B:1")
                             .with("bonus", plain.with("prizes", "C:1").values)));
    }
};

TEST_F(RespinsAndGames, TheWildRespinsOnlyWithAWin)
{
    EXPECT_EQ(winAt({onE, respinWild, nothing}), 0);
    EXPECT_EQ(reels().freeSpins(), 0);
    EXPECT_EQ(winAt({onE, respinWild, onE}), 50);
    // The outer reels keep their "E" and the middle one lands on the "B" of its list, whatever the
    // stops say: 50 times 2.
    EXPECT_EQ(winAt({nothing, 1, nothing}), 100);
    EXPECT_EQ(reels().visualWonCredits(), 150);
}

TEST_F(RespinsAndGames, GamesWonWithARespinTurnAllReelsAndDrawFromTheirOwnList)
{
    EXPECT_EQ(winAt({besideScatter, respinWild, besideScatter}), 50);
    // All reels have turned, so the window is that of these stops, and its win brings a respin
    // with the "C" of the games: 50 times 3.
    EXPECT_EQ(winAt({onE, respinWild, onE}), 50);
    EXPECT_EQ(winAt({nothing, 1, nothing}), 150);
    EXPECT_EQ(winAt({nothing, 3, nothing}), 0) << "the last game is no respin";
    // The sum of the games alone, 50 + 150; the 50 of the paid play is not in it.
    EXPECT_EQ(reels().visualWonCredits(), 200);
}

}
