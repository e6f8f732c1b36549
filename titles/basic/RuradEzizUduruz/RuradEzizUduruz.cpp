// All ways pay; four wilds, which multiply by up to 4, are heard when their way shows.

#include "titles/common/Title.h"

namespace {

// The ids of wildx4, wildx3, wildx2 and the plain wild, the first four of the title's symbols. The
// pay table's row and the line sound both use this list, so the wilds explained are the same as
// the wilds heard.
const std::vector<std::uint8_t> WildSymbols{1, 2, 3, 4};

// The tip consists of pictures alone. In the pay table the usual multiplier rows are switched off,
// because one row with all four wilds over its text tells the same; a second row explains that all
// ways pay.
TIP(ZDFDFFeature,
    {.name = "FDF.Feature", .width = {420, 200}, .title = "otitlefeature",
     .content = {Image{.name = "ofeatimg", .at = {{0, 78}, {0, 40}}}}})

PAY_TABLE(ZDRuradEzizUduruzPayTableDialog,
          {.multipliers = noMultiplierRows,
           .rows = {{.symbols = WildSymbols, .text = "PAYTABLE_FDF_WILD_MULTIPLIER",
                     .layout = Arranged::overText, .height = 120},
                    {.text = "PAYTABLE_ALL_WAYS_3x3", .height = 60}}})

CELEBRATION(ZDFDFCelebrationNode,
            {.sound = "fdf_total_bonus_win.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {110, 46},
             .youveWonAbove = {80, 32}, .coinsBelow = {170, 77}})

PLAIN_TITLE(ZDRuradEzizUduruzReelsNode,
            {.symbols = {"wildx4", "wildx3", "wildx2", "wild",
                         "7blue", "7green", "7red", "pic1", "pic2", "bar"},
             .tunes = {1, 2},
             .tips = {tipOf<ZDFDFFeature>},
             .payTable = payTableOf<ZDRuradEzizUduruzPayTableDialog>,
             .bigWin = celebratedBy<ZDFDFCelebrationNode>,
             .lineSounds = {{.symbols = {.ids = WildSymbols}, .sound = "fdf_multiplier.caf"}}})

}
