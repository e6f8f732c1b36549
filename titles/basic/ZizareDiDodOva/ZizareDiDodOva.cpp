// Four kinds of bars, which also pay mixed, and three wilds that multiply.

#include "titles/common/Title.h"

namespace {

// The picture lies left of the origin and the text right of it, at x -100 and 52, or -50 and 21 in
// the second set of positions. Both are placed by hand and not stacked in a column, so one doesn't
// move when the other grows: a larger picture or text needs new positions for both.
TIP(ZDRHFeature,
    {.name = "RH.Bonus", .width = {410, 180}, .y = {48, 22}, .title = "otitle",
     .content = {Image{.name = "osym", .at = {{-100, 76}, {-50, 38}}},
                 Text{.key = "HOTTIP_RH_FEATURE", .size = {46, 20.7}, .at = {{52, 80}, {21, 40}}}}})

PAY_TABLE(ZDZizareDiDodOvaPayTableDialog,
          {.anyOf = {{.height = 80}},
           .anyOfLayout = {.zigzags = {{.atLeast = 3, .atMost = 3, .step = 16, .second = 10},
                                       {.atLeast = 4, .atMost = 4, .step = 11, .second = 10}}}})

CELEBRATION(ZDRHCelebrationNode,
            {.sound = "rh_wild_awesome_sign.caf", .titleDown = {110, 38}, .labelUp = {0, 12},
             .youveWonAbove = {70, 40}, .coinsBelow = {150, 63}, .letters = "fp"})

PLAIN_TITLE(ZDZizareDiDodOvaReelsNode,
            {.symbols = {"wildx5", "wildx3", "wildx2", "pic1", "barx4", "barx3", "barx2", "barx1"},
             .tunes = {3, 6},
             .tips = {tipOf<ZDRHFeature>},
             .payTable = payTableOf<ZDZizareDiDodOvaPayTableDialog>,
             .bigWin = celebratedBy<ZDRHCelebrationNode>})

}
