#pragma once

#include "slot/machine/paytable/PrizeRows.h"
#include "titles/common/paytable/PayTableDesign.h"

// The kinds of prize rows that only a title's design asks for.

// An "any" row whose symbols lie as the design says.
class DeclaredAnyRow: public AnyPayTablePrizeRow {
public:
    using AnyPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, const Symbols& symbols, std::int64_t value, int count,
              const paytable::AnyOfLayout& layout);

protected:
    stage::Vec2 getSymbolPos(int index) override;

private:
    paytable::AnyOfLayout layout;
};

// The count as a word, a large symbol, and coins or free games.
class CountWordRow: public ZDPayTablePrizeRow {
public:
    enum class Pays { coins, freeGames };

    using ZDPayTablePrizeRow::init;
    bool init(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t value, int count,
              Pays pays, const paytable::CountWordRows& look);
};
