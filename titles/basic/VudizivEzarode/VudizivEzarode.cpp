// Symbols that multiply a line by up to 25.

#include "titles/common/Title.h"

namespace {

// Declares a title wholly from design values: a tip, a pay table and a celebration come first,
// because the reels node at the end names all three by type. Symbol ids are places in its list
// counted from one, so the pictures are 1 to 5, `x1` is 6 and `x25` is 12.
TIP(ZDCFFeature,
    {.name = "CF.Feature", .width = {490, 222}, .title = "otitlefeature",
     .content = {Text{.key = "HOTTIP_CF_FEATURE", .at = {{0, 60}, {0, 33}}}}})

PAY_TABLE(ZDVudizivEzarodePayTableDialog,
          {.singles = {{.height = 75}},
           .multipliers = {.rows = Multipliers::together,
                           .row = {.text = "PAYTABLE_MANY_MULTIPLIERS", .symbolsScale = 0.8,
                                   .textScale = 0.9, .layout = Arranged::overText, .gap = 6,
                                   .height = 95}}})

CELEBRATION(ZDCFCelebrationNode,
            {.sound = "cf_total_bonus_win.caf", .titleDown = {80, 34}, .labelUp = {13, 10},
             .youveWonAbove = {100, 43}, .coinsBelow = {170, 77}})

PLAIN_TITLE(ZDVudizivEzarodeReelsNode,
            {.symbols = {"pic1", "pic2", "pic3", "pic4", "pic5",
                         "x1", "x2", "x3", "x4", "x5", "x10", "x25"},
             .tunes = {5, 6},
             .tips = {tipOf<ZDCFFeature>},
             .payTable = payTableOf<ZDVudizivEzarodePayTableDialog>,
             .bigWin = celebratedBy<ZDCFCelebrationNode>})

}
