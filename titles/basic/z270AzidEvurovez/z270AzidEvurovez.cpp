// Bars and three wilds; a line of the best wild pays 270 bets.

#include "titles/common/Title.h"

namespace {

// Gives each marker of the first line of the tip a picture. The three calls differ only in their
// marker, so '1', '2' and '3' all show "wild3" at the same scale and offset.
tip::Image wildOn(char marker)
{
    // The name is one of the title's `symbols`; renaming it there means renaming it here too.
    return {.name = "wild3", .at = {{0, 4}, {0, 2}}, .scale = 0.3, .marker = marker};
}

TIP(ZDXGBonusFeature,
    {.name = "XG.Feature", .width = {440, 200}, .title = "otitle",
     .content = {Text{.key = "HOTTIP_XG_LINE1", .size = {56, 25.2}, .at = {{0, 96}, {0, 48}},
                      .onMarkers = {wildOn('1'), wildOn('2'), wildOn('3')}},
                 Text{.key = "HOTTIP_XG_LINE2", .size = {56, 25.2}, .at = {{0, 56}, {0, 28}}}}})

PAY_TABLE(ZDz270AzidEvurovezPayTableDialog, {.anyOfLayout = {.spread = {1.5f, 1.1f}}})

PLAIN_TITLE(ZDz270AzidEvurovezReelsNode,
            {.symbols = {"wild", "bar3", "bar2", "bar", "wild2", "wild3"},
             .tunes = {1, 1, 3, 3},
             .tips = {tipOf<ZDXGBonusFeature>},
             .payTable = payTableOf<ZDz270AzidEvurovezPayTableDialog>})

}
