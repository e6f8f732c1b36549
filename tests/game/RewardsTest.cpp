/*
 * Checks that points give the highest status whose limit they reach, and that coin amounts grow by
 * a status's factor.
 */
#include "game/loyalty/Rewards.h"

#include <gtest/gtest.h>

TEST(Rewards, PointsPlaceThePlayerInAStatus)
{
    const std::vector<int> limits{0, 100, 500, 2000, 10000};
    struct Case {
        int points;
        int status;
    };
    // The limit itself counts: 9999 is still status 3, 10000 is status 4.
    for (const Case& row : {Case{-5, 0}, {99, 0}, {100, 1}, {9999, 3}, {10000, 4}, {99999, 4}})
        EXPECT_EQ(rewardsStatus(row.points, limits), row.status) << row.points;
    EXPECT_EQ(rewardsStatus(5000, {}), 0);
    EXPECT_EQ(rewardsStatus(5000, {10}), 0);
}

TEST(Rewards, TheStatusMultipliesCoins)
{
    EXPECT_EQ(packCoins({1000, 5000}, 1, 1.25f), (std::vector<std::int64_t>{1250, 6250}));
    EXPECT_EQ(hourlyBonusCoins(1.5f, 1000, 2), 3000);
}
