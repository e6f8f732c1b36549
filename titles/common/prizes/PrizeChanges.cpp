/*
 * Takes chosen prizes out of a table of matches, or overwrites their multipliers in place.
 */
#include "titles/common/prizes/PrizeChanges.h"

#include "slot/engine/MatchedPrizeTable.h"

void dropPrizes(MatchedPrizeTable& prizes, const PrizeChoice& which)
{
    // The prizes are copied because the table is emptied before the kept ones are added again, in
    // their old order.
    std::vector<MatchedPrize> kept;
    for (const MatchedPrize* prize : prizes.prizes())
        if (!which(*prize))
            kept.push_back(*prize);
    prizes.clear();
    for (const MatchedPrize& prize : kept)
        prizes.addPrize(prize);
}

void replaceMultipliers(MatchedPrizeTable& prizes, int factor, const PrizeChoice& which)
{
    for (MatchedPrize* prize : prizes.prizes())
        if (!which || which(*prize))
            prize->multiplier = factor;
}
