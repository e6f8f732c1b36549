#pragma once

#include "slot/machine/paytable/ZDPayTableDialog.h"
#include "titles/common/paytable/PayTableDesign.h"

// The pay table of a title that declares it. For what a design can't say, derive from the declared
// class and override; `addRow(makeRow({...}))` adds a declared row at any moment:
//
//     class ZDSomePayTableDialog: public DeclaredPayTable {
//         PAY_TABLE_DESIGN({.multipliers = noMultiplierRows})
//         void createPayTableRows() override
//         {
//             DeclaredPayTable::createPayTableRows();
//             addRow(stage::create<ZDSomeFootnoteRow>(this));
//         }
//     };
class DeclaredPayTable: public ZDPayTableDialog {
public:
    virtual const PayTableDesign& design() const = 0;
    bool isWildSymbol(std::uint8_t symbol) override;

    // What the prizes have told so far, whether or not they got rows.
    struct Seen {
        std::uint8_t scatter = 0;
        std::int64_t mostFreeSpins = 0;
        int largestMultiplier = 0;
    };
    const Seen& seen() const { return seenSoFar; }

protected:
    // Not added; null when it can't be made.
    Row* makeRow(const paytable::Row& declared);

    void createPayTableRows() override;
    Row* createPayTableRowForPrize(const PrizePattern* pattern, int count,
                                   const PrizeAction* action) override;
    Row* createPayTableRowForFreeSpin(std::uint8_t symbol, std::int64_t spins, int count,
                                      bool scattered) override;
    Row* createPayTableRowForBonus(std::uint8_t symbol, const std::vector<int>& args, int count,
                                   bool scattered) override;
    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool scattered) override;
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override;
    Row* createPayTableRowForMultiplier(std::uint8_t symbol, int multiplier) override;
    void createPayTableMultiplierRows(const Multipliers& multipliers) override;

    void addRowDivider(stage::Vec2 position, stage::Node* page) override;
    void addColDivider(float x, stage::Node* page) override;
    int rowsPerColumn(int rowCount) override;
    int rowsForPage(int page) override;

private:
    struct Prize {
        Symbols symbols;
        std::int64_t value;
        int count;
        bool scattered;
    };

    Row* rowByRules(const std::vector<paytable::PrizeRule>& rules, Prize prize);
    bool passes(const paytable::PrizeTest& test, const Prize& prize);
    Row* prizeRow(paytable::Show show, const Prize& prize);
    Row* singleRow(std::uint8_t symbol, const Prize& prize);
    Row* multiplierRow(const Symbols& symbols, int multiplier);
    Row* contentOf(const paytable::Row& declared);
    Row* picturesAndText(const paytable::Row& declared, const std::string& text);
    stage::Sprite* spriteOf(const paytable::Picture& picture) const;

    Seen seenSoFar;
    bool rightToLeft = false; // the pattern whose row is being made
    int rowDividerCount = 0;
};

// Inside a class that derives from `DeclaredPayTable`. The names of `paytable` need no prefix.
#define PAY_TABLE_DESIGN(...)                                                                      \
    const PayTableDesign& design() const override                                                  \
    {                                                                                              \
        using namespace paytable;                                                                  \
        using paytable::Multipliers, paytable::Row;                                                \
        static const PayTableDesign declared = __VA_ARGS__;                                        \
        return declared;                                                                           \
    }

// A pay table that is nothing but its design. The title names it with
// `.payTable = payTableOf<Class>`.
#define PAY_TABLE(Class, ...)                                                                      \
    class Class: public DeclaredPayTable {                                                         \
    public:                                                                                        \
        PAY_TABLE_DESIGN(__VA_ARGS__)                                                              \
    };
