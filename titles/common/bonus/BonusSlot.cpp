#include "titles/common/bonus/BonusSlot.h"

#include "base/Random.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"

#include <algorithm>
#include <ranges>

namespace {

const PrizeAction& leastActionOf(const PrizePattern& pattern)
{
    return *pattern.actions().begin()->second;
}

const PrizePattern* patternOf(const Slot& slot, std::uint8_t symbol, PrizeAction::Kind kind)
{
    for (const PrizeSet& set : slot.payTable()->prizeSets() | std::views::reverse)
        for (const auto& pattern : set.patterns)
            if (pattern->symbolSet()[symbol] && !pattern->actions().empty()
                && leastActionOf(*pattern).kind() == kind)
                return pattern.get();
    return nullptr;
}

}

std::int64_t playUnpaid(Slot& slot)
{
    slot.outcome().freeSpins = std::max(slot.outcome().freeSpins, 1);
    slot.setAutoMatchPrize(false);
    slot.play();
    slot.pay(slot.matchPrizes());
    return slot.wonCredits();
}

std::uint8_t anySymbolOf(const Reel& strip) { return strip.symbolAt(randi(0, strip.length() - 1)); }

const PrizePattern* payingPatternOf(const Slot& slot, std::uint8_t symbol)
{
    return patternOf(slot, symbol, PrizeAction::Credits);
}

std::int64_t leastPayOf(const Slot& slot, std::uint8_t symbol)
{
    const PrizePattern* const pattern = payingPatternOf(slot, symbol);
    return pattern ? leastActionOf(*pattern).value(slot) : 0;
}

int bonusArgumentOf(const Slot& slot, std::uint8_t symbol)
{
    const PrizePattern* const pattern = patternOf(slot, symbol, PrizeAction::Bonus);
    return pattern ? static_cast<const GoToBonusAction&>(leastActionOf(*pattern)).args().front()
                   : 0;
}
