#pragma once

#include <cstdint>
#include <memory>
#include <vector>

class MatchedPrizeTable;
class PayLine;
class PrizePattern;
class Shortlist;
class Slot;
class Window;

// Patterns that are looked for on each of some lines. A copy shares both.
struct PrizeSet {
    std::vector<std::shared_ptr<PayLine>> lines;
    std::vector<std::shared_ptr<PrizePattern>> patterns;
};

// Everything that a machine pays: its prize sets, in the order in which they are evaluated.
class PayTable {
public:
    PayTable();
    ~PayTable();
    // Lines and patterns are copied too. The lines of the copy look at the same reels as before, or
    // through the given window.
    PayTable(const PayTable& other);
    PayTable(const PayTable& other, const Window& window);
    PayTable& operator=(const PayTable&) = delete;

    void addPrizeSet(std::vector<std::shared_ptr<PayLine>> lines,
                     std::vector<std::shared_ptr<PrizePattern>> patterns);
    const std::vector<PrizeSet>& prizeSets() const { return sets; }

    // What a play costs in bets per line: the bet weights of all lines together.
    int betForLines() const { return lineBets; }

    // Adds every prize that the slot's current stops win. Clearing the table first is the caller's
    // part.
    void matchPrizes(MatchedPrizeTable& table, const Slot& slot);

    // The patterns whose lowest paying count does the given kind of action.
    std::vector<PrizePattern*> getPrizesWithAction(int kind) const;

private:
    std::vector<PrizeSet> sets;
    int lineBets = 0;

    // One for each set, good until a pattern changes.
    std::vector<Shortlist> shortlists;
    unsigned patternChanges = 0;
};
