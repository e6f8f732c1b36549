/*
 * Looks up symbols and numbers for a pay table's design in the table itself or its reels node at
 * the moment of the call, so that a design can name a function where the value depends on the
 * title.
 */
#include "titles/common/PayTableDesign.h"

#include "slot/machine/ZDReelsNode.h"
#include "titles/common/DeclaredPayTable.h"

#include <algorithm>

namespace paytable {

Symbols firstWild(const DeclaredPayTable& table)
{
    const Symbols& wilds = table.getReelsNode()->wildSymbols;
    // A title without wilds gets an empty list, since front() needs at least one element.
    return wilds.empty() ? Symbols() : Symbols{wilds.front()};
}

Symbols bonusSymbol(const DeclaredPayTable& table)
{
    return {table.getReelsNode()->getBonusSymbol()};
}

Symbols scatterOfPrizes(const DeclaredPayTable& table) { return {table.seen().scatter}; }
std::int64_t largestMultiplier(const DeclaredPayTable& table)
{
    return table.seen().largestMultiplier;
}
std::int64_t mostFreeSpins(const DeclaredPayTable& table) { return table.seen().mostFreeSpins; }
int beforeLastRow(const DeclaredPayTable& table) { return table.getRowCount() - 1; }

// One match is enough, whether by id, full name, beginning, end or part of the name. A test with
// all its lists empty takes no symbol.
bool SymbolTest::takes(std::uint8_t id, const std::string& name) const
{
    using std::ranges::any_of;
    return std::ranges::count(ids, id) > 0 || std::ranges::count(named, name) > 0
        || any_of(startingWith, [&](const std::string& part) { return name.starts_with(part); })
        || any_of(endingWith, [&](const std::string& part) { return name.ends_with(part); })
        || any_of(containing,
                  [&](const std::string& part) { return name.find(part) != name.npos; });
}

}
