/*
 * Checks how JackpotInfo's odds shorten with each step and how its average bet per line follows
 * the bet.
 */
#include "titles/pots/RoderArovazav/JackpotInfo.h"

#include <gtest/gtest.h>

TEST(RoderArovazav, TheChanceGrowsWithEachStepAndIsCertainOneBeforeTheTrigger)
{
    JackpotInfo pot{.trigger = 10};
    for (int odds = 9; odds >= 1; --odds) {
        pot.step(1);
        EXPECT_DOUBLE_EQ(pot.jackpotProb(1), 1.0 / odds);
        EXPECT_DOUBLE_EQ(pot.jackpotProb(2), 1.0 / odds / odds);
    }
}

TEST(RoderArovazav, RaisingTheBetLiftsOnlyTheStepsThatAreMissing)
{
    // Of ten steps before the trigger, seven are missing: (60 + 7 * 10) / 10 = 13, and (60 + 7 *
    // 50) / 10 = 41.
    const JackpotInfo pot{.trigger = 11, .progress = 3, .bets = 60};
    EXPECT_EQ(pot.avgBetPerLine(10), 13);
    EXPECT_EQ(pot.avgBetPerLine(20), 20);
    EXPECT_EQ(pot.avgBetPerLine(50), 41);
    // A trigger of 1 leaves no step to average over, so the result is 0.
    EXPECT_EQ(JackpotInfo{.trigger = 1}.avgBetPerLine(50), 0);
}
