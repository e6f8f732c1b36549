// Six pictures and four wilds, which multiply by up to 5.

#include "titles/common/Title.h"

namespace {

// Ids count from 1 in the order of the title's symbols: wild_x5 is 1, wild_x3 is 2, wild_x2 is 3
// and the plain wild is 4. Putting a symbol in front of it would shift this number.
constexpr std::uint8_t WildSymbol = 4;
// Shared by the prize rows and the wild's own row, so that they stay equally high.
constexpr Measure rowHeight{76, 80};

// The column stacks the title picture above a row of picture and text; the gaps keep them apart,
// so neither needs a position of its own.
TIP(ZDMMMFeature,
    {.name = "MMM.Feature", .width = {460, 200},
     .content = {Column{.items = {Image{.name = "otitlefeat"},
                                  Row{.items = {Image{.name = "oimgfeat"},
                                                Text{.key = "HOTTIP_MMM_FEATURE",
                                                     .size = {52, 23.4}}},
                                      .gap = {8, 3}}},
                        .y = {100, 48}, .gap = {5, 4}}}})

PAY_TABLE(ZDRevudOzoPayTableDialog,
          {.multipliers = noMultiplierRows,
           .prizeRowHeight = rowHeight,
           .rows = {{.symbols = {WildSymbol}, .text = "PAYTABLE_MMM_FEATURE", .symbolsScale = 0.9,
                     .height = rowHeight}}})

CELEBRATION(ZDMMMCelebrationNode,
            {.sound = "zd_big_win.caf", .delay = Delay::afterPrizes(3),
             .titleDown = {75, 31}, .labelUp = {20, 10},
             .youveWonAbove = {90, 36}, .coinsBelow = {104, 50}})

PLAIN_TITLE(ZDRevudOzoReelsNode,
            {.symbols = {"wild_x5", "wild_x3", "wild_x2", "wild",
                         "pic1", "pic2", "pic3", "pic4", "pic5", "pic6"},
             .tunes = {2},
             .tips = {tipOf<ZDMMMFeature>},
             .payTable = payTableOf<ZDRevudOzoPayTableDialog>,
             .bigWin = celebratedBy<ZDMMMCelebrationNode>})

}
