// Sevens and bars, and wilds that multiply by 3, 4 and 5.

#include "titles/common/Title.h"
#include "titles/common/paytable/TightPayTable.h"

namespace {

// The pay table, built on TightPayTable, explains the multipliers together in one row and sets its
// own height for prize rows. The title below takes it up by type and adds the symbols and tunes.
class ZDRareDozazovoroPayTableDialog: public TightPayTable {
    PAY_TABLE_DESIGN({.multipliers = {.rows = Multipliers::together,
                                      .row = {.text = "PAYTABLE_MANY_MULTIPLIERS_2LINES",
                                              .layout = Arranged::overText, .height = 130}},
                      .prizeRowHeight = {70, 76}})
};

PLAIN_TITLE(ZDRareDozazovoroReelsNode,
            {.symbols = {"7g", "7r", "7y", "bar2", "bar", "wildx3", "wildx4", "wildx5"},
             .tunes = {1, 1, 3, 3},
             .payTable = payTableOf<ZDRareDozazovoroPayTableDialog>})

}
