// Seven wilds, which multiply a line by up to 25.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDDizoRezaviduziReelsNode,
            {.symbols = {"pic1", "pic2", "pic3", "pic4", "pic5", "wild1x", "wild2x", "wild3x",
                         "wild4x", "wild5x", "wild10x", "wild25x"},
             .tunes = {5, 6}})

}
