/*
 * Declares a title from nothing but five symbols and two tunes.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDZizevuDureReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4"},
             .tunes = {3, 6}})

}
