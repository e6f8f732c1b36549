// Sevens, bars and bells in pairs, and a wild.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDDuvoDizevReelNode,
            {.symbols = {"7r", "7g", "bar2", "bar1", "bell2", "bell1", "wild"},
             .tunes = {5, 5, 6, 6}})

}
