#pragma once

#include "slot/machine/ZDReelsNode.h"

// A machine that counts certain symbols on its middle row over a series of spins, and pays for
// their number by steps: "symbols" and "prizes" ("3:5" is 5 total bets from 3 on) of "cumulative".
class ZDReelsNodeWithCumulative: public ZDReelsNode {
public:
    struct Step {
        int threshold;
        std::int64_t multiplier;
    };

    void readDefinition(const Definition& definition) override;

    // On the middle row now.
    int cumulativeSymbolsMatchedCount() const;
    // 0 below the first step.
    std::int64_t creditsForAccumulatedSymbols(int count) const;

    SymbolSet cumulativeSymbols;
    std::vector<Step> cumulativePrizes;

private:
    void loadCumulativePrizes(const Definition& cumulative);
};
