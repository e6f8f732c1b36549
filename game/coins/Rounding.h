#pragma once

#include <cstdint>

// Amounts of coins that look like somebody has chosen them.

// Down to a step that grows with the amount: 27 is 25, 299 is 250, 3001 is 3000.
std::int64_t roundedCoins(std::int64_t coins);

// An amount that grows with the player's level, rounded.
std::int64_t coinsForLevel(std::int64_t coins, float slope, int level);

// Up or down to a step, by chance, so that the mean stays what it was: 12 is 10 or 15. `draw`
// gives a number from 0 to 1.
std::int64_t coinsRoundedByChance(double coins, float draw);
