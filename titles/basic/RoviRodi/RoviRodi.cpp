// Twins with a plain wild and four that multiply. A sound announces every line with a wild.

#include "titles/common/Title.h"

namespace {

// Serves both titles here, as each lists its wilds first and in the same order: x10, x5, x3, x2
// and the plain one. A symbol put in front of them in either title would make the wrong ones
// sound.
const WhichSymbols wilds{.ids = {1, 2, 3, 4, 5}};

// Used by the pay tables of both titles. All multipliers go together into one row with the
// pictures over the text, instead of a row for each. The limit of 2 keeps out the plain wild,
// which multiplies nothing, and leaves x2, x3, x5 and x10.
const paytable::MultiplierRows oneMultiplierRow{
    .rows = paytable::Multipliers::together, .atLeast = 2,
    .row = {.text = "PAYTABLE_MANY_MULTIPLIERS_2LINES", .textScale = 0.9,
            .layout = paytable::Arranged::overText, .height = 150}};

// Stands between the icons of the tip's row as an item of its own, in the same text size as the
// sentence of that tip.
const tip::Text comma{.key = ",  ", .size = {54, 24.3}};

// The two titles differ in how they shorten a mixed prize to its last symbol: the first does so
// when the list starts with a wild, the second when it has exactly five symbols. With the wilds at
// the low ids, the last symbol of such a list can be the one that the wilds stand in for.
TIP(ZDMKFeature,
    {.name = "MK.Feature", .width = {490, 222},
     .title = "otitle", .titleAt = {{0, 8}, {0, 0}},
     .content = {Row{.items = {Image{.name = "oiconx2"}, comma, Image{.name = "oiconx3"}, comma,
                               Image{.name = "oiconx5"}, comma, Image{.name = "oiconx10"}},
                     .y = {36, 18}, .standsOnY = true},
                 Text{.key = "HOTTIP_ME_WILDS", .size = {54, 24.3}, .at = {{0, 95}, {0, 47}}}}})

PAY_TABLE(ZDRoviRodiPayTableDialog,
          {.anyOf = {{.when = {.firstIsWild = true}, .show = Show::lastSymbol,
                      .withoutDashes = true}},
           .multipliers = oneMultiplierRow})

CELEBRATION(ZDMKCelebrationNode,
            {.sound = "mk_total_bonus_win.caf", .delay = Delay::afterPrizes().plus(0.5f),
             .titleDown = {125, 56}, .labelUp = {-10, 0},
             .youveWonAbove = {80, 36}, .coinsBelow = {170, 77}, .coins = "mk_s_mkcoins.png"})

PLAIN_TITLE(ZDRoviRodiReelsNode,
            {.symbols = {"wildx10", "wildx5", "wildx3", "wildx2", "wild",
                         "pic1", "pic2", "pic3", "pic4", "pic5"},
             .tunes = {5},
             .tips = {tipOf<ZDMKFeature>},
             .payTable = payTableOf<ZDRoviRodiPayTableDialog>,
             .bigWin = celebratedBy<ZDMKCelebrationNode>,
             .lineSounds = {{.symbols = wilds, .sound = "mk_wild_symbol.caf",
                             .played = LineSound::beforeLine}}})

TIP(ZDSHFeature,
    {.name = "SH.Feature", .width = {420, 200},
     .title = "otitle", .titleAt = {{0, -40}, {0, -20}},
     .content = {Image{.name = "oiconwild", .at = {{0, 180}, {0, 90}}},
                 Text{.key = "HOTTIP_SH_WILDS", .size = {40, 22.5}, .at = {{0, 65}, {0, 34}},
                      .lineStep = {20, 10}}}})

PAY_TABLE(ZDDudezadaRevidPayTableDialog,
          {.anyOf = {{.when = {.exactly = 5}, .show = Show::lastSymbol}},
           .multipliers = oneMultiplierRow})

CELEBRATION(ZDSHCelebrationNode,
            {.sound = "sh_total_bonus_win.caf", .titleDown = {120, 56}, .labelUp = {50, 16},
             .youveWonAbove = {115, 47}, .coinsBelow = {120, 50}, .coins = "sh_s_shcoins.png"})

PLAIN_TITLE(ZDDudezadaRevidReelsNode,
            {.symbols = {"wildx10", "wildx5", "wildx3", "wildx2", "wild",
                         "7green", "7magenta", "bar3", "bar2", "bar1"},
             .tunes = {2},
             .tips = {tipOf<ZDSHFeature>},
             .payTable = payTableOf<ZDDudezadaRevidPayTableDialog>,
             .bigWin = celebratedBy<ZDSHCelebrationNode>,
             .lineSounds = {{.symbols = wilds, .sound = "sh_wild_symbol.caf",
                             .played = LineSound::beforeLine}}})

}
