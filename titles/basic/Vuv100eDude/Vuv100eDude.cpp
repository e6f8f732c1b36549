// Sevens, bells and lemons with wilds that multiply by 2, 3 and 100.

#include "titles/common/Title.h"

namespace {

// Declares a title whose tip explains each wild by a picture followed by a text with its factor.
// The helper builds that text, and the tip calls it with 2, 3 and 100 before the reels node takes
// up tip and celebration.
tip::Text multipliesBy(int factor)
{
    // The factor is captured by value, since the function is called after this helper has
    // returned.
    return {.key = "HOTTIP_100_MULTIPLY",
            .number = [factor](const ZDReelsNode&) { return factor; }};
}

TIP(ZD100Feature,
    {.name = "100.Feature", .width = {490, 200}, .title = "otitle",
     .content = {Row{.items = {Image{.name = "oimg2x"}, multipliesBy(2), Text{.key = ","},
                               Image{.name = "oimg3x"}, multipliesBy(3)},
                     .y = {92, 46}, .gap = {4, 2}},
                 Row{.items = {Image{.name = "oimg100x"}, multipliesBy(100)},
                     .y = {56, 28}, .gap = {4, 2}}}})

CELEBRATION(ZD100CelebrationNode,
            {.sound = "100_wild_symbol.caf", .delay = Delay::afterPrizes().plus(0.5f),
             .titleDown = {130, 56},
             .youveWonAbove = {60, 23}, .coinsBelow = {170, 77}})

PLAIN_TITLE(ZDVuv100eDudeReelsNode,
            {.symbols = {"7", "bell", "lemon", "wild2x", "wild3x", "wild100x"},
             .tunes = {1, 1, 3, 3},
             .tips = {tipOf<ZD100Feature>},
             .bigWin = celebratedBy<ZD100CelebrationNode>})

}
