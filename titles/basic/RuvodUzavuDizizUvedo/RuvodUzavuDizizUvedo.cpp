// Three pictures and three bars, each also in forms that double and triple the line.

#include "titles/common/Title.h"

namespace {

// The ids of the x3 and x2 forms. After the wild, 1, the symbols come in threes of x3, x2 and
// plain, so the plain ones are 4, 7, 10, 13, 16 and 19. The pay table leaves the multiplied forms
// out of mixed prizes.
const WhichSymbols multipliedSymbols{.ids = {2, 3, 5, 6, 8, 9, 11, 12, 14, 15, 17, 18}};

// Makes one row from the number: 2 gives the picture "x2" and puts 2 into the text.
paytable::Row multiplyBy(int multiplier)
{
    return {.pictures = {{.name = "x" + std::to_string(multiplier), .scale = 0.5}},
            .text = "PAYTABLE_MULTIPLY_BY", .number = multiplier,
            .layout = paytable::Arranged::onMarker};
}

PAY_TABLE(ZDRuvodUzavuDizizUvedoPayTableDialog,
          {.anyOf = {{.without = multipliedSymbols}},
           .multipliers = noMultiplierRows,
           .rows = {multiplyBy(2), multiplyBy(3)}})

PLAIN_TITLE(ZDRuvodUzavuDizizUvedoReelsNode,
            {.symbols = {"wild", "pic1x3", "pic1x2", "pic1", "pic2x3", "pic2x2", "pic2",
                         "pic3x3", "pic3x2", "pic3", "bar3x3", "bar3x2", "bar3",
                         "bar2x3", "bar2x2", "bar2", "bar1x3", "bar1x2", "bar1"},
             .tunes = {1, 3},
             .payTable = payTableOf<ZDRuvodUzavuDizizUvedoPayTableDialog>})

}
