// Free games whose total starts with the win that brought them; every big win is celebrated.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a free games title that adds no behaviour to the base class, only designs for tip, pay
// table and celebration. The celebration is registered for big wins in general, not for the free
// games in particular.
constexpr std::uint8_t ScatterSymbol = 8;

TIP(ZDFAFeature,
    {.name = "FA.Feature", .width = {400, 180},
     .content = {Column{.items = {Text{.key = "HOTTIP_FA_FREEGAMES", .size = {54, 24.3},
                                       .onMarkers = {{.name = "scatter", .scale = 0.33}}},
                                  Image{.name = "otitlefreegames"}},
                        .y = {100, 44}, .gap = {0, 4}}}})

PAY_TABLE(ZDVedodadeveZudideroPayTableDialog,
          {.rows = {{.symbols = {ScatterSymbol}, .text = "PAYTABLE_FA_FREEGAMES",
                     .layout = Arranged::onMarker}}})

CELEBRATION(ZDFACelebrationNode,
            {.sound = "fa_total_bonus_win.caf", .titleDown = {110, 46}, .labelUp = {8, 4},
             .youveWonAbove = {100, 43}, .coinsBelow = {152, 67}})

class ZDVedodadeveZudideroReelsNode: public FreeGamesReelsNode<> {
public:
    // Ids count from 1, so the scatter, last of eight, is 8 and matches ScatterSymbol. The pay
    // table row finds it by that number, so a name added before it means changing both.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "bar3", "bar2", "bar1", "scatter"},
                  .tunes = {5, 5, 6, 6},
                  .tips = {tipOf<ZDFAFeature>},
                  .payTable = payTableOf<ZDVedodadeveZudideroPayTableDialog>,
                  .bigWin = celebratedBy<ZDFACelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.total = withTrigger, .moreMessage = {atOnce}})
};
IN_CATALOGUE(ZDVedodadeveZudideroReelsNode)

}
