#pragma once

#include <cstdint>
#include <vector>

// Zumora Rewards, the loyalty programme, as numbers alone: points place the player in a status,
// and the status multiplies coins.

// By the points at which each status starts; below the second limit everybody has status 0.
int rewardsStatus(int points, const std::vector<int>& limits);

// How far the points have come from their status towards the next one, from 0 to 1.
float progressToNextStatus(int points, const std::vector<int>& limits);

// What a multiplier gives on top, as the player reads it: 25 for 1.25.
int bonusPercent(float multiplier);

// The coins of each pack of the store, for a player with this multiplier.
std::vector<std::int64_t> packCoins(const std::vector<std::int64_t>& base, float packsMultiplier,
                                    float statusMultiplier);

// The points that a pack earns; 0 where the list has none.
int packPoints(const std::vector<int>& base, int pack, float statusMultiplier);

int hourlyBonusCoins(float multiplier, int base, float statusMultiplier);
