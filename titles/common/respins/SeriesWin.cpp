/*
 * Sums the wins of a series: a paid play winning 50 and a free one winning 20 show 70.
 */
#include "titles/common/respins/SeriesWin.h"

#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"

void SeriesWin::willPlay()
{
    if (!reels.isFreePlay())
        accumulatedWonCredits = 0;
}

void SeriesWin::playSettled()
{
    accumulatedWonCredits = cappedSum(accumulatedWonCredits, reels.getSlot()->wonCredits());
}
