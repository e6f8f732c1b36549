// Twins: sevens in five colours, any three of which pay, and three wilds that multiply. The second
// adds a tip, a celebration and a sound for each wild of a line.

#include "titles/common/Title.h"

namespace {

// Declares two titles from design values alone. They share one pay table class, which the alias
// gives a second name, so a change to its layout reaches both. Each reels node comes after the
// types it names, and the second also wires in its own tip, celebration and line sound.
PAY_TABLE(ZDVurararazIdurPayTableDialog,
          {.anyOf = {{.height = 80}},
           .anyOfLayout = {.zigzags = {{.step = 11.25f, .second = 12.5f}}}})
using ZDVarovurivAvorUvoPayTableDialog = ZDVurararazIdurPayTableDialog;

// A symbol's id is its place in this list, counted from one, so the blue seven is 4. In the second
// title the ids 1, 2 and 3 of the line sound mean its three wilds, and moving a wild there would
// silence it.
PLAIN_TITLE(ZDVurararazIdurReelsNode,
            {.symbols = {"wildsevenpay", "wildfivepay", "wildtriplepay",
                         "7blue", "7red", "7green", "7violet", "7yellow"},
             .tunes = {3, 6},
             .payTable = payTableOf<ZDVurararazIdurPayTableDialog>})

TIP(ZDBXFeature,
    {.name = "BX.Feature", .width = {450, 194},
     .title = "ofeaturetitle", .titleAt = {{0, -84}, {0, -46}},
     .content = {Image{.name = "wildtenpay", .at = {{0, 90}, {0, 45}},
                       .scale = 0.65, .anchor = {0.5f, 0}},
                 Image{.name = "wildfivepay", .at = {{126, 86}, {53, 43}},
                       .scale = 0.55, .anchor = {0.5f, 0}},
                 Image{.name = "wildtriplepay", .at = {{-126, 86}, {-53, 43}},
                       .scale = 0.55, .anchor = {0.5f, 0}}}})

CELEBRATION(ZDBXCelebrationNode,
            {.sound = "bx_awesome_sign.caf", .titleDown = {60, 26},
             .youveWonAbove = {80, 35}, .coinsBelow = {140, 67}})

PLAIN_TITLE(ZDVarovurivAvorUvoReelsNode,
            {.symbols = {"wildtenpay", "wildfivepay", "wildtriplepay",
                         "7blue", "7red", "7green", "7violet", "7yellow"},
             .tunes = {3, 6},
             .tips = {tipOf<ZDBXFeature>},
             .payTable = payTableOf<ZDVarovurivAvorUvoPayTableDialog>,
             .bigWin = celebratedBy<ZDBXCelebrationNode>,
             .lineSounds = {{.symbols = {.ids = {1, 2, 3}}, .sound = "bx_wild_symbol_lands.caf"}}})

}
