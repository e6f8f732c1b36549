/*
 * Stops the reels with D, E and D in the centre, a win in which E stands in for D, and checks half
 * a second later that the D has grown and the E has not.
 */
#include "tests/support/players/AtOwnDefinition.h"

namespace {

using FlashingWilds = AtOwnDefinition;

TEST_F(FlashingWilds, AWinningBarGrowsAndTheWildBesideItDoesNot)
{
    const ValueMap prize{{"symbols", ValueList{"E", "D"}}, {"prizes", ValueList{0, 0, 5}}};
    ASSERT_TRUE(open("gd",
                     TestDefinition({"A,A,D,A,A,B", "A,A,E,A,A,B", "A,A,D,A,A,B"})
                         .with("paytable", ValueList{ValueMap{{"D", prize}}})));
    spinTo({0, 0, 0});
    frames(5, 0.1f);
    EXPECT_GT(reels().symbolSpriteAt(0, 2)->getScale(), 1);
    EXPECT_EQ(reels().symbolSpriteAt(1, 2)->getScale(), 1);
}

}
