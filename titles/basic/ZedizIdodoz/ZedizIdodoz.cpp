// Four pictures and a wild.

#include "titles/common/Title.h"

namespace {

// Declares a title from design values alone; its pay table changes nothing of the default.
PAY_TABLE(ZDZedizIdodozPayTableDialog, {})

PLAIN_TITLE(ZDZedizIdodozReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4"},
             .tunes = {2},
             .payTable = payTableOf<ZDZedizIdodozPayTableDialog>})

}
