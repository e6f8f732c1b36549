#pragma once

#include "slot/machine/paytable/PrizeRows.h"

// Pay table rows of prizes that win a pot: its word, a picture of the title's, stands in place of
// the coins.

// A full line of one symbol.
class PotLineRow: public SinglePayTablePrizeRow {
public:
    using SinglePayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, std::uint8_t symbol, const std::string& word);
};

// The count as a word and the symbol once. Without a pot's word it tells the coins.
class PotCountRow: public AnyPayTablePrizeRow {
public:
    using AnyPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t value, int count,
              const std::string& word);

protected:
    stage::Label* getTextLabel(int count) override;
};
