#pragma once

#include "titles/common/paytable/DeclaredPayTable.h"

#include <limits>

struct MatchedPrize;

// What the titles share that write the coins of a scatter prize onto its symbols.

bool paysScatterCredits(const MatchedPrize& prize);
// At the current bet, with the prize's multiplier.
std::int64_t creditsOfPrize(const ZDReelsNode& title, const MatchedPrize& prize);
// Rounded down, both.
std::int64_t shareOfEachCell(const ZDReelsNode& title, const MatchedPrize& prize);
std::int64_t inTotalBets(const ZDReelsNode& title, std::int64_t credits);

// A pay table in which the many scatter prizes have no rows; one row tells from what to what they
// pay.
class ScatterRangePayTable: public DeclaredPayTable {
protected:
    virtual bool countsForRange(int /*count*/) const { return true; }
    // After the prizes' rows: the scatter, and the text with both ends of the range in total bets.
    // Null where no prize counted.
    Row* makeRangeRow(const std::string& key, paytable::Row look);

    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override;

private:
    std::uint8_t scatter = 0;
    std::int64_t lowest = std::numeric_limits<std::int64_t>::max();
    std::int64_t highest = 0;
};
