#pragma once

#include "platform/android/Backend.h"

#include <cstdint>
#include <vector>

// The jackpot that all players share, as the backend tells it. Its pot grows with the time.
struct JackpotInfo {
    std::int64_t incrementRate = 0; // coins a second
    std::int64_t startValue = 0;
    std::int64_t maxValue = 0;
    std::vector<float> levels; // the pot's part for each level, the highest first
    float betCorrelation = 0; // how much a bet raises the chance
    float betContribution = 0;
    float minBetWinPercentage = 0;
    std::int64_t winOdds = 0; // the chance is divided by it
    double startTime = 0; // of this round, seconds since 1970

    // The last win.
    std::int64_t winAmount = 0;
    int winLevel = 0;
    int game = 0;
};
