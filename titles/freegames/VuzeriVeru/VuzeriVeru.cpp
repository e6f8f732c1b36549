// All ways pay, and three scatters bring free games with stacks of wilds.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a title from data alone. The scatter is the seventh name in the design, hence id 7, and
// its pay table row tells of the free games; a name put in before it would shift the id.
constexpr std::uint8_t ScatterSymbol = 7;

PAY_TABLE(ZDVuzeriVeruPayTableDialog,
          {.rows = {{.symbols = {ScatterSymbol}, .text = "PAYTABLE_AWARDS_FREE_GAMES"},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

class ZDVuzeriVeruReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "scatter"},
                  .upperSymbolsInFront = true,
                  .tunes = {3, 6},
                  .payTable = payTableOf<ZDVuzeriVeruPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.startMessage = {}, .awardSound = "ac_freegame.caf"})
};
IN_CATALOGUE(ZDVuzeriVeruReelsNode)

}
