// Five sevens and a wild, on five lines.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDRazidaroReelNode,
            {.symbols = {"wild", "7gold", "7silver", "7bronze", "7green", "7yellow"},
             .tunes = {5, 5, 6, 6}})

}
