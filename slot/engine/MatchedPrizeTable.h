#pragma once

#include "slot/engine/Cells.h"

#include <memory>
#include <vector>

class PayLine;
class PrizeAction;
class PrizePattern;
class Slot;

// One prize found by an evaluation of the pay table.
struct MatchedPrize {
    int matchings = 0;
    // Callers may change it before the prize is paid.
    int multiplier = 1;
    const PrizeAction* action = nullptr;
    const PayLine* payLine = nullptr;
    const PrizePattern* pattern = nullptr;
    CellSet cells;
};

// Collects the prizes of one evaluation and keeps only the best of those that compete. Between
// equal prizes the one found first stays.
class MatchedPrizeTable {
public:
    // The slot's bets decide what a prize is worth when it competes.
    explicit MatchedPrizeTable(const Slot& slot): slot(&slot) {}
    virtual ~MatchedPrizeTable() = default;

    // An empty table of the same kind for the same slot.
    virtual std::unique_ptr<MatchedPrizeTable> clone() const = 0;

    void addPrize(const MatchedPrize& prize);
    void clear();
    // The prizes kept, valid until the next prize is added or the table is cleared.
    const std::vector<MatchedPrize*>& prizes();

    // Lets another slot price the prizes: the table of a copied machine.
    void setSlot(const Slot& pricing) { slot = &pricing; }

protected:
    virtual void privateAddPrize(const MatchedPrize& prize) = 0;
    virtual void privateDumpPrizes(std::vector<MatchedPrize*>& list) = 0;
    virtual void privateClear() { records.clear(); }

    // Keeps the prize instead of its rival when it is worth more.
    void compete(MatchedPrize& rival, const MatchedPrize& prize) const;

    const Slot* slot;
    std::vector<MatchedPrize> records;

private:
    std::vector<MatchedPrize*> list;
    bool upToDate = true;
};

// One prize for each pay line, the best first.
class PayLineMatchedPrizeTable: public MatchedPrizeTable {
public:
    using MatchedPrizeTable::MatchedPrizeTable;
    std::unique_ptr<MatchedPrizeTable> clone() const override;

protected:
    void privateAddPrize(const MatchedPrize& prize) override;
    void privateDumpPrizes(std::vector<MatchedPrize*>& list) override;
};

// One prize for each exclusive kind of pattern, in the order of the kinds.
class MultiWayMatchedPrizeTable: public MatchedPrizeTable {
public:
    using MatchedPrizeTable::MatchedPrizeTable;
    std::unique_ptr<MatchedPrizeTable> clone() const override;

protected:
    void privateAddPrize(const MatchedPrize& prize) override;
    void privateDumpPrizes(std::vector<MatchedPrize*>& list) override;
};

// Whether a prize is listed before another: the one worth more at the smallest bet.
bool mpComp(const MatchedPrize* a, const MatchedPrize* b);
