// Sevens and bars with wilds that come in stacks.

#include "titles/common/Title.h"

namespace {

// Joins a tip, an unmodified declared pay table and a celebration to a title of six symbols. Each
// is declared as a type of its own, and the title at the end names it. The tip stacks its heading
// picture and its text in one column.
TIP(ZDGD2Feature,
    {.name = "GD2.Feature", .width = {450, 200}, .height = {204, 96},
     .content = {Column{.items = {Image{.name = "otitlefeat"}, Text{.key = "HOTTIP_GD2_FEATURE"}},
                        .y = {110, 50}, .gap = {-2, 2}}}})

PAY_TABLE(ZDDudureRivaze2PayTableDialog, {})

CELEBRATION(ZDGD2CelebrationNode,
            {.sound = "zd_big_win.caf", .delay = Delay::afterPrizes(3),
             .titleDown = {44, 18}, .labelUp = {50, 15},
             .youveWonAbove = {120, 49}, .coinsBelow = {110, 55}})

PLAIN_TITLE(ZDDudureRivaze2ReelsNode,
            {.symbols = {"wild", "7green", "7red", "7yellow", "bar2", "bar"},
             .tunes = {3, 6, 2},
             .tips = {tipOf<ZDGD2Feature>},
             .payTable = payTableOf<ZDDudureRivaze2PayTableDialog>,
             .bigWin = celebratedBy<ZDGD2CelebrationNode>})

}
