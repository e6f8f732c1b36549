// Three pictures that also come in forms which multiply by 2, 3 and 5.

#include "titles/common/Title.h"

namespace {

// A mixed prize is shown by its first symbol, so a list of ids 2 to 5, pic1 and its multiplied
// forms, appears as pic1. Multipliers get one row per value, not per picture: x2, x3 and x5 make
// three rows, and the limit of 2 leaves out the plain forms.
PAY_TABLE(ZDRovoroZuvorIviviPayTableDialog,
          {.anyOf = {{.show = Show::firstSymbol}},
           .multipliers = {.rows = Multipliers::perValue, .atLeast = 2,
                           .row = {.scale = {0.75, 0.85}}}})

PLAIN_TITLE(ZDRovoroZuvorIviviReelsNode,
            {.symbols = {"wild", "pic1", "pic12x", "pic13x", "pic15x",
                         "pic2", "pic22x", "pic23x", "pic25x",
                         "pic3", "pic32x", "pic33x", "pic35x"},
             .tunes = {2},
             .payTable = payTableOf<ZDRovoroZuvorIviviPayTableDialog>})

}
