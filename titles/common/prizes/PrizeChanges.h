#pragma once

#include <cstdint>
#include <functional>

class MatchedPrizeTable;
class ZDReelsNode;
struct MatchedPrize;

// For `adjustPrizes`: they are neither paid nor shown.
void dropPrizes(MatchedPrizeTable& prizes, const std::function<bool(const MatchedPrize&)>& test);

// What a single one of this symbol wins as a scatter at the current bet, in coins or free spins; 0
// when it wins nothing alone. Fit for the `value` of a symbol's label.
std::int64_t prizeForOne(const ZDReelsNode& title, std::uint8_t symbol);
