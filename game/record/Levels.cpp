/*
 * Turns experience into levels, bets into experience and a new level into coins. Nothing here
 * keeps any state. `levelOf` and `levelUpCoins` are given the limits as a function, so they work
 * with `levelUpLimit` or with any other rising limits. The rules that `readXPRules` makes of a
 * text go to `xpFactor`, which yields a factor of the kind `xpForBet` multiplies by.
 */
#include "game/record/Levels.h"

#include "base/Strings.h"
#include "base/Value.h"

#include <algorithm>
#include <iterator>
#include <limits>

std::int64_t levelUpLimit(int level)
{
    static constexpr std::int64_t first[] = {0,      5000,   16000,  35000,  65000,  108000, 160000,
                                             228000, 303000, 396750, 505000, 621750, 753000};
    constexpr int last = std::size(first) - 1;
    if (level <= last)
        return first[std::max(level, 0)];
    // The sum below comes to about 9.0e18 at this level, just short of the 64-bit maximum of about
    // 9.22e18.
    constexpr int beyondAllNumbers = 40'000'000;
    if (level >= beyondAllNumbers)
        return std::numeric_limits<std::int64_t>::max();
    // From here on a level takes one step more than the one two before it. The halves of the
    // numbers up to n, rounded down, add up to a quarter of n * n.
    constexpr std::int64_t step = 22500;
    const auto halves = [](std::int64_t n) { return n * n / 4; };
    // Level 13 adds 42 - 36 + 1 = 7 steps, so it ends at 753000 + 157500 = 910500. Level 14 takes
    // 8 steps more.
    return first[last] + step * (halves(level) - halves(last) + level - last);
}

// Doubles `above` until its limit exceeds the experience, then halves the gap. With the limits of
// `levelUpLimit`, 20000 passes levels 1 and 2, stops at 4, tries 3 and returns 3. The limits must
// not fall as levels rise.
int levelOf(std::int64_t xp, const std::function<std::int64_t(int level)>& limit)
{
    if (xp < limit(0))
        return 0;
    int reached = 0;
    int above = 1;
    // The second condition keeps the doubling from overflowing.
    while (xp >= limit(above) && above < std::numeric_limits<int>::max() / 2) {
        reached = above;
        above *= 2;
    }
    while (above - reached > 1) {
        const int middle = reached + (above - reached) / 2;
        (xp >= limit(middle) ? reached : above) = middle;
    }
    return above;
}

XPRules readXPRules(const std::string& text)
{
    XPRules rules;
    for (const std::string& piece : tokenize(text, ",")) {
        const auto pair = tokenize(piece, ":");
        if (pair.size() == 2)
            rules[utils::atoll(pair[0])] = std::max(0.0f, Value(utils::atof(pair[1])).asFloat());
    }
    return rules;
}

float xpFactor(const XPRules& rules, std::int64_t xp)
{
    if (rules.empty())
        return 1;
    // Finds the first threshold that isn't below the experience. With "100000:2,1000000:1.5",
    // 100000 still gets 2 and 100001 gets 1.5.
    const auto rule = rules.lower_bound(xp);
    return rule == rules.end() ? rules.rbegin()->second : rule->second;
}

std::int64_t xpForBet(int bet, float multiplier, float factor)
{
    return Value(multiplier * static_cast<float>(bet) * factor).asInt64();
}

std::int64_t levelUpCoins(int level, const std::string& fixedPrizes, float partOfExperience,
                          const std::function<std::int64_t(int level)>& limit)
{
    if (!fixedPrizes.empty()) {
        const auto prizes = tokenize(fixedPrizes, ",");
        if (level >= 1 && level <= static_cast<int>(prizes.size()))
            return utils::atoll(prizes[level - 1]);
    }
    // For level 3 the span is 16000 - 5000 = 11000, so a part of 0.5 gives 5500 coins.
    const std::int64_t span = limit(level - 1) - limit(level - 2);
    return Value(partOfExperience * static_cast<float>(span)).asInt64();
}
