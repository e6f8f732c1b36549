// Large sevens and bars, each in front of the one below it.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDRidiVudaZidadeReelNode,
            {.symbols = {"7c", "7m", "7y", "bar3", "bar2", "bar1", "wild"},
             .upperSymbolsInFront = true,
             .tunes = {5, 5, 6, 6}})

}
