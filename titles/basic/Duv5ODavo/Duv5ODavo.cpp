/*
 * Declares a title from six pictures and its tunes alone.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDDuv5ODavoReelNode,
            {.symbols = {"7", "Bell", "Lemon", "2x", "3x", "5x"},
             .tunes = {1, 1, 3, 3}})

}
