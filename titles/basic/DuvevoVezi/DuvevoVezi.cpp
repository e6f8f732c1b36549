// Sevens and bars with five chillies, which are wild and multiply by 2 to 10.

#include "titles/common/Title.h"

namespace {

// A tip, a pay table and a celebration are declared here and joined by the title at the end. The
// pay table drops the any-of prizes that meet its limit of 4, and replaces the usual multiplier
// rows with one that shows symbols 1 to 5. These are the chillies, as long as they head the symbol
// list. Row and tip share one text key, so rewording it changes both.
TIP(ZDCAFeature,
    {.name = "CA.Feature", .width = {440, 200}, .y = {55, 20},
     .title = "otitlefeature", .titleAt = {{0, 6}, {0, 3}},
     .content = {Image{.name = "omultipliers", .at = {{0, 102}, {0, 51}}},
                 Text{.key = "HOTTIP_CA_FEATURE", .size = {44, 19.8}, .at = {{0, 52}, {0, 27}}}}})

PAY_TABLE(ZDDuvevoVeziPayTableDialog,
          {.anyOf = {{.when = {.atLeast = 4}, .show = Show::nothing}},
           .multipliers = noMultiplierRows,
           .rows = {{.symbols = {1, 2, 3, 4, 5}, .text = "HOTTIP_CA_FEATURE", .symbolScale = 0.4,
                     .textScale = 0.88, .layout = Arranged::overText}}})

CELEBRATION(ZDCACelebrationNode,
            {.sound = "ca_totalbonuswin.caf", .titleDown = {70, 20}, .labelUp = {30, 20},
             .youveWonAbove = {110, 60}, .coinsBelow = {120, 57}})

PLAIN_TITLE(ZDDuvevoVeziReelsNode,
            {.symbols = {"chillix10", "chillix5", "chillix4", "chillix3", "chillix2",
                         "7green", "7red", "bar3", "bar2", "bar1"},
             .tunes = {2, 3},
             .tips = {tipOf<ZDCAFeature>},
             .payTable = payTableOf<ZDDuvevoVeziPayTableDialog>,
             .bigWin = celebratedBy<ZDCACelebrationNode>})

}
