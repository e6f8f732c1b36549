// Five pictures and a wild on the lines, and scatters that pay anywhere.

#include "titles/common/Title.h"

namespace {

// Two columns of six rows fill a page of twelve, so the two numbers belong together: with more
// rows in a column, the page needs twice as many to keep both columns.
PAY_TABLE(ZDVerIdovUrEziziPayTableDialog, {.rowsPerColumn = 6, .rowsPerPage = 12})

CELEBRATION(ZDTCCelebrationNode,
            {.sound = "tc_total_bonus_win.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {110, 46}, .youveWonAbove = {100, 42}, .coinsBelow = {170, 77}})

PLAIN_TITLE(ZDVerIdovUrEziziReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "scatter"},
             .tunes = {2},
             .payTable = payTableOf<ZDVerIdovUrEziziPayTableDialog>,
             .bigWin = celebratedBy<ZDTCCelebrationNode>,
             .extraLines = {isScatterPrize}})

}
