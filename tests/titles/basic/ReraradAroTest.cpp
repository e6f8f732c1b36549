/*
 * Checks that the winning cells show equal parts of the prize and that the next spin clears them.
 */
#include "tests/support/players/AtOwnDefinition.h"

namespace {

using InstantWins = AtOwnDefinition;
using Texts = std::vector<std::string>;

TEST_F(InstantWins, TheCellsShareWhatIsPaidUntilTheNextSpin)
{
    ASSERT_TRUE(open("iw",
                     TestDefinition({"A,F,D,F,E,A,D,E", "A,D,E,F,E,A,E,D", "A,D,A,E,D,A,E,A"})
                         .withPrize("SCATTER-CREDITS", "F", {0, 0, 225})));
    // Two on one reel double the prize of 2,250.
    const std::int64_t before = coins();
    // Reel 0 shows two F and reel 1 one. 225 bets of 10 are 2,250, doubled 4,500, which is 1,500
    // for each of three cells.
    spinTo({0, 0, 0});
    EXPECT_EQ(coins() - before, 4500 - 10);
    EXPECT_EQ(shownDigits(), Texts(3, "1<5:")); // "1.5k"

    ASSERT_TRUE(waitUntilIdle());
    spinTo({0, 4, 4});
    EXPECT_EQ(shownDigits(), Texts{}) << "two of them win nothing";
}

}
