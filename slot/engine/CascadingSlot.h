#pragma once

#include "slot/engine/Slot.h"

#include <set>

// A machine on which a win makes room for the next: the winning cells are taken away, the symbols
// above fall down and new ones follow from the strip. Each such step is a play of its own, paid for
// by a free spin that the win before it gave, and wins more by a growing multiplier. It ends with
// the first play that wins nothing.
class CascadingSlot: public Slot {
public:
    using Slot::Slot;

    std::unique_ptr<Slot> clone() const override { return std::make_unique<CascadingSlot>(*this); }
    bool cascading() const override { return true; }
    void playWithBet(int bet) override;
    void spin() override;
    void pay(MatchedPrizeTable* table) override;

    // What credit prizes are multiplied by at each step; the last one holds for all further steps.
    void setCascadeMultipliers(const std::vector<int>& steps) { multipliers = steps; }
    const std::vector<int>& cascadeMultipliers() const { return multipliers; }
    // The multiplier of the current step; -1 when there are none.
    int cascadeMultiplierIndex() const;
    // Symbols that keep their cells while the others fall.
    void setStickySymbols(const std::set<std::uint8_t>& symbols) { sticky = symbols; }
    const std::set<std::uint8_t>& stickySymbols() const { return sticky; }

    // Whether the next play is a cascade, and how many there have been since the reels spun.
    bool shouldCascade() const { return won; }
    int cascadeIndex() const { return step; }
    // Whether a cascade used up a reel, so that it shows symbol 0.
    bool emptyReels() const { return ranDry; }

    // Puts the reels back as they were before the first cascade, unless one is due. The first call,
    // or one with force, takes the current reels as those to come back to.
    void restoreReels(bool force);

private:
    void cascade();
    void refill(int column, const CellSet& winning);

    int step = 0;
    std::vector<int> multipliers;
    std::set<std::uint8_t> sticky;
    std::vector<Reel> fullReels;
    bool won = false;
    bool ranDry = false;
};

// The same machine paying all ways.
class MultiWayCascadingSlot: public CascadingSlot {
public:
    MultiWayCascadingSlot(int width, int height, const std::string& tableKind)
        : CascadingSlot(width, height, tableKind.empty() ? "MultiWay" : tableKind)
    {
    }

    std::unique_ptr<Slot> clone() const override
    {
        return std::make_unique<MultiWayCascadingSlot>(*this);
    }
    bool multiway() const override { return true; }
};
