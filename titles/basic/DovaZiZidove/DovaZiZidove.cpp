// All ways pay, with stacked wilds and four that multiply.

#include "titles/common/Title.h"

namespace {

// Two tips, a pay table and a celebration are declared here and joined by the title at the end.
// The pay table turns the usual multiplier rows off and adds two of its own: one shows symbols 1
// to 5 together under a single text, the other is text alone and explains the ways. Those ids are
// places in the title's symbol list, "wildx10" to "wild", so the five wilds have to stay at its
// head.
TIP(ZDRTFeatureStacked,
    {.name = "RT.FeatureStacked", .width = {490, 222},
     .title = "otitlestacked", .titleAt = {{0, 0}, {0, -5}},
     .content = {Text{.key = "HOTTIP_RT_STACKED", .size = {54, 24.3}, .at = {{0, 72}, {0, 40}}}}})

TIP(ZDRTFeatureMultipliers,
    {.name = "RT.FeatureMultipliers", .width = {410, 180},
     .title = "otitlemultiplier", .titleAt = {{0, -8}, {0, -4}},
     .content = {Image{.name = "oimgmultipliers", .at = {{0, 76}, {0, 40}}}}})

PAY_TABLE(ZDDovaZiZidovePayTableDialog,
          {.multipliers = noMultiplierRows,
           .rows = {{.symbols = {1, 2, 3, 4, 5}, .text = "PAYTABLE_RT_WILD_MULTIPLIER",
                     .symbolsScale = 0.9, .layout = Arranged::overText, .height = 140},
                    {.text = "PAYTABLE_ALL_WAYS_3x3", .height = 60}}})

CELEBRATION(ZDRTCelebrationNode,
            {.sound = "rt_total_bonus_win.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {110, 46}, .labelUp = {-20, -10},
             .youveWonAbove = {50, 23}, .coinsBelow = {170, 77}})

PLAIN_TITLE(ZDDovaZiZidoveReelsNode,
            {.symbols = {"wildx10", "wildx5", "wildx3", "wildx2", "wild",
                         "7blue", "7green", "7yellow", "pic1", "pic2", "pic3"},
             .tunes = {1, 2},
             .tips = {tipOf<ZDRTFeatureStacked>, tipOf<ZDRTFeatureMultipliers>},
             .payTable = payTableOf<ZDDovaZiZidovePayTableDialog>,
             .bigWin = celebratedBy<ZDRTCelebrationNode>})

}
