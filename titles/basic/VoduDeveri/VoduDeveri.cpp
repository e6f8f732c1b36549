// Sevens, bars and crystals in pairs, which also pay mixed.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDVoduDeveriReelsNode,
            {.symbols = {"wild", "7green", "7cyan", "barx2", "barx1", "crystalmagenta",
                         "crystalyellow"},
             .tunes = {1, 1, 3, 3}})

}
