// Sevens and bars, and a wild that multiplies.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDVezarazAzazPayTableDialog,
          {.multipliers = {.row = {.text = "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES"}}})

PLAIN_TITLE(ZDVezarazAzazReelsNode,
            {.symbols = {"wild", "7orange", "7turquoise", "bar2", "bar1"},
             .tunes = {1, 2},
             .payTable = payTableOf<ZDVezarazAzazPayTableDialog>})

}
