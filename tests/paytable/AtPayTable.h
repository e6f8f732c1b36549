#pragma once

#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "tests/support/AtMachine.h"

// A machine of three reels that pays what the test says, at 1 a line. Its symbols are 1 (the wild)
// to 7.
class AtPayTable: public AtMachine {
protected:
    using Lines = std::vector<std::string>;

    AtPayTable();
    void sitDown();

    // Each count pays so many coins.
    template<class Pattern = FirstPrizePattern>
    PrizePattern& pays(const std::vector<std::uint8_t>& symbols, const std::map<int, int>& coins,
                       const std::string& name = "")
    {
        auto pattern = std::make_shared<Pattern>(0, SymbolSet(), name);
        for (const std::uint8_t symbol : symbols)
            pattern->addSymbol(symbol);
        for (const auto& [count, amount] : coins)
            pattern->addAction(count, std::make_unique<PayCreditsTimesBetAction>(amount));
        return add(pattern);
    }

    template<class Table = ZDPayTableDialog>
    Table* open()
    {
        Table* table = stage::create<Table>(&reels());
        table->open();
        frame();
        return table;
    }

    // A row as it reads from left to right, symbols as their ids: "<2> <2> - 40".
    std::string read(stage::Node* row) const;
    // All rows, column by column and from the top.
    Lines read(const ZDPayTableDialog* table) const;

private:
    PrizePattern& add(std::shared_ptr<PrizePattern> pattern);
};
