// Nothing but sevens, which also pay mixed, and wilds that multiply by 2, 5 and 7.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDRizu7r7i7PayTableDialog,
          {.anyOf = {{.height = 80}},
           .anyOfLayout = {.zigzags = {{.step = 11.5f, .first = -5, .second = 5}}}})

PLAIN_TITLE(ZDRizu7r7i7ReelsNode,
            {.symbols = {"wild7x", "wild5x", "wild2x",
                         "7blue", "7green", "7red", "7violet", "7yellow"},
             .tunes = {3, 6},
             .payTable = payTableOf<ZDRizu7r7i7PayTableDialog>})

}
