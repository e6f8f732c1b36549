// Stacked symbols, and four wilds that multiply.

#include "titles/common/Title.h"

namespace {

// Everything here is declared rather than programmed: two tips, a pay table and a celebration are
// defined first, and the title at the end takes them up by type. The tips come in the order given
// there, stacked symbols before multipliers. The pay table changes just the text of the multiplier
// rows. The multiplying wilds hold the first four places of the symbol list, so their ids are 1 to
// 4.
TIP(ZDPPFeature0,
    {.name = "PP.Feature0", .width = {446, 210}, .y = {55, 20},
     .title = "otitlestacked", .titleAt = {{0, -4}, {0, -5}},
     .content = {Text{.key = "HOTTIP_PP_STACKED", .at = {{0, 94}, {0, 47}}, .lineStep = {34, 17}}}})

TIP(ZDPPFeature1,
    {.name = "PP.Feature1", .width = {430, 200}, .y = {55, 20},
     .title = "otitlemultipliers", .titleAt = {{0, 0}, {0, -2}},
     .content = {Image{.name = "oimgmultipliers", .at = {{0, 76}, {0, 38}}}}})

PAY_TABLE(ZDDivivozIvizadozPayTableDialog,
          {.multipliers = {.row = {.text = "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES"}}})

CELEBRATION(ZDPPCelebrationNode,
            {.sound = "pp_total_bonus_win.caf", .titleDown = {130, 56}, .labelUp = {0, 3},
             .youveWonAbove = {65, 32}, .coinsBelow = {150, 70}})

PLAIN_TITLE(ZDDivivozIvizadozReelsNode,
            {.symbols = {"wildx5", "wildx4", "wildx3", "wildx2", "pic1", "pic2", "pic3", "pic4",
                         "7blue", "7green"},
             .tunes = {1, 2},
             .tips = {tipOf<ZDPPFeature0>, tipOf<ZDPPFeature1>},
             .payTable = payTableOf<ZDDivivozIvizadozPayTableDialog>,
             .bigWin = celebratedBy<ZDPPCelebrationNode>})

}
