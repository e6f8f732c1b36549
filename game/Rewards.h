#pragma once

#include <cstdint>
#include <vector>

// Zumora Rewards, the loyalty programme, as numbers alone: points place the player in a status,
// and the status multiplies coins.

// By the points at which each status starts; below the second limit everybody has status 0.
int rewardsStatus(int points, const std::vector<int>& limits);

// The coins of each pack of the store, for a player with this multiplier.
std::vector<std::int64_t> packCoins(const std::vector<std::int64_t>& base, float packsMultiplier,
                                    float statusMultiplier);

int hourlyBonusCoins(float multiplier, int base, float statusMultiplier);
