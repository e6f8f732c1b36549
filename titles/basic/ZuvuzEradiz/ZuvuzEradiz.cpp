// Sevens and pictures that pay on all ways.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDZuvuzEradizPayTableDialog, {.rows = {{.text = "PAYTABLE_ALL_WAYS_3x3"}}})

PLAIN_TITLE(ZDZuvuzEradizReelsNode,
            {.symbols = {"7blue", "7red", "7yellow", "pic1", "pic2", "pic3"},
             .tunes = {1, 2, 6},
             .payTable = payTableOf<ZDZuvuzEradizPayTableDialog>})

}
