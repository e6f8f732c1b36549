/*
 * Rules out prize patterns 64 at a time with bit masks, one bit for a pattern. The constructor
 * files the patterns by symbol, by how they read a line and by how few steps can satisfy them.
 * look() turns the shown symbols into one mask per cell, so it has to run again whenever the
 * window shows something else, before lines are judged. The judging goes no further than three
 * steps, so a pattern that needs five members stays on the list after three.
 */
#include "slot/engine/Shortlist.h"

#include "slot/engine/PrizePattern.h"

#include <algorithm>

namespace {

bool readsColumns(const PrizePattern& pattern)
{
    return pattern.kind() == PrizePattern::FstScatter || pattern.kind() == PrizePattern::LstScatter
        || pattern.kind() == PrizePattern::FirstColumn;
}

// The fewest members, or columns with members, for which the pattern can have an action.
int leastSteps(const PrizePattern& pattern)
{
    int matchingsPerStep = 1;
    if (readsColumns(pattern))
        matchingsPerStep = std::max(1, pattern.maxMatchingsPerReel());
    else
        for (const auto& [symbol, matchings] : pattern.matchings())
            matchingsPerStep = std::max(matchingsPerStep, matchings);
    const int leastCount = std::max(1, pattern.actions().begin()->first);
    // Rounds up: a least count of 5 with 2 matchings per step gives (5 - 1) / 2 + 1 = 3 steps.
    // Taking the largest matchings of any symbol above keeps this a lower bound.
    return (leastCount - 1) / matchingsPerStep + 1;
}

}

Shortlist::Shortlist(const std::vector<std::shared_ptr<PrizePattern>>& patterns)
    : groups((patterns.size() + 63) / 64)
{
    for (std::size_t i = 0; i < patterns.size(); i++) {
        const PrizePattern& pattern = *patterns[i];
        if (pattern.actions().empty())
            continue;
        Group& group = groups[i / 64];
        // Pattern 70 is bit 6 of group 1, which forEach() turns back into 1 * 64 + 6.
        const Patterns bit = Patterns(1) << i % 64;
        for (const std::uint8_t symbol : pattern.symbols())
            group.with[symbol] |= bit;
        // A pattern content with one step is also content with two, so it gets both bits; one that
        // needs three or more gets neither.
        for (int steps = leastSteps(pattern); steps <= 2; steps++)
            group.content[steps - 1] |= bit;
        switch (pattern.kind()) {
        case PrizePattern::First: group.runs |= bit; break;
        case PrizePattern::Last: group.backRuns |= bit; break;
        case PrizePattern::LstScatter: group.backColumnRuns |= bit; break;
        case PrizePattern::FstScatter:
        case PrizePattern::FirstColumn: group.columnRuns |= bit; break;
        default: group.anywhere |= bit;
        }
    }
}

void Shortlist::look(const Window& window, const ShownSymbols& shown)
{
    const int cells = window.width() * window.height();
    for (Group& group : groups)
        for (int cell = 0; cell < cells; cell++)
            group.at[cell] = group.with[shown[cell]];
}

Shortlist::Patterns Shortlist::otherCandidates(const Group& group, const PayLine& line)
{
    const auto& cells = line.visibleCells();
    const int count = static_cast<int>(cells.size());
    Patterns found = 0;
    if (group.backRuns)
        found |= lasting(group.backRuns, group.content, count,
                         [&](int step) { return group.at[cells[count - 1 - step]]; });
    if (group.anywhere)
        found |= scattered(group, line);
    if (group.columnRuns | group.backColumnRuns) {
        const auto& ends = line.columnEnds();
        const int columns = static_cast<int>(ends.size());
        const auto inColumn = [&](int column) {
            Patterns members = 0;
            for (int i = column > 0 ? ends[column - 1] : 0; i < ends[column]; i++)
                members |= group.at[cells[i]];
            return members;
        };
        found |= lasting(group.columnRuns, group.content, columns, inColumn);
        found |= lasting(group.backColumnRuns, group.content, columns,
                         [&](int step) { return inColumn(columns - 1 - step); });
    }
    return found;
}

// Counts the members of every pattern at once, up to three.
Shortlist::Patterns Shortlist::scattered(const Group& group, const PayLine& line)
{
    Patterns once = 0;
    Patterns twice = 0;
    Patterns thrice = 0;
    for (const std::uint8_t cell : line.visibleCells()) {
        const Patterns members = group.at[cell];
        // From the highest count down, so that a cell raises a pattern by one only; with once
        // updated first, a single cell would count as two.
        thrice |= twice & members;
        twice |= once & members;
        once |= members;
    }
    return group.anywhere & once & (twice | group.content[0]) & (thrice | group.content[1]);
}
