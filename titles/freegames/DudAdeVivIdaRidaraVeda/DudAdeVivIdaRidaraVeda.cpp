// All ways pay; two scatters already give a few free games, three give many.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// A title made of declarations alone: the reels node ties the symbols, tunes, tip and pay table
// together, and the base class for free games does the work. The pay table has a separate text for
// two scatters beside the row for three, as both counts give free games.
TIP(ZDTEBonusFeature,
    {.name = "TE.Bonus", .width = {420, 200},
     .title = "ofreegames", .titleAt = {{0, -76}, {0, -38}},
     .content = {Text{.key = "HOTTIP_TE_BONUS_LINE", .at = {{0, 136}, {0, 68}},
                      .onMarkers = {{.name = "scatter", .scale = 0.5}}}}})

PAY_TABLE(ZDDudAdeVivIdaRidaraVedaPayTableDialog,
          {.anyOf = {{.when = {.firstIsWild = true}, .show = Show::lastSymbol}},
           .bonus = {.row = {.text = "PAYTABLE_TE_3_FREE_GAMES", .layout = Arranged::onMarker},
                     .textForTwo = "PAYTABLE_TE_2_FREE_GAMES", .oneSymbol = true},
           .rows = {{.text = "PAYTABLE_ALL_WAYS_3x3"}}})

CELEBRATION(ZDTECelebrationNode,
            {.sound = "te_total_bonus_win.caf", .duration = 5, .delay = Delay::of(0.5f),
             .titleDown = {110, 45}, .youveWonAbove = {70, 31}, .coinsBelow = {150, 67}})

class ZDDudAdeVivIdaRidaraVedaReelsNode: public FreeGamesReelsNode<> {
public:
    // No big win celebration is named here. The celebration declared above is passed to the free
    // games design instead.
    TITLE_DESIGN({.symbols = {"wild", "scatter", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6"},
                  .tunes = {2, 3, 5, 6},
                  .tips = {tipOf<ZDTEBonusFeature>},
                  .payTable = payTableOf<ZDDudAdeVivIdaRidaraVedaPayTableDialog>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.celebration = celebrationOf<ZDTECelebrationNode>})
};
IN_CATALOGUE(ZDDudAdeVivIdaRidaraVedaReelsNode)

}
