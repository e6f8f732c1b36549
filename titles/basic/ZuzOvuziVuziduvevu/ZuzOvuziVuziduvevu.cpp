// A wild of its own for each reel; all three together pay the most.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDZuzOvuziVuziduvevuReelsNode,
            {.symbols = {"wild1", "wild2", "wild3", "pic1", "pic2", "pic3", "pic4"},
             .tunes = {1, 6}})

}
