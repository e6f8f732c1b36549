// A wild that is one picture three rows tall, and free games with more of it.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/symbols/TallSymbols.h"

namespace {

// Builds the title from declarations and one helper for tall symbols. The ids in the code are
// places in the symbol list, counted from 1: the scatter is second, so it is 2 here and in the pay
// table row. Reordering the list means changing these numbers too.
constexpr std::uint8_t ScatterSymbol = 2;

TIP(ZDELOFeature,
    {.name = "ELO.Feature", .width = {395, 190},
     .title = "ofeaturetitle", .titleAt = {{0, -70}, {0, -35}},
     .content = {Text{.key = "HOTTIP_ELO_FEATURE", .size = {54, 24.3}, .at = {{0, 140}, {0, 70}},
                      .onMarkers = {{.name = "scatter", .scale = 0.33}}}}})

PAY_TABLE(ZDDizorurUdizaPayTableDialog,
          {.rows = {{.symbols = {ScatterSymbol}, .text = "PAYTABLE_ELO_FEATURE",
                     .layout = Arranged::onMarker}}})

CELEBRATION(ZDELOCelebrationNode,
            {.sound = "elo_total_bonus_win.caf", .delay = Delay::of(0.5f),
             .titleDown = {80, 34}, .labelUp = {20, 10},
             .youveWonAbove = {100, 40}, .coinsBelow = {170, 70}})

class ZDDizorurUdizaReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "scatter", "pic1", "pic2", "pic3", "pic4", "7",
                              "blank_symbol.png", "wild_a", "wild_b", "wild_c"},
                  .tunes = {2},
                  .tips = {tipOf<ZDELOFeature>},
                  .payTable = payTableOf<ZDDizorurUdizaPayTableDialog>,
                  .extraLines = {isScatterPrize}})

    FREE_GAMES_DESIGN({.celebration = celebrationOf<ZDELOCelebrationNode>})

private:
    // The marker 1 is "wild", and 9, 10 and 11 are "wild_a", "wild_b" and "wild_c", the parts from
    // top to bottom. They follow the blank at 8.
    TallSymbols tall{*this, {.symbols = {{.marker = 1, .top = 9, .middle = 10, .bottom = 11}},
                             .partOffset = {20.5, 8.5}}};
};
IN_CATALOGUE(ZDDizorurUdizaReelsNode)

}
