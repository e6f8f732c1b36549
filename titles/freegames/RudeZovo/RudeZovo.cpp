// Wilds that multiply by nine, six and three, and symbols that award as many free games.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a plain free games title whose three bonus symbols share one pay table row, while the
// games themselves are left to the base class.
const paytable::Symbols BonusSymbols{8, 9, 10};

PAY_TABLE(ZDRudeZovoPayTableDialog,
          {.rows = {{.symbols = BonusSymbols, .text = "PAYTABLE_AWARDS_FREE_GAMES",
                     .layout = Arranged::overText, .height = 110}}})

class ZDRudeZovoReelsNode: public FreeGamesReelsNode<> {
public:
    // Ids count from 1 in this order, so freegames9, freegames6 and freegames3 are 8, 9 and 10, as
    // BonusSymbols says. A name put in before them would shift all three.
    TITLE_DESIGN({.symbols = {"wildx9", "wildx6", "wildx3", "pic1", "7green", "7red", "7yellow",
                              "freegames9", "freegames6", "freegames3"},
                  .tunes = {3},
                  .payTable = payTableOf<ZDRudeZovoPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.total = noTotal, .startSound = "zd_jw_wild_symbol.caf",
                       .moreMessage = {afterAward}, .awardSound = "zd_jw_wild_symbol.caf"})
};
IN_CATALOGUE(ZDRudeZovoReelsNode)

}
