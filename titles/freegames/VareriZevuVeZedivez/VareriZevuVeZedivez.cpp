// Two bonus symbols bring a few free games, three bring many; their total is celebrated.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a free games title with no behaviour of its own: tip, pay table and celebration are
// handed to the base class as designs. The pay table's bonus part has one text for three symbols
// and another for two.
TIP(ZDGTBonusFeature,
    {.name = "GT.Bonus", .width = {420, 200},
     .title = "otitlefeature", .titleAt = {{0, -76}, {0, -38}},
     .content = {Text{.key = "HOTTIP_GT_BONUS_LINE", .at = {{0, 136}, {0, 68}},
                      .onMarkers = {{.name = "bonus", .scale = 0.5}}}}})

PAY_TABLE(ZDVareriZevuVeZedivezPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_GT_3_FREE_GAMES", .layout = Arranged::onMarker},
                     .textForTwo = "PAYTABLE_GT_2_FREE_GAMES", .oneSymbol = true}})

CELEBRATION(ZDGTCelebrationNode,
            {.sound = "gt_total_bonus_win.caf", .duration = 5, .delay = Delay::of(0.5f),
             .titleDown = {120, 52}, .youveWonAbove = {70, 25}, .coinsBelow = {150, 70}})

class ZDVareriZevuVeZedivezReelsNode: public FreeGamesReelsNode<> {
public:
    // The pictures stand in the order of the symbol ids, with the bonus symbol last. The
    // celebration is given to the free games design and not as bigWin here, so it belongs to their
    // total.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "bonus"},
                  .upperSymbolsInFront = true,
                  .tunes = {3, 5, 6},
                  .tips = {tipOf<ZDGTBonusFeature>},
                  .payTable = payTableOf<ZDVareriZevuVeZedivezPayTableDialog>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.celebration = celebrationOf<ZDGTCelebrationNode>})
};
IN_CATALOGUE(ZDVareriZevuVeZedivezReelsNode)

}
