/*
 * Works out the day's wheel from the tuning values: each amount is raised by the loyalty
 * multiplier, the last prize also by the days in a row, and then the slices are shuffled.
 */
#include "slot/scenes/wheels/DailySpinPrizes.h"

#include "base/Strings.h"
#include "base/Value.h"
#include "slot/machine/definition/Draws.h"

#include <algorithm>

std::optional<DailySpinPrizes> DailySpinPrizes::deal(const Terms& terms)
{
    const auto raised = [&](int coins, int times = 1) {
        return Value(terms.loyaltyMultiplier * static_cast<float>(coins)
                     * static_cast<float>(times))
            .asInt64();
    };
    DailySpinPrizes dealt;
    for (const std::string& prize : tokenize(terms.prizes, ","))
        dealt.slices.push_back(raised(utils::atoi(prize)));
    if (std::ssize(dealt.slices) < sliceCount || terms.maxDays < 1)
        return {};

    dealt.dayCount = std::max(terms.dayCount, 1);
    dealt.maxDays = terms.maxDays;
    dealt.baseCredits = raised(terms.credits);
    dealt.returnBonus = raised(terms.extraPerDay, dealt.dayCount);
    dealt.topPrizeBase = dealt.slices.back();
    // Must precede the shuffle, while the top prize is still last. A prize of 1000 on day 3 pays
    // 3000, and topPrizeBase keeps 1000.
    const std::int64_t topPrize = dealt.slices.back()
        = cappedProduct(dealt.slices.back(), std::int64_t{dealt.dayCount});
    drawOrder(dealt.slices);
    dealt.topSlice
        = static_cast<int>(std::ranges::find(dealt.slices, topPrize) - dealt.slices.begin());
    return dealt;
}

// With 7 days at most, day 9 counts as 7.
int DailySpinPrizes::today() const { return std::min(dayCount, maxDays); }

int DailySpinPrizes::tomorrow() const { return dayCount < maxDays ? dayCount + 1 : maxDays; }
