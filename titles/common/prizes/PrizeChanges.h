#pragma once

#include <functional>

class MatchedPrizeTable;
struct MatchedPrize;

// For `adjustPrizes`.

using PrizeChoice = std::function<bool(const MatchedPrize&)>;

// They are neither paid nor shown.
void dropPrizes(MatchedPrizeTable& prizes, const PrizeChoice& which);
// Puts a factor in the place of the prizes' own multipliers; without a choice, of all.
void replaceMultipliers(MatchedPrizeTable& prizes, int factor, const PrizeChoice& which = {});
