#pragma once

#include "slot/engine/Cells.h"

#include <atomic>
#include <limits>
#include <map>
#include <memory>
#include <string>
#include <vector>

class PayLine;
class PrizeAction;
class Slot;
struct MatchedPrize;

// Which symbols form a win on a pay line, how they are counted, and what each exact count pays. A
// wild is no notion of its own: it is a member of every pattern that it completes, and one that
// multiplies has a multiplier there.
class PrizePattern {
public:
    enum Kind { First, Last, Scatter, ScatterInLine, FstScatter, LstScatter, FirstColumn };

    PrizePattern(int index, const SymbolSet& symbols, std::string name,
                 int maxMatchingsPerReel = std::numeric_limits<int>::max());
    virtual ~PrizePattern();
    PrizePattern& operator=(const PrizePattern&) = delete;

    virtual std::unique_ptr<PrizePattern> clone() const = 0;
    virtual int kind() const = 0;

    // How many matches the prepared line has by the pattern's rule; adds the winning cells and
    // multiplies the win's multiplier into the one given.
    virtual int matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const = 0;
    int matchingsOn(const PayLine& line, CellSet& cells) const;

    // The whole test. False, with the prize untouched, when nothing matches; false, with the prize
    // written but without an action, when that many matches pay nothing.
    bool matchOn(const PayLine& line, MatchedPrize& prize) const;

    int index() const { return number; }
    const std::string& name() const { return title; }
    // The members as a set, and in the order in which they were added.
    const SymbolSet& symbolSet() const { return members; }
    const std::vector<std::uint8_t>& symbols() const { return memberList; }
    void addSymbol(std::uint8_t symbol);

    // How much one such symbol multiplies the win, and for how many matches it counts; both 1
    // unless set.
    int multiplierFor(std::uint8_t symbol) const { return entryOr1(multiplierTable, symbol); }
    void setMultiplierFor(int value, std::uint8_t symbol);
    const std::map<std::uint8_t, int>& multipliers() const { return multiplierTable; }
    void removeMultipliers();
    int matchingsFor(std::uint8_t symbol) const { return entryOr1(matchingsTable, symbol); }
    void setMatchingsFor(int value, std::uint8_t symbol);
    const std::map<std::uint8_t, int>& matchings() const { return matchingsTable; }

    // What a single column may add at most, where the rule goes by columns.
    int maxMatchingsPerReel() const { return matchingsCap; }
    void setMaxMatchingsPerReel(int value);
    int maxMultiplierPerReel() const { return multiplierCap; }
    void setMaxMultiplierPerReel(int value);

    // On an all-ways machine the patterns of one exclusive kind compete for a single prize.
    int excluisveKind() const { return exclusive; }
    void setExclusiveKind(int value) { exclusive = value; }

    // What exactly so many matches do; an earlier action for the same count is replaced.
    void addAction(int count, std::unique_ptr<PrizeAction> action);
    const std::map<int, std::unique_ptr<PrizeAction>>& actions() const { return actionTable; }

    // Counts every change made to any pattern in a way that can alter what it matches. Whoever
    // keeps something worked out from patterns compares it.
    static unsigned changes() { return changeCount.load(std::memory_order_relaxed); }

protected:
    // Copies everything, the actions included.
    PrizePattern(const PrizePattern& other);

    // Takes one symbol of the line, or one column's members together, into the count, the cells and
    // the multiplier; false when there is no member.
    bool takeSymbol(const PayLine& line, std::size_t place, int& count, CellSet& cells,
                    int& multiplier) const;
    bool takeColumn(const PayLine& line, int column, int& count, CellSet& cells,
                    int& multiplier) const;
    // What a column adds, within the caps.
    void take(int matchings, int times, int& count, int& multiplier) const;

private:
    static int entryOr1(const std::map<std::uint8_t, int>& table, std::uint8_t symbol)
    {
        if (table.empty())
            return 1;
        const auto found = table.find(symbol);
        return found == table.end() ? 1 : found->second;
    }

    static void changed() { changeCount.fetch_add(1, std::memory_order_relaxed); }
    static std::atomic<unsigned> changeCount;

    SymbolSet members;
    std::vector<std::uint8_t> memberList;
    std::map<std::uint8_t, int> multiplierTable;
    std::map<std::uint8_t, int> matchingsTable;
    int matchingsCap;
    int multiplierCap = std::numeric_limits<int>::max();
    int number;
    int exclusive;
    std::string title;
    std::map<int, std::unique_ptr<PrizeAction>> actionTable;
};

// The run of members from the line's first symbol.
class FirstPrizePattern: public PrizePattern {
public:
    using PrizePattern::matchingsOn;
    using PrizePattern::PrizePattern;
    std::unique_ptr<PrizePattern> clone() const override;
    int kind() const override { return First; }
    int matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const override;
};

// The run of members back from the line's last symbol.
class LastPrizePattern: public PrizePattern {
public:
    using PrizePattern::matchingsOn;
    using PrizePattern::PrizePattern;
    std::unique_ptr<PrizePattern> clone() const override;
    int kind() const override { return Last; }
    int matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const override;
};

// Members anywhere.
class ScatterPrizePattern: public PrizePattern {
public:
    using PrizePattern::matchingsOn;
    using PrizePattern::PrizePattern;
    std::unique_ptr<PrizePattern> clone() const override;
    int kind() const override { return Scatter; }
    int matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const override;
};

// Members anywhere on an ordinary line.
class ScatterInLinePrizePattern: public ScatterPrizePattern {
public:
    using ScatterPrizePattern::ScatterPrizePattern;
    std::unique_ptr<PrizePattern> clone() const override;
    int kind() const override { return ScatterInLine; }
};

// Adjacent columns with a member, from the first column: the all-ways rule. Each column counts
// once, and its members multiply the win, which makes the multiplier the number of ways.
class FstScatterPrizePattern: public PrizePattern {
public:
    FstScatterPrizePattern(int index, const SymbolSet& symbols, std::string name)
        : PrizePattern(index, symbols, std::move(name), 1)
    {
    }
    using PrizePattern::matchingsOn;
    std::unique_ptr<PrizePattern> clone() const override;
    int kind() const override { return FstScatter; }
    int matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const override;
};

// The same from the last column.
class LstScatterPrizePattern: public PrizePattern {
public:
    LstScatterPrizePattern(int index, const SymbolSet& symbols, std::string name)
        : PrizePattern(index, symbols, std::move(name), 1)
    {
    }
    using PrizePattern::matchingsOn;
    std::unique_ptr<PrizePattern> clone() const override;
    int kind() const override { return LstScatter; }
    int matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const override;
};

// Whole columns of members, from the first column.
class FirstColumnPrizePattern: public PrizePattern {
public:
    FirstColumnPrizePattern(int index, const SymbolSet& symbols, std::string name)
        : PrizePattern(index, symbols, std::move(name), 1)
    {
    }
    using PrizePattern::matchingsOn;
    std::unique_ptr<PrizePattern> clone() const override;
    int kind() const override { return FirstColumn; }
    int matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const override;
};

// Those of all prize sets of the slot's pay table, in their order.
std::vector<const PrizePattern*> patternsOf(const Slot& slot);
