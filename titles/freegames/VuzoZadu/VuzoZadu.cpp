// Three scatters give free games, whose total is celebrated at their end.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a title from data alone: the tip and the pay table explain the free games, and the
// reels node ties both together. The celebration is given to the free games and not set as the
// design's bigWin.
constexpr std::uint8_t BonusSymbol = 7;

TIP(ZDMSFeature,
    {.name = "MS.Feature", .width = {490, 222},
     .title = "otitlefg", .titleAt = {{0, -80}, {0, -40}},
     .content = {Text{.key = "HOTTIP_MS_AWARDS", .size = {56, 25.2}, .at = {{0, 136}, {0, 67}},
                      .onMarkers = {{.name = "scatter", .scale = 0.5}}}}})

PAY_TABLE(ZDVuzoZaduPayTableDialog,
          {.rows = {{.symbols = {BonusSymbol}, .text = "PAYTABLE_MS_FREE_GAMES",
                     .layout = Arranged::onMarker}}})

CELEBRATION(ZDMSCelebrationNode,
            {.sound = "ms_total_bonus_win.caf", .delay = Delay::of(0.5f), .titleDown = {90, 40},
             .youveWonAbove = {75, 30}, .coinsBelow = {160, 70}})

class ZDVuzoZaduReelsNode: public FreeGamesReelsNode<> {
public:
    // The seventh name, scatter, is the one BonusSymbol refers to, so a name added before it means
    // a new number there.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "scatter"},
                  .tunes = {3, 5, 6},
                  .tips = {tipOf<ZDMSFeature>},
                  .payTable = payTableOf<ZDVuzoZaduPayTableDialog>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.celebration = celebrationOf<ZDMSCelebrationNode>})
};
IN_CATALOGUE(ZDVuzoZaduReelsNode)

}
