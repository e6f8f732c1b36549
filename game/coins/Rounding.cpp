/*
 * Rounds amounts to steps from small tables, for fixed prices, for amounts that grow with a level
 * and for draws by chance.
 */
#include "game/coins/Rounding.h"

#include "base/Value.h"

#include <cmath>

namespace {

struct Step {
    std::int64_t upTo;
    std::int64_t step;
};

// The first row whose limit isn't passed decides, so the rows must stand in ascending order;
// `beyond` is for amounts above the last one.
template<std::size_t Count>
std::int64_t stepFor(const Step (&steps)[Count], std::int64_t beyond, double coins)
{
    for (const Step& row : steps)
        if (coins <= static_cast<double>(row.upTo))
            return row.step;
    return beyond;
}

}

std::int64_t roundedCoins(std::int64_t coins)
{
    static constexpr Step steps[]
        = {{10, 1}, {30, 5}, {50, 10}, {100, 25}, {300, 50}, {1000, 100}, {2000, 250}, {3000, 500}};
    if (coins < 1)
        return coins;
    const std::int64_t step = stepFor(steps, 1000, static_cast<double>(coins));
    // Whole division drops the rest: 120 has the step 50, and 120 / 50 * 50 is 100.
    return coins / step * step;
}

std::int64_t coinsForLevel(std::int64_t coins, float slope, int level)
{
    // 50 coins with slope 0.5 at level 3 have the factor 2.5, so 125, rounded to 100.
    const float factor = std::fma(static_cast<float>(level), slope, 1.0f);
    return roundedCoins(Value(static_cast<float>(coins) * factor).asInt64());
}

std::int64_t coinsRoundedByChance(double coins, float draw)
{
    static constexpr Step steps[]
        = {{10, 1}, {50, 5}, {100, 10}, {200, 25}, {500, 50}, {1000, 100}};
    const std::int64_t whole = Value(coins).asInt64();
    if (!(coins > 0))
        return whole;
    const std::int64_t step = stepFor(steps, 500, coins);
    const double rest = std::fmod(coins, static_cast<double>(step));
    const std::int64_t below = whole / step * step;
    // For 12 the step is 5 and the rest 2: a draw from 0.4 up gives 10, a smaller one 15, and 0.6
    // * 10 + 0.4 * 15 is 12 again.
    return rest <= static_cast<double>(draw) * static_cast<double>(step) ? below : below + step;
}
