// The play-through's rows of titles/nudge, in the order of their codes.

#include "slot/machine/ZDReelsNode.h"
#include "tests/titles/playthrough/Row.h"

namespace {

// All reels have stopped, and the symbols of one move again.
Sign nudged()
{
    return during([](ZDReelsNode& reels) {
        for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
            if (reels.awaitsResult() && !reels.spinning()
                && reels.symbolSpriteAt(reel, 2)->getRunningActionCount() > 0)
                return true;
        return false;
    });
}

}

ROW("br", happening("nudge", nudged()));
ROW("cl", happening("nudge", nudged()));
ROW("dr", happening("nudge", nudged()),
    happening("respins", freePlays(2) && heard("dr_respin.caf")));
ROW("ggt", happening("nudge", nudged() && heard("ggt_reel_nudge.caf")));
ROW("lc", happening("nudge", nudged()));
ROW("mt", happening("nudge", nudged()));
ROW("nw", happening("nudge", nudged() && heard("nw_nudge.caf")));
ROW("wl", happening("nudge", nudged()));
ROW("wow", happening("nudge", nudged() && heard("wow_nudge_symbols.caf")));
