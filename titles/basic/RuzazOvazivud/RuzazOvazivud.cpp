// Sevens and bars with a wild that triples the win.

#include "titles/common/Title.h"

namespace {

// The wild's picture is set into the text at its marker, at 0.3 of its size. The title declares no
// pay table of its own, so among the parts declared here only this tip explains the wild.
TIP(ZDEPFeature,
    {.name = "EP.Feature", .width = {430, 200}, .y = {55, 20},
     .title = "otitlefeature", .titleAt = {{0, 0}, {0, -2}},
     .content = {Text{.key = "HOTTIP_EP_AWARDS", .size = {54, 24.3}, .at = {{0, 86}, {0, 43}},
                      .lineStep = {34, 17}, .onMarkers = {{.name = "wild", .scale = 0.3}}}}})

CELEBRATION(ZDEPCelebrationNode,
            {.sound = "ep_total_bonus_win.caf", .titleDown = {95, 36}, .labelUp = {15, 3},
             .youveWonAbove = {85, 32}, .coinsBelow = {140, 60}})

PLAIN_TITLE(ZDRuzazOvazivudReelsNode,
            {.symbols = {"wild", "7blue", "7green", "7red", "bar2", "bar1"},
             .tunes = {5, 6},
             .tips = {tipOf<ZDEPFeature>},
             .bigWin = celebratedBy<ZDEPCelebrationNode>})

}
