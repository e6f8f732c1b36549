#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <string>

// Experience and levels, as numbers alone.

// The experience at which the level of that number ends and the next begins; 0 for level 0 and
// below.
std::int64_t levelUpLimit(int level);

// How many levels an experience has, by their limits: the first that it stays below.
int levelOf(std::int64_t xp, const std::function<std::int64_t(int level)>& limit);

// Factors on the experience for a bet, by the experience up to which they hold.
using XPRules = std::map<std::int64_t, float>;
// Reads "100000:2,1000000:1.5"; what isn't a pair is left out.
XPRules readXPRules(const std::string& text);
// The last factor holds beyond its threshold, too; 1 without rules.
float xpFactor(const XPRules& rules, std::int64_t xp);
std::int64_t xpForBet(int bet, float multiplier, float factor);

// The coins for reaching a level: its entry of a comma-separated list or, beyond the list, a part
// of the experience that the level before it took. Not rounded.
std::int64_t levelUpCoins(int level, const std::string& fixedPrizes, float partOfExperience,
                          const std::function<std::int64_t(int level)>& limit);
