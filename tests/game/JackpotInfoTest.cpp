/*
 * Checks the arithmetic of a jackpot on one example: how the pot grows and is shared among five
 * levels, how the odds depend on the bet, and which level a draw hits. Levels count from the
 * largest share, while the odds are listed from the smallest, so index 0 of the odds belongs to
 * level 4.
 */
#include "game/contests/JackpotInfo.h"

#include <gtest/gtest.h>
#include <numeric>

namespace {

JackpotInfo jackpot()
{
    JackpotInfo info;
    info.incrementRate = 10;
    info.startValue = 1000;
    info.maxValue = 5000;
    info.levels = {1, 0.5f, 0.25f, 0.1f, 0.05f};
    info.betContribution = 0.01f;
    info.betCorrelation = 100;
    info.minBetWinPercentage = 0.1f;
    info.winOdds = 1000;
    return info;
}

}

TEST(JackpotInfo, ThePotGrowsUpToItsEndAndIsSplitIntoLevels)
{
    struct Case {
        int level;
        double seconds;
        std::int64_t value;
    };
    // After 60 seconds the pot is 1000 + 10 * 60 = 1600, and level 1 gets half of it, 800. Time
    // below zero counts as none, and levels outside 0 to 4 are worth 0.
    for (const Case& row : {Case{0, 60, 1600},
                            {0, 1000, 5000},
                            {0, -60, 1000},
                            {1, 60, 800},
                            {4, 60, 80},
                            {5, 60, 0},
                            {-1, 60, 0}})
        EXPECT_EQ(jackpot().valueForLevel(row.level, row.seconds, 1), row.value)
            << row.level << " after " << row.seconds;
}

TEST(JackpotInfo, LargerBetsWinMoreOften)
{
    EXPECT_NEAR(jackpot().chanceOfBet(1000), 0.0011, 1e-9);
}

TEST(JackpotInfo, TheOddsOfTheLevelsPayWhatTheBetDeserves)
{
    const JackpotInfo info = jackpot();
    for (const std::int64_t bet : {100, 200, 500}) {
        const std::vector<float> odds = info.levelOdds(bet, 5000);
        ASSERT_EQ(odds.size(), 5u);
        EXPECT_NEAR(std::accumulate(odds.begin(), odds.end(), 0.0f), 1, 1e-4) << bet;
        float mean = 0; // in parts of the pot
        for (int level = 0; level < 5; ++level)
            mean += odds[4 - level] * info.levels[level];
        const float contribution = 0.01f * static_cast<float>(bet);
        EXPECT_NEAR(mean, contribution * 0.1 / (contribution / 100 + 1), 1e-3) << bet;
    }
    // Without any settings there are still five odds, all zero, and no division by zero spoils
    // them.
    EXPECT_EQ(JackpotInfo().levelOdds(100, 0), std::vector<float>(5));
}

TEST(JackpotInfo, ADrawFindsItsLevel)
{
    const std::vector<float> odds{0.5f, 0.25f, 0.125f, 0.0625f, 0.0625f};
    EXPECT_EQ(drawnJackpotLevel(odds, 0.4f), 4);
    EXPECT_EQ(drawnJackpotLevel(odds, 0.6f), 3);
    EXPECT_EQ(drawnJackpotLevel(odds, 1), 0);
    // These odds add up to 0.5 only, so a draw of 0.9 lies past them all; it must go to a level
    // that has odds, not to level 0, which has none.
    EXPECT_EQ(drawnJackpotLevel({0.5f, 0, 0, 0, 0}, 0.9f), 4);
}
