// The second free game pays twice, the third three times, and so on.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/freegames/GamesFactor.h"

namespace {

// One-based place of the wild in the symbol list below.
constexpr std::uint8_t wild = 1;

// The wild's row is declared first but asks for the place before the last row, so the order
// written here isn't the order shown.
PAY_TABLE(ZDZeredivoRuduPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_ZEREDIVORUDU_FREE_GAMES",
                             .layout = Arranged::onMarker},
                     .oneSymbol = true, .lastArgument = true},
           .rows = {{.symbols = {wild}, .text = "PAYTABLE_SYMBOL_IS_WILD", .place = beforeLastRow},
                    {.text = "PAYTABLE_ZEREDIVORUDU_MULTIPLIER"}}})

class ZDZeredivoRuduReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "bar3", "bar2", "bar1", "scatter"},
                  .tunes = {5, 6},
                  .payTable = payTableOf<ZDZeredivoRuduPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.total = withTrigger, .startSound = "ll_fg_wild_symbol.caf",
                       .moreMessage = {atOnce}, .moreSound = "ll_fg_wild_symbol.caf"})

    std::string getFSMessage() const override { return factor.message(); }

private:
    // The factor rises by one with every game, so a win of 10 in the third game counts 30. The
    // title keeps no count of its own: getFSMessage takes its text from here, with a separate one
    // for the last game.
    GamesFactor factor{*this, {.grows = GamesFactor::everyGame,
                               .message = "ZEREDIVORUDU_FREE_SPINS_X_OF_Y",
                               .lastMessage = "ZEREDIVORUDU_FREE_SPINS_LAST_MSG"}};
};
IN_CATALOGUE(ZDZeredivoRuduReelsNode)

}
