/*
 * Asks each visible reel for its `lowestRow` first; one without any cancels the whole slide.
 */
#include "titles/common/reels/FeatureNudge.h"

#include "slot/machine/ZDReelsNode.h"

bool FeatureNudge::calculateNudgeAmounts()
{
    for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
        if (!lowestRow(reel))
            return false;
    return Nudge::calculateNudgeAmounts();
}
