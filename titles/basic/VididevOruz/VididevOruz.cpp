// All ways pay, and five wilds multiply by up to 10.

#include "titles/common/Title.h"

namespace {

// The four pictures stand in mirrored pairs about the middle. The two left ones are anchored at
// their right edges and the two right ones at their left edges, so the inner pair, both at 0, meet
// there without overlapping whatever their widths. The outer pair keep the same distance to either
// side. The fifth wild carries no figure and is left out. A change to one place or anchor needs
// its mirror image changed as well.
TIP(ZDFWFeature,
    {.name = "FW.Feature", .width = {490, 222},
     .title = "otitlefeature", .titleAt = {{0, -8}, {0, -4}},
     .content = {Image{.name = "wildx2", .at = {{-110, 76}, {-48, 40}},
                       .scale = 0.5, .anchor = {1, 0.5f}},
                 Image{.name = "wildx3", .at = {{0, 76}, {0, 40}},
                       .scale = 0.5, .anchor = {1, 0.5f}},
                 Image{.name = "wildx5", .at = {{0, 76}, {0, 40}},
                       .scale = 0.5, .anchor = {0, 0.5f}},
                 Image{.name = "wildx10", .at = {{110, 76}, {48, 40}},
                       .scale = 0.5, .anchor = {0, 0.5f}}}})

PAY_TABLE(ZDVididevOruzPayTableDialog,
          {.multipliers = noMultiplierRows,
           .rows = {{.symbols = {1, 2, 3, 4, 5}, .text = "PAYTABLE_FW_WILD_MULTIPLIER",
                     .layout = Arranged::overText, .height = 100},
                    {.text = "PAYTABLE_ALL_WAYS_3x3", .height = 60}}})

CELEBRATION(ZDFWCelebrationNode,
            {.sound = "fw_total_bonus_win.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {150, 66}, .labelUp = {-20, -10},
             .youveWonAbove = {50, 18}, .coinsBelow = {170, 77}})

PLAIN_TITLE(ZDVididevOruzReelsNode,
            {.symbols = {"wildx10", "wildx5", "wildx3", "wildx2", "wild",
                         "7blue", "7green", "7red", "pic1", "pic2", "bar"},
             .tunes = {1, 2},
             .tips = {tipOf<ZDFWFeature>},
             .payTable = payTableOf<ZDVididevOruzPayTableDialog>,
             .bigWin = celebratedBy<ZDFWCelebrationNode>})

}
