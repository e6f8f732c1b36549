/*
 * Works out what a scatter prize is worth in credits, for each of its cells and in total bets. The
 * pay table below uses the last of these: as its rows are made it holds back those of the scatters
 * and notes their lowest and highest value, from which `makeRangeRow` writes a single row.
 */
#include "titles/common/prizes/ScatterCredits.h"

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "titles/common/prizes/Lines.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

#include <algorithm>

bool paysScatterCredits(const MatchedPrize& prize)
{
    return isScatterPrize(prize) && isCreditPrize(prize);
}

std::int64_t creditsOfPrize(const ZDReelsNode& title, const MatchedPrize& prize)
{
    return prize.action->value(*title.getSlot()) * prize.multiplier;
}

// 100 credits on 3 cells give 33 each, and the odd one is left out. The prize must have at least
// one cell.
std::int64_t shareOfEachCell(const ZDReelsNode& title, const MatchedPrize& prize)
{
    return creditsOfPrize(title, prize) / static_cast<std::int64_t>(prize.cells.count());
}

std::int64_t inTotalBets(const ZDReelsNode& title, std::int64_t credits)
{
    const int bet = title.getSlot()->totalBet();
    // 250 credits at a bet of 100 are 2; a bet of 0 gives 0 instead of a division by it.
    return bet > 0 ? credits / bet : 0;
}

ZDPayTablePrizeRow* ScatterRangePayTable::makeRangeRow(const std::string& key, paytable::Row look)
{
    // The range starts out reversed, from the largest number to 0, and stays so until a prize
    // counts.
    if (lowest > highest)
        return nullptr;
    look.symbols = {scatter};
    look.text = fillText(LocalizedString(key),
                         {inTotalBets(*reelsNode, lowest), inTotalBets(*reelsNode, highest)});
    return makeRow(look);
}

ZDPayTablePrizeRow* ScatterRangePayTable::createPayTableRowForSingle(std::uint8_t symbol,
                                                                     std::int64_t value, int count,
                                                                     bool scattered)
{
    if (!scattered)
        return DeclaredPayTable::createPayTableRowForSingle(symbol, value, count, scattered);
    // The symbol is noted even when its count stays out of the range. Null then keeps this prize
    // from having a row of its own.
    scatter = symbol;
    if (countsForRange(count)) {
        lowest = std::min(lowest, value);
        highest = std::max(highest, value);
    }
    return nullptr;
}
