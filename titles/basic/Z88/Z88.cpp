// Wilds that multiply by 8 and by 88.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDZ88ReelsNode,
            {.symbols = {"wildx88", "wildx8", "7", "bar", "lamp"},
             .tunes = {2, 2}})

}
