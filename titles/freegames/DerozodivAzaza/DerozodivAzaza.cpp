// Free games in a look of their own; after two scatters the last reel runs in green flames.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Sets up the title through its designs alone. The scatter's id is its place in the symbol list,
// counted from 1, so moving "scatter" from seventh place means changing this constant, which the
// flames' condition uses. Reels count from 0 there: reel 2 is the third, the one that burns.
constexpr std::uint8_t ScatterSymbol = 7;

PAY_TABLE(ZDDerozodivAzazaPayTableDialog,
          {.bonus = {.row = {.text = "PAYTABLE_FREE_GAMES", .layout = Arranged::overText},
                     .lastArgument = true}})

class ZDDerozodivAzazaReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "scatter"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDDerozodivAzazaPayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines},
                  .flames = {.reels = {2}, .color = stage::ColorF{0.2f, 0.6f, 0, 0.66f},
                             .when = expectant::lastReelAfter({.ids = {ScatterSymbol}})}})

    FREE_GAMES_DESIGN({.moreMessage = {afterAward}, .awardSound = "hi_freespins.caf",
                       .look = {.background = true, .borders = true}})
};
IN_CATALOGUE(ZDDerozodivAzazaReelsNode)

}
