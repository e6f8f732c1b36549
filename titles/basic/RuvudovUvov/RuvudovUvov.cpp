// Twins in which every symbol also comes in a form that triples the line.

#include "titles/common/Title.h"

namespace {

// Serves both titles, the second through the alias below. A list of at most two, such as 7blue and
// 7blue_x3, is shown by its first symbol. From longer lists the tripled forms are dropped by name;
// "x3" is found in "7blue_x3" of the first title as well as in "pic1x3" of the second. One text
// row explains the tripling in place of multiplier rows.
PAY_TABLE(ZDRuvudovUvovPayTableDialog,
          {.anyOf = {{.when = {.atMost = 2}, .show = Show::firstSymbol},
                     {.without = {.containing = {"x3"}}}},
           .anyOfLayout = {.spread = {1.6f, 1.1f}},
           .multipliers = noMultiplierRows,
           .rows = {{.text = "PAYTABLE_VO_FEATURE"}}})
using ZDZuzeridOzuZudoPayTableDialog = ZDRuvudovUvovPayTableDialog;

// Belongs to the first title. There each plain symbol is followed by its tripled form, so the even
// ids 2 to 14 are the tripled ones, and these are what its line sound listens for. The second
// title pairs its symbols in the same way but declares no line sound.
TIP(ZDQZFeature,
    {.name = "QZ.Feature", .width = {460, 200}, .y = {55, 20},
     .title = "otitle", .titleAt = {{0, -62}, {0, -37}},
     .content = {Text{.key = "HOTTIP_QZ_FEATURE", .size = {54, 24.3}, .at = {{0, 140}, {0, 67}}}}})

CELEBRATION(ZDQZCelebrationNode,
            {.sound = "qr_awesomesign.caf", .titleDown = {105, 44}, .labelUp = {10, 10},
             .youveWonAbove = {92, 40}, .coinsBelow = {150, 65}})

PLAIN_TITLE(ZDRuvudovUvovReelsNode,
            {.symbols = {"wild", "wild_x3", "7blue", "7blue_x3", "7green", "7green_x3",
                         "7red", "7red_x3", "pic3", "pic3_x3", "pic4", "pic4_x3",
                         "pic5", "pic5_x3"},
             .tunes = {1, 5},
             .tips = {tipOf<ZDQZFeature>},
             .payTable = payTableOf<ZDRuvudovUvovPayTableDialog>,
             .bigWin = celebratedBy<ZDQZCelebrationNode>,
             .lineSounds = {{.symbols = {.ids = {2, 4, 6, 8, 10, 12, 14}},
                             .sound = "qz_multiplier_symbol.caf", .played = LineSound::withLine}}})

TIP(ZDVOFeature,
    {.name = "VO.Feature", .width = {400, 200}, .y = {55, 20},
     .title = "otitlefeature", .titleAt = {{0, -60}, {0, -30}},
     .content = {Text{.key = "HOTTIP_VO_FEATURE", .at = {{0, 134}, {0, 67}}}}})

CELEBRATION(ZDVOCelebrationNode,
            {.sound = "vo_total_bonus_win.caf", .titleDown = {70, 28},
             .youveWonAbove = {80, 40}, .coinsBelow = {150, 65}})

PLAIN_TITLE(ZDZuzeridOzuZudoReelsNode,
            {.symbols = {"wild", "wildx3", "pic1", "pic1x3", "pic2", "pic2x3", "pic3", "pic3x3",
                         "pic4", "pic4x3", "pic5", "pic5x3", "pic6", "pic6x3"},
             .tunes = {1, 5},
             .tips = {tipOf<ZDVOFeature>},
             .payTable = payTableOf<ZDZuzeridOzuZudoPayTableDialog>,
             .bigWin = celebratedBy<ZDVOCelebrationNode>})

}
