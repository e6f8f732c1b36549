// Bars that come lit or unlit; the lit ones pay more.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDZadovovOridPayTableDialog, {})

PLAIN_TITLE(ZDZadovovOridReelsNode,
            {.symbols = {"wildon", "bar3on", "bar2on", "bar1on", "bar3off", "bar2off", "bar1off"},
             .tunes = {1, 1, 3, 3},
             .payTable = payTableOf<ZDZadovovOridPayTableDialog>})

}
