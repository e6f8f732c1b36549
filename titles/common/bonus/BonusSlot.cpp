/*
 * Plays a slot and pays its matched prizes by hand, and picks symbols from a strip.
 */
#include "titles/common/bonus/BonusSlot.h"

#include "base/Random.h"
#include "slot/engine/Slot.h"

#include <algorithm>

std::int64_t playUnpaid(Slot& slot)
{
    // Raises 0 to 1, but leaves 3 at 3.
    slot.outcome().freeSpins = std::max(slot.outcome().freeSpins, 1);
    slot.setAutoMatchPrize(false);
    slot.play();
    slot.pay(slot.matchPrizes());
    return slot.wonCredits();
}

std::uint8_t anySymbolOf(const Reel& strip) { return strip.symbolAt(randi(0, strip.length() - 1)); }
