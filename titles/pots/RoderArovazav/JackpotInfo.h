#pragma once

#include "slot/engine/Capped.h"

#include <algorithm>
#include <cmath>

// The meter of one pot. Each step may release the pot, and the one before the trigger is sure to.
struct JackpotInfo {
    std::int64_t base = 0; // in total bets
    int trigger = 0;
    // Since the pot was last released.
    int progress = 0;
    std::int64_t bets = 0; // the sum of the steps' bets per line

    void step(int betPerLine)
    {
        ++progress;
        bets = cappedSum(bets, std::int64_t{betPerLine});
    }

    double jackpotProb(double power) const
    {
        return 1 / std::pow(std::max(trigger - progress, 1), power);
    }

    // It never looks full.
    double jackpotProgress() const
    {
        return std::min(static_cast<double>(progress) / std::max(trigger, 1), 0.95);
    }

    // Of a full meter, if the steps that are missing are taken at this bet: who fills it with small
    // bets doesn't get the pot of a large one.
    std::int64_t avgBetPerLine(int betPerLine) const
    {
        const std::int64_t steps = std::max(trigger - 1, progress);
        return trigger <= 1 ? 0 : cappedSum(bets, (steps - progress) * betPerLine) / steps;
    }
};
