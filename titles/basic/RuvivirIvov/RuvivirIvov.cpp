// Sevens and bars with five wilds that multiply by 2 to 10; each is heard when its line shows.

#include "titles/common/Title.h"

namespace {

// The five pictures are spaced evenly around the middle: 64 apart from -128 to 128 in the first
// measure, 28 apart from -56 to 56 in the second. The pay table repeats them in one row over its
// text, which is why its usual multiplier rows are switched off. It also shows no symbols for
// mixed prizes of four or more. The line sound takes ids 1 to 5, the five wilds at the head of the
// title's symbols.
TIP(ZDBAFeature,
    {.name = "BA.Feature", .width = {450, 200}, .y = {55, 20}, .title = "otitlebonus",
     .content = {Image{.name = "oimagex10", .at = {{-128, 92}, {-56, 45}}},
                 Image{.name = "oimagex5", .at = {{-64, 92}, {-28, 45}}},
                 Image{.name = "oimagex4", .at = {{0, 92}, {0, 45}}},
                 Image{.name = "oimagex3", .at = {{64, 92}, {28, 45}}},
                 Image{.name = "oimagex2", .at = {{128, 92}, {56, 45}}},
                 Text{.key = "HOTTIP_BA_FEATURE", .size = {44, 19.8}, .at = {{0, 52}, {0, 27}}}}})

PAY_TABLE(ZDRuvivirIvovPayTableDialog,
          {.anyOf = {{.when = {.atLeast = 4}, .show = Show::nothing}},
           .multipliers = noMultiplierRows,
           .rows = {{.pictures = {{"oimagex10"}, {"oimagex5"}, {"oimagex4"}, {"oimagex3"},
                                  {"oimagex2"}},
                     .text = "PAYTABLE_BA_FEATURE", .layout = Arranged::overText, .height = 110}}})

CELEBRATION(ZDBACelebrationNode,
            {.sound = "ba_awesome_sign.caf", .titleDown = {80, 37}, .labelUp = {60, 27},
             .youveWonAbove = {130, 60}, .coinsBelow = {100, 42}, .font = "ba_s_bpfont.fnt"})

PLAIN_TITLE(ZDRuvivirIvovReelsNode,
            {.symbols = {"wildx10", "wildx5", "wildx4", "wildx3", "wildx2",
                         "7blue", "7red", "bar3", "bar2", "bar1"},
             .tunes = {2, 3},
             .tips = {tipOf<ZDBAFeature>},
             .payTable = payTableOf<ZDRuvivirIvovPayTableDialog>,
             .bigWin = celebratedBy<ZDBACelebrationNode>,
             .lineSounds = {{.symbols = {.ids = {1, 2, 3, 4, 5}},
                             .sound = "ba_multiplier_symbol.caf"}}})

}
