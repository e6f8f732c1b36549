/*
 * Goes through every pattern of every prize set in the slot's pay table and keeps the largest
 * multiplier for each symbol.
 */
#include "titles/common/prizes/SymbolMultipliers.h"

#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"

#include <algorithm>

std::map<std::uint8_t, int> multiplyingSymbols(const Slot& slot)
{
    // A new symbol starts at 0, so 2, 5 and 3 in turn leave 5.
    std::map<std::uint8_t, int> most;
    for (const PrizeSet& set : slot.payTable()->prizeSets())
        for (const auto& pattern : set.patterns)
            for (const auto& [symbol, multiplier] : pattern->multipliers())
                if (multiplier >= 2)
                    most[symbol] = std::max(most[symbol], multiplier);
    return most;
}
