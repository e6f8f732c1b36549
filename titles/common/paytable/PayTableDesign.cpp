/*
 * Ready-made functions for the `Worked` fields of a design: each is called with the table when a
 * row is made, and reads the reels node or what the table has gathered from the prizes so far.
 */
#include "titles/common/paytable/PayTableDesign.h"

#include "slot/machine/ZDReelsNode.h"
#include "titles/common/paytable/DeclaredPayTable.h"

namespace paytable {

const MultiplierRows noMultiplierRows{.rows = Multipliers::none};

Symbols firstWild(const DeclaredPayTable& table)
{
    const Symbols& wilds = table.getReelsNode()->wildSymbols;
    // A machine without wilds gives an empty list, as front() needs an element.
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

}
