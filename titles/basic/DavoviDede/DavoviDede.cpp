// Sevens and bars, a double wild and a triple one.

#include "titles/common/Title.h"

namespace {

// Declares a title by data, after the pay table that it names; that table puts the multipliers
// together in one row, with the pictures over the text.
PAY_TABLE(ZDDavoviDedePayTableDialog,
          {.multipliers = {.rows = Multipliers::together,
                           .row = {.text = "PAYTABLE_MANY_MULTIPLIERS_2LINES",
                                   .layout = Arranged::overText, .height = 140}}})

PLAIN_TITLE(ZDDavoviDedeReelsNode,
            {.symbols = {"triplewild", "doublewild", "7blue", "7red", "bar2", "bar"},
             .tunes = {2, 5},
             .payTable = payTableOf<ZDDavoviDedePayTableDialog>})

}
