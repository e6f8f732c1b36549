/*
 * Tests a title whose wilds each draw a number of bets and pay the sum of a line, while a play
 * that wins the free games pays none of it. The fixture builds one machine with a drawing list for
 * each wild, and the tests force stops and compare the coins won.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

// "I1" and "I2" carry coins; "G" is the scatter.
class WildsWithCoins: public AtOwnFreeGames {
protected:
    bool open(const std::string& first, const std::string& second)
    {
        const std::string strip = "D,E,I1,D,E,I2,D,G,I1,E";
        TestDefinition plain({strip, strip, strip});
        const ValueMap sum{{"symbols", ValueList{"I1", "I2"}},
                           {"prizes", ValueList{0, 0, 1}},
                           {"distribution", "Scatter"},
                           {"set", "RERARAD ARO"}};
        plain.with("SymbolNames", "I1,I2,B,C,D,E,F,G")
            .with("paytable", ValueList{ValueMap{{"RERARAD ARO", sum}}});
        // withPrize changes the definition it is called on, so it gets a copy: BONUS stays out of
        // plain, which also serves as the definition of the games.
        return AtOwnFreeGames::open("jgp",
                                    TestDefinition(plain)
                                        .withPrize("BONUS", "G", {0, 0, 2})
                                        .with("feature", ValueMap{{"I1", first}, {"I2", second}})
                                        .with("bonus", plain.values));
    }

    static constexpr int onFirst = 0, onSecond = 3, withScatter = 6;
};

TEST_F(WildsWithCoins, PayTheirSumUnlessThePlayWinsTheGames)
{
    ASSERT_TRUE(open("5:1", "20:1"));
    EXPECT_EQ(winAt({onFirst, onSecond, onFirst}), 10 * (5 + 20 + 5));
    // Stop 6 puts I1 on the line with G just above, so a line of three wilds goes unpaid here.
    EXPECT_EQ(winAt({withScatter, withScatter, withScatter}), 0);
    EXPECT_EQ(winAt({onSecond, onSecond, onFirst}), 10 * (20 + 20 + 5));
}

TEST_F(WildsWithCoins, AWildCanDrawNothing)
{
    ASSERT_TRUE(open("0:1000000,500:1", "20:1"));
    // The number behind the colon is a weight: I1 draws 0 except once in 1000001 times, which
    // leaves the 20 of I2.
    EXPECT_EQ(winAt({onFirst, onSecond, onFirst}), 10 * 20);
}

}
