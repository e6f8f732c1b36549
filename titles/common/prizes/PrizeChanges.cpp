#include "titles/common/prizes/PrizeChanges.h"

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"

void dropPrizes(MatchedPrizeTable& prizes, const std::function<bool(const MatchedPrize&)>& test)
{
    std::vector<MatchedPrize> kept;
    for (const MatchedPrize* prize : prizes.prizes())
        if (!test(*prize))
            kept.push_back(*prize);
    prizes.clear();
    for (const MatchedPrize& prize : kept)
        prizes.addPrize(prize);
}

std::int64_t prizeForOne(const ZDReelsNode& title, std::uint8_t symbol)
{
    const Slot& slot = *title.getSlot();
    for (const PrizeSet& set : slot.payTable()->prizeSets())
        for (const auto& pattern : set.patterns)
            if (pattern->kind() == PrizePattern::Scatter && pattern->symbolSet()[symbol]
                && pattern->actions().contains(1))
                return pattern->actions().at(1)->value(slot);
    return 0;
}
