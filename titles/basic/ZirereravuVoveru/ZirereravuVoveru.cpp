// Large symbols that overlap, and wilds that double and triple a line.

#include "titles/common/Title.h"

namespace {

// The picture is anchored at its right edge and the text at its left, so they grow away from each
// other. The picture ends at x -134 and the text begins at -124, a gap of 10; in the second set of
// positions it is 5.
TIP(ZDTUFeature0,
    {.name = "TU.Feature", .width = {490, 222},
     .title = "ofeature", .titleAt = {{0, -8}, {0, -4}},
     .content = {Image{.name = "wild", .at = {{-134, 80}, {-62, 40}}, .scale = 0.4,
                       .anchor = {1, 0.5f}},
                 Text{.key = "HOTTIP_TU_LINE1", .size = {54, 24.3}, .at = {{-124, 80}, {-57, 40}},
                      .anchor = {0, 0.5f}}}})

CELEBRATION(ZDTUCelebrationNode,
            {.sound = "tu_total_bonus_win.caf", .titleDown = {90, 40},
             .youveWonAbove = {70, 31}, .coinsBelow = {150, 67}})

PLAIN_TITLE(ZDZirereravuVoveruReelsNode,
            {.symbols = {"wildx3", "wildx2", "wild", "pic1", "pic2", "pic3", "bar3", "bar2", "bar"},
             .upperSymbolsInFront = true,
             .tunes = {5, 6},
             .tips = {tipOf<ZDTUFeature0>},
             .bigWin = celebratedBy<ZDTUCelebrationNode>})

}
