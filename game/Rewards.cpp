/*
 * Plain arithmetic without shared state: points are turned into a status, and coin amounts are
 * scaled by multipliers.
 */
#include "game/Rewards.h"

#include "base/Value.h"

#include <cmath>

int rewardsStatus(int points, const std::vector<int>& limits)
{
    int status = 0;
    // With limits 0, 100 and 500, 100 points give status 1. The first limit isn't compared, and an
    // empty list gives 0.
    while (status + 1 < static_cast<int>(limits.size()) && points >= limits[status + 1])
        ++status;
    return status;
}

std::vector<std::int64_t> packCoins(const std::vector<std::int64_t>& base, float packsMultiplier,
                                    float statusMultiplier)
{
    std::vector<std::int64_t> coins;
    for (const std::int64_t amount : base) {
        const float forStatus = statusMultiplier * static_cast<float>(amount);
        coins.push_back(Value(std::round(packsMultiplier * forStatus)).asInt64());
    }
    return coins;
}

int hourlyBonusCoins(float multiplier, int base, float statusMultiplier)
{
    return Value(multiplier * static_cast<float>(base) * statusMultiplier).asInt();
}
