// Sevens, bars and cherries, with symbols that are two of them at once, and two wilds that multiply.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDZadizaDuvidorPayTableDialog,
          {.anyOfLayout = {.zigzags = {{.step = 17.25f, .second = 20}}}})

PLAIN_TITLE(ZDZadizaDuvidorReelsNode,
            {.symbols = {"wildx2", "wildx3", "7", "bar", "cherry", "7bar", "cherrybar", "7cherry"},
             .tunes = {1, 1, 3, 3},
             .payTable = payTableOf<ZDZadizaDuvidorPayTableDialog>})

}
