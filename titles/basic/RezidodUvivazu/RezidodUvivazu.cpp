// Three sevens, two bars and a wild.

#include "titles/common/Title.h"

namespace {

// Id 1 is the first of the title's symbols, the wild; the extra row shows it beside the text that
// explains it.
PAY_TABLE(ZDRezidodUvivazuPayTableDialog,
          {.rows = {{.symbols = {1}, .text = "PAYTABLE_SYMBOL_IS_WILD"}}})

PLAIN_TITLE(ZDRezidodUvivazuReelsNode,
            {.symbols = {"wild", "7green", "7red", "7violet", "bar2", "bar1"},
             .tunes = {2},
             .payTable = payTableOf<ZDRezidodUvivazuPayTableDialog>})

}
