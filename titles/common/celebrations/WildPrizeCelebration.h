#pragma once

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizePattern.h"
#include "titles/common/celebrations/DeclaredCelebration.h"
#include "titles/common/prizes/Lines.h"

// For `TitleData::bigWin`: the title's own celebration is kept for big wins with the prize "WILD".
template<class Celebration>
bool wildPrizeCelebratedBy(ZDReelsNode& title)
{
    const auto isWild = [](const MatchedPrize& prize) { return prize.pattern->name() == "WILD"; };
    return !matchedPrizes(title, isWild).empty() && openCelebration<Celebration>(title);
}
