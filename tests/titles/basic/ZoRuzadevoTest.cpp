/*
 * At stop 0 one E and two F are in view, worth 2 and 12 bets, and only the better may be shown. It
 * must be absent after one second, there after three, and gone with the next spin.
 */
#include "tests/support/players/AtOwnDefinition.h"

namespace {

using RevealedMultiple = AtOwnDefinition;
using Texts = std::vector<std::string>;

TEST_F(RevealedMultiple, TheBestScatterPrizeShowsItsBetsAfterThePulseAndUntilTheNextSpin)
{
    ASSERT_TRUE(open("fu",
                     TestDefinition({"A,F,D,E,A,A,D,A", "A,D,A,F,A,A,D,D", "A,D,A,A,D,A,D,A"})
                         .with("SymbolNames", "A,B,C,D,E,F,SCATTER")
                         .withPrize("SCATTER-CREDITS 1", "E", {2})
                         .withPrize("SCATTER-CREDITS 2", "F", {0, 12})));
    spinTo({0, 0, 0});
    frames(10, 0.1f);
    EXPECT_EQ(shownDigits(), Texts{});
    frames(20, 0.1f);
    EXPECT_EQ(shownDigits(), Texts{":12"}); // "x12"

    spinTo({4, 4, 4});
    EXPECT_EQ(shownDigits(), Texts{});
}

}
