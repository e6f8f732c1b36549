// Four pictures and a wild on the lines, and a scatter that pays from two in view.

#include "titles/common/Title.h"

namespace {

PAY_TABLE(ZDRadeVodaPayTableDialog,
          {.singles = {{.when = {.scattered = true}, .show = Show::split}}})

PLAIN_TITLE(ZDRadeVodaReelsNode,
            {.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "scatter"},
             .tunes = {1, 6},
             .payTable = payTableOf<ZDRadeVodaPayTableDialog>})

}
