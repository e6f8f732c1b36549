/*
 * Counts how often a pattern's symbols occur on a line and looks up the action for that count.
 * matchOn() calls the subclass's matchingsOn(), which walks the line symbol by symbol or column by
 * column and adds up count, cells and multiplier on the way. The line must have been prepared,
 * since its symbols, cell sets and column ends are read as they stand. Changes that can affect the
 * count or the actions are announced through changed().
 */
#include "slot/engine/PrizePattern.h"

#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/Slot.h"

// One count for all patterns together, atomic so that patterns may be made in several threads at
// once.
std::atomic<unsigned> PrizePattern::changeCount{0};

PrizePattern::PrizePattern(int index, const SymbolSet& symbols, std::string name,
                           int maxMatchingsPerReel)
    : members(symbols), matchingsCap(maxMatchingsPerReel), number(index), exclusive(index),
      title(std::move(name))
{
    // The list repeats the set as symbol ids, so the two have to be changed together.
    for (std::size_t symbol = 0; symbol < symbols.size(); symbol++)
        if (symbols[symbol])
            memberList.push_back(static_cast<std::uint8_t>(symbol));
    changed();
}

PrizePattern::PrizePattern(const PrizePattern& other)
    : members(other.members), memberList(other.memberList), multiplierTable(other.multiplierTable),
      matchingsTable(other.matchingsTable), matchingsCap(other.matchingsCap),
      multiplierCap(other.multiplierCap), number(other.number), exclusive(other.exclusive),
      title(other.title)
{
    // The pattern owns its actions through unique pointers, so a copy needs clones of them.
    for (const auto& [count, action] : other.actionTable)
        actionTable.emplace(count, action->clone());
    changed();
}

PrizePattern::~PrizePattern() = default;

// For callers that do not care about the multiplier. Cells are added to the given set, not
// assigned, so it should come in empty.
int PrizePattern::matchingsOn(const PayLine& line, CellSet& cells) const
{
    int multiplier = 1;
    return matchingsOn(line, cells, multiplier);
}

bool PrizePattern::matchOn(const PayLine& line, MatchedPrize& prize) const
{
    CellSet cells;
    int multiplier = 1;
    const int count = matchingsOn(line, cells, multiplier);
    // Nothing matched: the prize is left as it was, and an action stored for a count of 0 is not
    // looked up.
    if (count == 0)
        return false;
    // The count must have an entry of its own: with actions for 3 and 5, four matchings find none.
    // The prize is then filled in with a null action, and the result is false.
    const auto action = actionTable.find(count);
    prize.matchings = count;
    prize.multiplier = multiplier;
    prize.action = action == actionTable.end() ? nullptr : action->second.get();
    // The prize points to the line, the pattern and its action without owning them, so it must not
    // outlive them.
    prize.payLine = &line;
    prize.pattern = this;
    prize.cells = cells;
    return prize.action;
}

void PrizePattern::addSymbol(std::uint8_t symbol)
{
    members[symbol] = true;
    memberList.push_back(symbol);
    changed();
}

// No change is announced here: a multiplier alters what a prize is worth, not how many matchings
// are counted.
void PrizePattern::setMultiplierFor(int value, std::uint8_t symbol)
{
    multiplierTable[symbol] = value;
}

void PrizePattern::removeMultipliers() { multiplierTable.clear(); }

void PrizePattern::setMatchingsFor(int value, std::uint8_t symbol)
{
    matchingsTable[symbol] = value;
    changed();
}

void PrizePattern::setMaxMatchingsPerReel(int value)
{
    matchingsCap = value;
    changed();
}

void PrizePattern::setMaxMultiplierPerReel(int value) { multiplierCap = value; }

// An action already stored for this count is destroyed, so no matched prize may still point to it.
void PrizePattern::addAction(int count, std::unique_ptr<PrizeAction> action)
{
    actionTable[count] = std::move(action);
    changed();
}

// Adds one symbol to the running totals, or returns false and leaves them alone when it does not
// belong to the pattern. Matchings add up and multipliers multiply: two symbols with multiplier 2
// make 4.
bool PrizePattern::takeSymbol(const PayLine& line, std::size_t place, int& count, CellSet& cells,
                              int& multiplier) const
{
    const std::uint8_t symbol = line.symbols()[place];
    if (!members[symbol])
        return false;
    count = cappedSum(count, matchingsFor(symbol));
    multiplier = cappedProduct(multiplier, multiplierFor(symbol));
    cells |= line.matchings()[place];
    return true;
}

// Within a column the multipliers are added, and between columns they are multiplied: a column
// with 1 and 2 followed by one with 2 gives 3 * 2 = 6, if the cap allows 3.
bool PrizePattern::takeColumn(const PayLine& line, int column, int& count, CellSet& cells,
                              int& multiplier) const
{
    const auto& ends = line.columnEnds();
    int matchings = 0;
    int times = 0;
    // A column begins where the one before it ends, and the first at 0.
    for (int i = column > 0 ? ends[column - 1] : 0; i < ends[column]; i++) {
        const std::uint8_t symbol = line.symbols()[i];
        if (!members[symbol])
            continue;
        matchings = cappedSum(matchings, matchingsFor(symbol));
        times = cappedSum(times, multiplierFor(symbol));
        cells |= line.matchings()[i];
    }
    // Members whose matchings add up to nothing do not make the column count.
    if (matchings <= 0)
        return false;
    take(matchings, times, count, multiplier);
    return true;
}

