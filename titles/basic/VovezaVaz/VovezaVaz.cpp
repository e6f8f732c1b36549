/*
 * Sets up a title from a symbol list and tunes alone.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDVovezaVazReelsNode,
            {.symbols = {"hot", "7red", "7green", "7blue", "bar3", "bar2", "bar1"},
             .tunes = {5, 6}})

}
