// Four suits, each also with a star; a line of stars is the jackpot, whatever their suits.

#include "titles/common/Title.h"
#include "titles/common/paytable/JackpotPayTable.h"

namespace {

class ZDVoziZorEreviPayTableDialog: public JackpotPayTable {
    PAY_TABLE_DESIGN({.wilds = {}, .rowsPerColumn = 3})

    JackpotRowDesign jackpotRow() const override
    {
        return {.markedSymbols = 4, .heading = "PAYTABLE_VOZIZOREREVI_JACKPOT",
                .mark = "davad", .firstMark = {{50, -16}, {25, -8}},
                .pays = "PAYTABLE_VOZIZOREREVI_PAYS"};
    }
};

PLAIN_TITLE(ZDVoziZorEreviReelsNode,
            {.symbols = {"club", "clubvegas", "diamond", "diamondvegas",
                         "heart", "heartvegas", "spade", "spadevegas"},
             .tunes = {2, 5, 6},
             .payTable = payTableOf<ZDVoziZorEreviPayTableDialog>})

}
