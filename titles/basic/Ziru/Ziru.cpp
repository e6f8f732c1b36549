// No lines: three or more of a kind pay wherever they stand.

#include "titles/common/Title.h"

#include <algorithm>

namespace {

constexpr int countsOfASymbol = 7; // from nine down to three

// Here a row's place is a key to sort by, so that each symbol gets a column.
class ZDZiruPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.singles = {{.show = Show::split}},
                      .rows = {{.text = "PAYTABLE_ZIRU_PRIZES", .place = 66}},
                      .rowsPerColumn = countsOfASymbol})

private:
    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override
    {
        Row* const row
            = DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
        if (row)
            row->requestedIndex = symbol * countsOfASymbol - count - 4;
        return row;
    }

    void placePayTableRows() override
    {
        std::ranges::stable_sort(rows, {}, [](const auto& row) { return row->requestedIndex; });
        buildPages(numberOfPages());
        fillPages(rows);
    }
};

PLAIN_TITLE(ZDZiruReelsNode,
            {.symbols = {"bee", "7yellow", "flower", "poison", "bar"},
             .tunes = {2},
             .payTable = payTableOf<ZDZiruPayTableDialog>,
             .extraLines = {isScatterPrize, ExtraLines::allAfterLines}})

}
