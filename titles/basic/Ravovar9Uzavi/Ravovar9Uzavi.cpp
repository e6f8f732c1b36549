/*
 * Sets up a title from a wild and six pictures, leaving tips, pay table and big win at their
 * defaults.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDRavovar9UzaviReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6"},
             .tunes = {3, 1}})

}
