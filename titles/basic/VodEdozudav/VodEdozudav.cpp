/*
 * Declares a plain title by its symbol pictures and tunes alone.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDVodEdozudavReelNode,
            {.symbols = {"7red", "7blue", "7white", "bar3", "bar2", "bar1", "7wild", "barwild"},
             .tunes = {1, 1, 3, 3}})

}
