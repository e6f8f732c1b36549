/*
 * Declares a title by data alone: nine symbols and one tune.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDDerEzuzuzorErozReelsNode,
            {.symbols = {"wild", "7wild", "7red", "7blue", "7white",
                         "barwild", "bar3", "bar2", "bar1"},
             .tunes = {5}})

}
