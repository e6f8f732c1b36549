// A screen full of scatters pays a thousand bets.

#include "titles/common/Title.h"

namespace {

// Declares a title by data, with its pay table ahead of it because the title names it; extraLines
// picks out scatter prizes and places them after the lines.
PAY_TABLE(ZD1000zOrivodePayTableDialog,
          {.singles = {{.when = {.withOneOf = {1}}, .show = Show::split}},
           .anyOf = {{.height = 80}}})

PLAIN_TITLE(ZD1000zOrivodeReelsNode,
            {.symbols = {"scatter", "pic1", "pic2", "pic3", "pic4"},
             .upperSymbolsInFront = true,
             .tunes = {5, 5, 6, 6},
             .payTable = payTableOf<ZD1000zOrivodePayTableDialog>,
             .extraLines = {isScatterPrize, ExtraLines::firstAfterLines}})

}
