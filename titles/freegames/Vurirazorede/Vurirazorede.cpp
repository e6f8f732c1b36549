// Six wilds that multiply by up to ten, and free games with more of them.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a title whose six wilds, ids 8 to 13, follow the scatter in the design's list. The pay
// table groups them, and the reels node gives its free games their message and sounds; there is no
// logic beyond the declarations.
constexpr std::uint8_t plainWild = 8;
const paytable::Symbols WildSymbols{plainWild, 9, 10, 11, 12, 13};

// An any-of prize over exactly six symbols, the size of WildSymbols, is shown as the plain wild
// alone. The cast is there because size() is unsigned and braces refuse to narrow it.
PAY_TABLE(ZDVurirazoredePayTableDialog,
          {.anyOf = {{.when = {.exactly = static_cast<int>(WildSymbols.size())},
                      .instead = {plainWild}}},
           .bonus = {.row = {.text = "PAYTABLE_AWARDS_FREE_GAMES", .symbolsScale = 0.8,
                             .textScale = 0.8, .layout = Arranged::overText}},
           .multipliers = {.rows = Multipliers::together,
                           .row = {.symbols = WildSymbols,
                                   .text = "PAYTABLE_MANY_MULTIPLIERS_2LINES", .symbolsScale = 0.7,
                                   .textScale = 0.8, .layout = Arranged::overText}}})

class ZDVurirazoredeReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"pic1", "pic2", "pic3", "7blue", "7green", "7yellow", "scatter",
                              "wild", "wildx2", "wildx3", "wildx4", "wildx5", "wildx10"},
                  .tunes = {5},
                  .payTable = payTableOf<ZDVurirazoredePayTableDialog>,
                  .extraLines = {isAward, ExtraLines::allAfterLines}})

    FREE_GAMES_DESIGN({.moreMessage = {atOnce}, .moreSound = "fr_freegame.caf",
                       .awardSound = "fr_freegame.caf"})
};
IN_CATALOGUE(ZDVurirazoredeReelsNode)

}
