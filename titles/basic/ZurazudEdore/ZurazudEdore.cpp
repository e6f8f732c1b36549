/*
 * Declares a plain title with five symbols and one tune.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDZurazudEdoreReelsNode,
            {.symbols = {"7", "bell", "cherry", "orange", "watermelon"},
             .tunes = {2}})

}
