#pragma once

#include "base/Value.h"

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

// Gifts for loyal customers as numbers alone: whoever has spent enough money reaches the next step,
// and each step has its coins. A step is known by a number that only grows; -1 is none.
using LoyaltyGift = std::pair<int, std::int64_t>;

// From some money on, gifts follow one another in these steps, over and over.
struct LoyaltyGiftRule {
    struct Step {
        int spent; // more than at the step before
        std::int64_t coins; // on top of all earlier ones
    };
    int threshold;
    std::vector<Step> steps;
};

// "0:[10,20|1000,2500];100:[50|5000]": thresholds with their amounts and coins. A rule that makes
// no sense is left out.
std::vector<LoyaltyGiftRule> readLoyaltyGiftRules(const std::string& text);

LoyaltyGift reachedGift(const std::vector<LoyaltyGiftRule>& rules, float spent);
// By plain lists instead: the money for each step, and its coins.
LoyaltyGift reachedGift(const std::vector<float>& limits, const std::vector<std::int64_t>& coins,
                        float spent);
