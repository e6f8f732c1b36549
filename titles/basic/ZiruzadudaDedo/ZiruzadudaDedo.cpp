// Every seven and bar also comes with x2 and x3, which multiply its line and are heard when it shows.

#include "titles/common/Title.h"

namespace {

// These are the ids of the x2 and x3 forms, counted from 1 in the title's symbol list: 2 is
// "7green", 3 and 4 are its x2 and x3, and so on in steps of three up to 18 and 19. The plain
// "wild", id 1, isn't among them, so it doesn't set off the multiplier sound. The pay table picks
// its wilds by name and its text row by the plain ids 2, 5, 8 and so on, so a change to the list
// must be carried through all three.
const std::vector<std::uint8_t> WildSymbols{3, 4, 6, 7, 9, 10, 12, 13, 15, 16, 18, 19};

TIP(ZDGSBFeature,
    {.name = "GSB.Feature", .width = {450, 222},
     .title = "otitlefeature", .titleAt = {{0, -68}, {0, -36}},
     .content = {Text{.key = "HOTTIP_GSB_FEATURE", .size = {54, 24.3}, .at = {{0, 139}, {0, 68}}}}})

PAY_TABLE(ZDZiruzadudaDedoPayTableDialog,
          {.wilds = {.containing = {"WI", "x2", "x3"}},
           .multipliers = noMultiplierRows,
           .rows = {{.symbols = {2, 5, 8, 11, 14, 17}, .text = "PAYTABLE_GSB_FEATURE",
                     .symbolsScale = 0.85, .layout = Arranged::overText, .gap = {6, 3},
                     .height = 90}},
           .rowsPerColumn = 5, .rowsPerPage = 10})

CELEBRATION(ZDGSBCelebrationNode,
            {.sound = "gsb_total_bonus_win.caf", .titleDown = {32, 12}, .labelUp = {40, 18},
             .youveWonAbove = {100, 47}, .coinsBelow = {120, 57}, .baseScale = 1.25f})

PLAIN_TITLE(ZDZiruzadudaDedoReelsNode,
            {.symbols = {"wild",
                         "7green", "7greenx2", "7greenx3", "7red", "7redx2", "7redx3",
                         "7yellow", "7yellowx2", "7yellowx3", "bar3", "bar3x2", "bar3x3",
                         "bar2", "bar2x2", "bar2x3", "bar", "barx2", "barx3"},
             .tunes = {1, 2},
             .tips = {tipOf<ZDGSBFeature>},
             .payTable = payTableOf<ZDZiruzadudaDedoPayTableDialog>,
             .bigWin = celebratedBy<ZDGSBCelebrationNode>,
             .lineSounds = {{.symbols = {.ids = WildSymbols}, .sound = "gsb_multiplier.caf"}}})

}
