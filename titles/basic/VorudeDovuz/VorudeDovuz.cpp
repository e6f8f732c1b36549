// Sevens and bars, and wilds that multiply by 2, 3 and 4.

#include "titles/common/Title.h"

namespace {

// Only the multiplier rows depart from the usual table: they take the short text and shrink the
// symbols to 0.3, leaving the words more room.
PAY_TABLE(ZDVorudeDovuzPayTableDialog,
          {.multipliers = {.row = {.text = "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES_SHORT",
                                   .symbolScale = 0.3}}})

PLAIN_TITLE(ZDVorudeDovuzReelsNode,
            {.symbols = {"7green", "7red", "7violet", "bar3", "bar2", "bar1",
                         "wildx4", "wildx3", "wildx2"},
             .tunes = {1},
             .payTable = payTableOf<ZDVorudeDovuzPayTableDialog>})

}
