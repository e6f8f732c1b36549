/*
 * Declares a title from six pictures and its tunes alone.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDDodidedozIdivivazReelsNode,
            {.symbols = {"wildx8", "wildx3", "wildx2", "pic1", "pic2", "pic3"},
             .tunes = {1, 1, 3, 3}})

}
