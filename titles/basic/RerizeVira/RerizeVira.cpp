/*
 * Sets up a title from a wild, three ingots, a seven and a bar, all else at its defaults.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDRerizeViraReelsNode,
            {.symbols = {"wild", "ingot3", "ingot2", "ingot1", "7", "bar"},
             .tunes = {2}})

}
