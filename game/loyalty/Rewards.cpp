/*
 * Works out statuses, progress, coins and points from the numbers passed in, and keeps no state of
 * its own.
 */
#include "game/loyalty/Rewards.h"

#include "base/Lookup.h"

#include <algorithm>
#include <cmath>

int rewardsStatus(int points, const std::vector<int>& limits)
{
    int status = 0;
    // The first limit is never compared, so too few points or an empty list give status 0. With
    // limits 0, 100, 500, 250 points give 1.
    while (status + 1 < static_cast<int>(limits.size()) && points >= limits[status + 1])
        ++status;
    return status;
}

float progressToNextStatus(int points, const std::vector<int>& limits)
{
    const auto status = static_cast<std::size_t>(rewardsStatus(points, limits));
    // The highest status has nothing to progress to.
    if (status + 1 >= limits.size())
        return 0;
    const auto from = static_cast<float>(limits[status]);
    const float way = static_cast<float>(limits[status + 1]) - from;
    // Equal limits would divide by zero. For 250 points between 100 and 500 this is 0.375.
    return way > 0 ? std::clamp((static_cast<float>(points) - from) / way, 0.0f, 1.0f) : 0;
}

// Rounded, since 1.15 as a float lies just below and would be cut to 14.
int bonusPercent(float multiplier) { return static_cast<int>(std::lround((multiplier - 1) * 100)); }

std::vector<std::int64_t> packCoins(const std::vector<std::int64_t>& base, float packsMultiplier,
                                    float statusMultiplier)
{
    std::vector<std::int64_t> coins;
    for (const std::int64_t amount : base) {
        const float forStatus = statusMultiplier * static_cast<float>(amount);
        // Only the final product is rounded: 1000 coins at 1.25 and 1.5 make 1875.
        coins.push_back(Value(std::round(packsMultiplier * forStatus)).asInt64());
    }
    return coins;
}

int packPoints(const std::vector<int>& base, int pack, float statusMultiplier)
{
    return Value(statusMultiplier * static_cast<float>(entryOr(base, pack, 0))).asInt();
}

int hourlyBonusCoins(float multiplier, int base, float statusMultiplier)
{
    return Value(multiplier * static_cast<float>(base) * statusMultiplier).asInt();
}
