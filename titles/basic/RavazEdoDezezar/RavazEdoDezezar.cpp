// A picture, three sevens and a wild that multiplies.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDRavazEdoDezezarPayTableDialog,
          {.multipliers = {.row = {.text = "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES",
                                   .textScale = {1, 1.12}}}})

PLAIN_TITLE(ZDRavazEdoDezezarReelsNode,
            {.symbols = {"pic1", "7blue", "7red", "7white", "wild"},
             .tunes = {2},
             .payTable = payTableOf<ZDRavazEdoDezezarPayTableDialog>})

}