void PrizePattern::take(int matchings, int times, int& count, int& multiplier) const
{
    // The caps hold for each column, not for the line: with a matchings cap of 1, three matchings
    // in one column count once.
    count = cappedSum(count, std::min(matchingsCap, matchings));
    multiplier = cappedProduct(multiplier, std::min(multiplierCap, times));
}

std::unique_ptr<PrizePattern> FirstPrizePattern::clone() const
{
    return std::make_unique<FirstPrizePattern>(*this);
}

// Stops at the first symbol that does not belong. If A counts 1, a line of A A B A gives 2, and
// the last A is not reached.
int FirstPrizePattern::matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const
{
    int count = 0;
    for (std::size_t i = 0; i < line.symbols().size(); i++)
        if (!takeSymbol(line, i, count, cells, multiplier))
            break;
    return count;
}

std::unique_ptr<PrizePattern> LastPrizePattern::clone() const
{
    return std::make_unique<LastPrizePattern>(*this);
}

int LastPrizePattern::matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const
{
    int count = 0;
    // Compares before it counts down, so the unsigned index ends after 0 instead of wrapping
    // round, and an empty line is not entered.
    for (std::size_t i = line.symbols().size(); i-- > 0;)
        if (!takeSymbol(line, i, count, cells, multiplier))
            break;
    return count;
}

std::unique_ptr<PrizePattern> ScatterPrizePattern::clone() const
{
    return std::make_unique<ScatterPrizePattern>(*this);
}

// Ignores whether a column matched, so gaps do no harm: columns with 1, 0 and 2 matchings give 3
// if the cap is at least 2.
int ScatterPrizePattern::matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const
{
    int count = 0;
    const int columns = static_cast<int>(line.columnEnds().size());
    for (int column = 0; column < columns; column++)
        takeColumn(line, column, count, cells, multiplier);
    return count;
}

std::unique_ptr<PrizePattern> ScatterInLinePrizePattern::clone() const
{
    return std::make_unique<ScatterInLinePrizePattern>(*this);
}

std::unique_ptr<PrizePattern> FstScatterPrizePattern::clone() const
{
    return std::make_unique<FstScatterPrizePattern>(*this);
}

// A column without matchings ends the run: 1, 0 and 2 give 1.
int FstScatterPrizePattern::matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const
{
    int count = 0;
    const int columns = static_cast<int>(line.columnEnds().size());
    for (int column = 0; column < columns; column++)
        if (!takeColumn(line, column, count, cells, multiplier))
            break;
    return count;
}

std::unique_ptr<PrizePattern> LstScatterPrizePattern::clone() const
{
    return std::make_unique<LstScatterPrizePattern>(*this);
}

// The same run from the right: 1, 0 and 2 give 2 if the cap allows it.
int LstScatterPrizePattern::matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const
{
    int count = 0;
    for (int column = static_cast<int>(line.columnEnds().size()) - 1; column >= 0; column--)
        if (!takeColumn(line, column, count, cells, multiplier))
            break;
    return count;
}

std::unique_ptr<PrizePattern> FirstColumnPrizePattern::clone() const
{
    return std::make_unique<FirstColumnPrizePattern>(*this);
}

// A column counts only if each of its visible cells shows a member; otherwise the run ends with
// the columns before it.
int FirstColumnPrizePattern::matchingsOn(const PayLine& line, CellSet& cells, int& multiplier) const
{
    int count = 0;
    int begin = 0;
    for (const int end : line.columnEnds()) {
        // Gathered apart, so that a column with a foreign symbol adds none of its cells to the
        // result.
        CellSet column;
        for (int i = begin; i < end; i++) {
            if (!symbolSet()[line.symbols()[i]])
                return count;
            column |= line.matchings()[i];
        }
        // A column without visible cells passes the loop above untested. It has to end the run
        // here, because the index begin would then read a symbol of a later column or run past the
        // end.
        if (begin == end)
            return count;
        cells |= column;
        // The top symbol speaks for the column.
        const std::uint8_t top = line.symbols()[begin];
        if (matchingsFor(top) < 1)
            return count;
        // The other symbols had only to belong; their own matchings and multipliers are not added.
        take(matchingsFor(top), multiplierFor(top), count, multiplier);
        begin = end;
    }
    return count;
}

// Lists the patterns set by set in the order of evaluation. The pointers are borrowed from the
// slot's pay table, and a pattern that stands in two sets is listed twice.
std::vector<const PrizePattern*> patternsOf(const Slot& slot)
{
    std::vector<const PrizePattern*> patterns;
    for (const PrizeSet& set : slot.payTable()->prizeSets())
        for (const auto& pattern : set.patterns)
            patterns.push_back(pattern.get());
    return patterns;
}
