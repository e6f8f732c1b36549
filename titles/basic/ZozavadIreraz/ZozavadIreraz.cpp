// Five fruits, each of which may carry the jackpot's mark; any three with that mark win it.

#include "titles/common/Title.h"
#include "titles/common/paytable/JackpotPayTable.h"

namespace {

class ZDZozavadIrerazPayTableDialog: public JackpotPayTable {
    PAY_TABLE_DESIGN({.wilds = {}})

    JackpotRowDesign jackpotRow() const override
    {
        return {.markedSymbols = 5, .heading = "PAYTABLE_FF_JACKPOT",
                .mark = "jackpot", .firstMark = {{50, 0}, {25, 0}},
                .pays = "PAYTABLE_FF_PAYS", .height = 100};
    }
};

PLAIN_TITLE(ZDZozavadIrerazReelNode,
            {.symbols = {"cherry", "cherryj", "lemon", "lemonj", "orange", "orangej",
                         "plum", "plumj", "watermelon", "watermelonj"},
             .tunes = {5, 5, 6, 6},
             .payTable = payTableOf<ZDZozavadIrerazPayTableDialog>})

}
