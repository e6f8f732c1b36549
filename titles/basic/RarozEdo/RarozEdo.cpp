/*
 * Declares a title from seven pictures and its tunes alone.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDRarozEdoReelNode,
            {.symbols = {"wild", "7red", "7blue", "7green", "barred", "barblue", "bargreen"},
             .tunes = {5, 5, 6, 6}})

}
