#pragma once

#include "slot/machine/paytable/PrizeRows.h"
#include "titles/common/paytable/DeclaredPayTable.h"

// Of a machine without wilds in which each symbol is followed by a form with a mark; a line of
// marks wins the jackpot.
struct JackpotRowDesign {
    std::size_t markedSymbols = 0;
    std::string heading{}; // a key
    std::string mark{}; // a picture
    Place firstMark{};
    std::string pays{}; // a key
    int height = 0;
};

// A heading, the marks, and under them what they pay.
class JackpotRow: public SinglePayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, const JackpotRowDesign& design, std::int64_t value,
              int count);
};

// In the rows of all other prizes the plain symbols stand for both forms.
class JackpotPayTable: public DeclaredPayTable {
protected:
    virtual JackpotRowDesign jackpotRow() const = 0;

    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override;
};
