// Trophies of gold, silver and bronze, which also pay mixed.

#include "titles/common/Title.h"

namespace {

// Declares a title from its symbol list, an unmodified declared pay table and a celebration that
// waits for the prizes with a delay of 3; the title at the end joins them by type.
PAY_TABLE(ZDDivuzaZorivaPayTableDialog, {})

CELEBRATION(ZDTRTCelebrationNode,
            {.sound = "zd_big_win.caf", .delay = Delay::afterPrizes(3),
             .titleDown = {60, 20}, .labelUp = {30, 16},
             .youveWonAbove = {120, 55}, .coinsBelow = {110, 50}})

PLAIN_TITLE(ZDDivuzaZorivaReelsNode,
            {.symbols = {"wild", "trophygold", "trophysilver", "trophybronze", "7green", "7blue"},
             .tunes = {5, 2, 6},
             .payTable = payTableOf<ZDDivuzaZorivaPayTableDialog>,
             .bigWin = celebratedBy<ZDTRTCelebrationNode>})

}
