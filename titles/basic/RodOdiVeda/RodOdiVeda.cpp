// Symbols of the sun and of the moon, each side with a wild of its own.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDRodOdiVedaPayTableDialog,
          {.rows = {{.symbols = {7}, .text = "PAYTABLE_RODODIVEDA_WILDSUN"},
                    {.symbols = {8}, .text = "PAYTABLE_RODODIVEDA_WILDMOON"}},
           .rowsPerPage = 12})

PLAIN_TITLE(ZDRodOdiVedaReelsNode,
            {.symbols = {"sun", "7moon", "amuletday", "amuletmoon", "barday", "barmoon",
                         "wildsun", "wildmoon"},
             .tunes = {5, 1, 3},
             .payTable = payTableOf<ZDRodOdiVedaPayTableDialog>})

}
