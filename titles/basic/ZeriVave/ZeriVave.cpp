// Sevens and maracas come single, double and triple: up to nine of them fit on a line.

#include "slot/machine/paytable/PrizeRows.h"
#include "titles/common/Title.h"

#include <algorithm>

namespace {

// Ids count from 1 in the order of the title's symbol list, so 4 is "7" and 7 is "maracas".
// Reordering that list means changing both constants.
constexpr std::uint8_t sevenSymbol = 4;
constexpr std::uint8_t maracasSymbol = 7;

class ZDZeriVavePayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.rowsPerPage = 10})

private:
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        Symbols shown;
        // The seven is tried first, and the empty check keeps it if the set holds both. A set with
        // neither leaves shown empty.
        for (const std::uint8_t plain : {sevenSymbol, maracasSymbol})
            if (shown.empty() && std::ranges::count(symbols, plain) > 0)
                shown = {plain};
        return stage::create<ZDSplitSymbolPayTablePrizeRow>(this, shown, value, count);
    }
};

PLAIN_TITLE(ZDZeriVaveReelsNode,
            {.symbols = {"wild", "7x3", "7x2", "7", "maracasx3", "maracasx2", "maracas", "bar",
                         "trumpet"},
             .tunes = {2},
             .payTable = payTableOf<ZDZeriVavePayTableDialog>})

}
