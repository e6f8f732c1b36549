// Five pictures and a wild that pay on all ways.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDDaduDodaPayTableDialog,
          {.rows = {{.symbols = {1}, .text = "PAYTABLE_SYMBOL_IS_WILD"},
                    {.text = "PAYTABLE_ALL_WAYS_3x3"}}})

PLAIN_TITLE(ZDDaduDodaReelNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5"},
             .tunes = {5, 5, 6, 6},
             .payTable = payTableOf<ZDDaduDodaPayTableDialog>})

}
