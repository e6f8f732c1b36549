/*
 * Plays one round on a tiny machine whose strips and paytable are given here, so that the wins of
 * the paid play and of its respin can be worked out by hand.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

// "A" is the wild, which doubles a line of "B". The outer reels show nothing but "B".
class HeldWild: public AtOwnFreeGames {
protected:
    static TestDefinition machineWith(const std::vector<std::string>& strips)
    {
        // Prizes go by length: nothing for one or two, 5 for three.
        const ValueMap line{{"symbols", ValueList{"A", "B"}}, {"prizes", ValueList{0, 0, 5}}};
        const ValueMap times{{"symbols", ValueList{"A"}}, {"times", ValueList{2}}};
        return TestDefinition(strips).with(
            "paytable", ValueList{ValueMap{{"B", line}, {"multipliers", times}}});
    }
};

TEST_F(HeldWild, TheDrawnMultiplierTakesThePlaceOfTheWildsOwnForOneRespin)
{
    ASSERT_TRUE(open("rl", machineWith({"B", "C,D,A,C,D", "B"}).with("multipliers", "7:1,3:0")));
    const Round round = play(startWith(1, [this](auto&) { forceStops({0, 0, 0}); }), {});
    // The respin pays 7 * 50 = 350, not 2 * 7 * 50 = 700, and just two entries mean that no second
    // respin came. The test counts on 7 being drawn, with 1 behind it and 0 behind the 3.
    EXPECT_EQ(round.playWins, (std::vector<std::int64_t>{2 * 50, 7 * 50}));
    EXPECT_EQ(shownDigits(), std::vector<std::string>{":7"});
}

}
