// The wild, the three sevens and the bar each come plain and with x2 to x5.

#include "titles/common/Title.h"

#include <algorithm>
#include <set>

namespace {

// Shows a pay table in which one picture stands for a symbol's plain and multiplied forms. Sets of
// five leave their first symbol in `groupLeaderSymbols`, and a mixed set is then drawn with those
// leaders, so the sets of five have to come before the mixed ones.
constexpr std::size_t formsOfASymbol = 5;

// The plain form of a symbol stands for all five.
class ZDVuvaviVezuPayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({})

private:
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        const std::uint8_t first = symbols.front();
        if (isWildSymbol(first))
            return createPayTableRowForSingle(first, value, count, true);
        // The forms of a symbol are neighbours in the list: `7b` to `7bx5` are 6 to 10, so 6
        // becomes the leader.
        if (symbols.size() == formsOfASymbol) {
            groupLeaderSymbols.push_back(first);
            return createPayTableRowForSingle(first, value, count, false);
        }
        // Looking for the first leader is enough to tell a set built of whole groups; without any
        // leader the set is shown as it is.
        const bool isOfGroups = !groupLeaderSymbols.empty()
            && std::ranges::count(symbols, groupLeaderSymbols.front()) > 0;
        return ZDPayTableDialog::createPayTableRowForAny(isOfGroups ? groupLeaderSymbols : symbols,
                                                         value, count);
    }

    void createPayTableMultiplierRows(const Multipliers& multipliers) override
    {
        // Several symbols share a factor, so `insert` lets only the first `x2` make a row, and so
        // on. Plain symbols with factor 1 get none.
        std::set<int> shown;
        for (const auto& [symbol, factor] : multipliers)
            if (factor > 1 && shown.insert(factor).second)
                addRow(makeRow({.pictures = {{.name = "x" + std::to_string(factor), .scale = 0.66}},
                                .text = "PAYTABLE_MULTIPLIES", .number = factor}));
    }

    Symbols groupLeaderSymbols;
};

PLAIN_TITLE(ZDVuvaviVezuReelsNode,
            {.symbols = {"wild", "wildx2", "wildx3", "wildx4", "wildx5",
                         "7b", "7bx2", "7bx3", "7bx4", "7bx5",
                         "7g", "7gx2", "7gx3", "7gx4", "7gx5",
                         "7r", "7rx2", "7rx3", "7rx4", "7rx5",
                         "bar1", "bar1x2", "bar1x3", "bar1x4", "bar1x5"},
             .tunes = {2, 6},
             .payTable = payTableOf<ZDVuvaviVezuPayTableDialog>})

}
