/*
 * Sets up a title from a wild and five pictures, all else at its defaults.
 */
#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDRuvadaVizovudReelsNode,
            {.symbols = {"wild", "pic5", "pic4", "pic3", "pic2", "pic1"},
             .tunes = {2}})

}
