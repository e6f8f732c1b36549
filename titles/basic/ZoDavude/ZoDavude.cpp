// Bars, one picture, and three wilds that multiply by 2, 5 and 10.

#include "titles/common/Title.h"

namespace {

// Ids count from 1 in the symbol list below, so 5, 6 and 7 are "wild10", "wild5" and "wild2". One
// row explains all three in place of the usual multiplier rows.
PAY_TABLE(ZDZoDavudePayTableDialog,
          {.multipliers = noMultiplierRows,
           .rows = {{.symbols = {5, 6, 7}, .text = "PAYTABLE_MANY_MULTIPLIERS_2LINES",
                     .centredOnPage = true, .place = 4}},
           .columnDivider = {.level = 0.58, .scale = {1.2f, 2}},
           .wideDividers = {{.number = 4}}})

PLAIN_TITLE(ZDZoDavudeReelsNode,
            {.symbols = {"pic1", "bar3", "bar2", "bar", "wild10", "wild5", "wild2"},
             .tunes = {2, 1},
             .payTable = payTableOf<ZDZoDavudePayTableDialog>})

}
