// Five pictures and a wild.

#include "titles/common/Title.h"

namespace {

PLAIN_TITLE(ZDDevaruZaziraReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5"},
             .tunes = {2}})

}
