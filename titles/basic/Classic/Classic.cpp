/*
 * Declares a title by data alone: six pictures and two tunes.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDClassicReelsNode,
            {.symbols = {"pic1", "pic2", "pic3", "pic4", "pic5", "pic6"},
             .tunes = {1, 2}})

}
