// Pairs of the best symbols pay from the left and from the right; free games in other borders.

#include "stage/actions/Actions.h"
#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a title whose line prizes count from both sides and whose free games change the borders
// and end in a celebration of their own. Nearly everything is handed to the base class as a
// design; the one behaviour added here is how a line that awards free games is shown.
constexpr std::uint8_t BonusSymbol = 2;

TIP(ZDGCBonusFeature,
    {.name = "GC.Bonus", .width = {395, 190},
     .title = "ofreegames", .titleAt = {{0, -70}, {0, -35}},
     .content = {Text{.key = "HOTTIP_GC_FEATURE", .size = {54, 24.3}, .at = {{0, 140}, {0, 70}},
                      .onMarkers = {{.name = "scatter", .scale = 0.33}}}}})

PAY_TABLE(ZDRururozirePayTableDialog,
          {.bothWays = true,
           .rows = {{.symbols = {BonusSymbol}, .text = "PAYTABLE_GC_FEATURE", .symbolsScale = 0.9,
                     .textScale = 0.9, .layout = Arranged::onMarker}},
           .rowsPerColumn = 6, .rowsPerPage = 12})

CELEBRATION(ZDGCCelebrationNode,
            {.sound = "gc_total_bonus_win.caf", .titleDown = {80, 40},
             .youveWonAbove = {70, 31}, .coinsBelow = {150, 67}, .letters = "fp"})

class ZDRururozireReelsNode: public FreeGamesReelsNode<> {
public:
    // The scatter comes second, which makes its id 2, the value of BonusSymbol; the pay table row
    // depends on the two agreeing.
    TITLE_DESIGN({.symbols = {"wild", "scatter", "pic1", "pic2", "pic3", "pic4", "pic5"},
                  .tunes = {2, 2, 3},
                  .tips = {tipOf<ZDGCBonusFeature>},
                  .payTable = payTableOf<ZDRururozirePayTableDialog>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.look = {.borders = true, .in = afterAward, .inSeconds = 0.3f},
                       .celebration = celebrationOf<ZDGCCelebrationNode>})

    // The scatters stand still.
    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // The wait takes the place of the symbols' animation, so an award line still holds its
        // turn for half a second. Other lines go to the base class unchanged.
        return freeGames.isAwardLine(line) ? stage::wait(0.5f)
                                           : FreeGamesReelsNode::getMatchedPrizeAction(line);
    }
};
IN_CATALOGUE(ZDRururozireReelsNode)

}
