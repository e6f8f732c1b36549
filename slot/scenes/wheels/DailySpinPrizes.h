#pragma once

#include "slot/engine/Capped.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// What the daily wheel offers one player today, in coins.
struct DailySpinPrizes {
    static constexpr int sliceCount = 12;

    // The tuning values, and what the player brings along.
    struct Terms {
        std::string prizes; // "250,500,...": the last one is the top prize
        int credits = 0;
        int extraPerDay = 0;
        int maxDays = 0;
        float loyaltyMultiplier = 1;
        int dayCount = 1; // in a row, today included
    };
    // With the slices in a new order each time. None when the terms have too few prizes for the
    // wheel, or no day.
    static std::optional<DailySpinPrizes> deal(const Terms& terms);

    int today() const; // among the days that count
    int tomorrow() const;
    std::int64_t totalAt(int slice) const
    {
        return cappedSum(slices[slice], cappedSum(baseCredits, returnBonus));
    }

    std::vector<std::int64_t> slices; // of a longer list only the first are on the wheel
    int topSlice = 0;
    std::int64_t topPrizeBase = 0; // what that slice reads; it pays this for every day in the row
    std::int64_t baseCredits = 0;
    std::int64_t returnBonus = 0;
    int dayCount = 1;
    int maxDays = 1;
};
