/*
 * Declares a title by seven symbols and two tunes, nothing more.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDZodaVezEvuReelsNode,
            {.symbols = {"wild", "7fire", "7ice", "barfire", "barice", "bellfire", "bellice"},
             .tunes = {1, 2}})

}
