// Wilds and pictures that multiply by 2, 3 and 10, with a sound for every line that has one.

#include "titles/common/Title.h"
#include "titles/common/paytable/AnyWildPayTable.h"

namespace {

// Declares a title whose wilds and pictures carry multipliers, along with the tip, pay table and
// celebration that its data names. Ids count from 1 in the order of the symbols below, so 4, 8 and
// 12 are the plain pictures left out here; a symbol put in between shifts these numbers.
const WhichSymbols allButPlainPictures{.ids = {1, 2, 3, 5, 6, 7, 9, 10, 11, 13, 14, 15}};

TIP(ZDWCLFeature,
    {.name = "WCL.Feature", .width = {410, 180},
     .content = {Column{.items = {Image{.name = "oimgfeature"}, Image{.name = "otitlefeature"},
                                  Text{.key = "HOTTIP_WCL_FEATURE", .size = {40, 18}}},
                        .y = {120, 58}, .gap = {1, 3}}}})

class ZDDazudeRiziPayTableDialog: public AnyWildPayTable {
    // A prize whose first symbol is a wild is drawn with anyWild in place of its symbols, and the
    // others show their first symbol. The multipliers get no rows of their own, as the extra row
    // at the end explains them with one picture.
    PAY_TABLE_DESIGN(
        {.anyOf = {{.when = {.firstIsWild = true}, .instead = {anyWild}},
                   {.show = Show::firstSymbol}},
         .multipliers = noMultiplierRows,
         .prizeRowHeight = 70,
         .rows = {{.pictures = {{.name = "helpimgmultipliers", .scale = {0.9, 1},
                                 .anchor = {0.5f, 0.25f}}},
                   .text = "PAYTABLE_WCL_MULTIPLIER", .textScale = {0.9, 1},
                   .layout = Arranged::overText, .lineMarker = '|', .height = 110}}})

    std::string anyWildPicture() const override { return "wild"; }
};

CELEBRATION(ZDWCLCelebrationNode,
            {.sound = "wcl_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {100, 43}, .youveWonAbove = {90, 37}, .coinsBelow = {160, 73}})

PLAIN_TITLE(ZDDazudeRiziReelsNode,
            {.symbols = {"wildx2", "wildx3", "wildx10", "pic1", "pic1x2", "pic1x3", "pic1x10",
                         "pic2", "pic2x2", "pic2x3", "pic2x10",
                         "pic3", "pic3x2", "pic3x3", "pic3x10"},
             .tunes = {6, 5, 1, 3, 2},
             .tips = {tipOf<ZDWCLFeature>},
             .payTable = payTableOf<ZDDazudeRiziPayTableDialog>,
             .bigWin = celebratedBy<ZDWCLCelebrationNode>,
             .lineSounds = {{.symbols = allButPlainPictures, .sound = "wcl_multiplier.m4a",
                             .played = LineSound::withLine}}})

}
