/*
 * Declares a title by data alone: seven symbols and one tune.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZD3ZurodReelsNode,
            {.symbols = {"wild", "7b", "7g", "7r", "bar3", "bar2", "bar1"},
             .tunes = {2}})

}
