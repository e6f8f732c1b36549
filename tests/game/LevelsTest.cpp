/*
 * Checks the tables and formulas behind experience and coins: the level for an amount of
 * experience, the factor for a bet, the prize for a new level, and the rounding of coins. The
 * functions work on their arguments alone, so each case stands by itself.
 */
#include "game/record/Levels.h"

#include "game/coins/Rounding.h"

#include <gtest/gtest.h>
#include <limits>

TEST(Levels, BeginAndEndWhereTheyShould)
{
    struct Case {
        std::int64_t xp;
        int level;
    };
    // A limit already belongs to the next level: 4999 is level 1 and 5000 is level 2.
    for (const Case& row : {Case{-1, 0},
                            {0, 1},
                            {4999, 1},
                            {5000, 2},
                            {753000, 13},
                            {910499, 13},
                            {910500, 14},
                            {1473000, 17}})
        EXPECT_EQ(levelOf(row.xp, levelUpLimit), row.level) << row.xp;
    // Nobody plays that long, but a damaged record may say so.
    EXPECT_GT(levelOf(std::numeric_limits<std::int64_t>::max() - 1, levelUpLimit), 1'000'000);
    // Limits that stood still or fell, say by an overflow, would leave levels that nobody could be
    // in.
    for (int level = 1; level < 10'000; ++level)
        ASSERT_LT(levelUpLimit(level - 1), levelUpLimit(level));
}

TEST(Levels, ExperienceForABetFollowsTheRules)
{
    const XPRules rules = readXPRules("5000:1.5,1000:2,nonsense");
    struct Case {
        std::int64_t xp;
        float factor;
    };
    // A rule holds up to and including its number, whatever the order in the text: 1000 gets 2 and
    // 1001 gets 1.5. Past the highest number its factor goes on.
    for (const Case& row : {Case{0, 2}, {1000, 2}, {1001, 1.5f}, {5000, 1.5f}, {5001, 1.5f}})
        EXPECT_EQ(xpFactor(rules, row.xp), row.factor) << row.xp;
    EXPECT_EQ(xpFactor(readXPRules(""), 100), 1);
    EXPECT_EQ(xpForBet(15, 1, 2), 30);
}

TEST(Levels, TheirPrizesComeFromTheListAndThenFromTheExperience)
{
    // The list starts at level 1, so level 3 takes the third entry. Where the list ends, a share
    // of the experience takes over: level 2 begins at 5000, and a tenth of that is 500.
    EXPECT_EQ(levelUpCoins(3, "0,1000,2000", 0.1f, levelUpLimit), 2000);
    EXPECT_EQ(levelUpCoins(4, "0,1000,2000", 0.1f, levelUpLimit), 1900);
    EXPECT_EQ(levelUpCoins(2, "", 0.1f, levelUpLimit), 500);
}

TEST(Levels, AmountsOfCoinsAreRound)
{
    struct Case {
        std::int64_t coins;
        std::int64_t rounded;
    };
    for (const Case& row : {Case{-3, -3},
                            {0, 0},
                            {10, 10},
                            {27, 25},
                            {299, 250},
                            {1999, 1750},
                            {3001, 3000},
                            {5'000'000'999, 5'000'000'000}})
        EXPECT_EQ(roundedCoins(row.coins), row.rounded) << row.coins;
    EXPECT_EQ(coinsForLevel(1000, 0.1f, 5), 1500);

    // By chance, but right in the mean: 12 is 10 in three of five cases.
    EXPECT_EQ(coinsRoundedByChance(12, 0.39f), 15);
    // 12 lies two fifths of the way from 10 to 15, so draws below 0.4 give 15 and the others 10.
    EXPECT_EQ(coinsRoundedByChance(12, 0.41f), 10);
    EXPECT_EQ(coinsRoundedByChance(-2.5, 0.5f), -2);
}
