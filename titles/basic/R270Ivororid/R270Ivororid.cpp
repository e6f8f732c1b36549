// Bars, and three wilds that together multiply a line by 270.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDR270IvororidReelNode,
            {.symbols = {"wild1", "bar3", "bar2", "bar1", "wild2", "wild3"},
             .tunes = {1, 1, 3, 3}})

}
