/*
 * Evaluates the prize sets of a machine. A shortlist for each set picks the patterns worth trying
 * on a line, and those that match add their prizes to the table. The shortlists are a cache, built
 * by matchPrizes() and dropped when a set is added or a pattern has changed.
 */
#include "slot/engine/PayTable.h"

#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Shortlist.h"
#include "slot/engine/Slot.h"

#include <utility>

// Defined here because the vector of shortlists needs their complete type, which the header merely
// declares.
PayTable::PayTable() = default;
PayTable::~PayTable() = default;

PayTable::PayTable(const PayTable& other): sets(other.sets), lineBets(other.lineBets)
{
    // Copying the sets has copied shared pointers; each is now replaced by a copy of what it
    // points to. A line or pattern that two sets share becomes two.
    for (PrizeSet& set : sets) {
        for (auto& line : set.lines)
            line = std::make_shared<PayLine>(*line);
        for (auto& pattern : set.patterns)
            pattern = pattern->clone();
    }
}

PayTable::PayTable(const PayTable& other, const Window& window): PayTable(other)
{
    for (PrizeSet& set : sets)
        for (auto& line : set.lines)
            line = std::make_shared<PayLine>(*line, window);
}

void PayTable::addPrizeSet(std::vector<std::shared_ptr<PayLine>> lines,
                           std::vector<std::shared_ptr<PrizePattern>> patterns)
{
    // The bets have to be read before the lines are moved away below.
    for (const auto& line : lines)
        lineBets = cappedSum(lineBets, line->bet());
    sets.push_back({std::move(lines), std::move(patterns)});
    shortlists.clear();
}

void PayTable::matchPrizes(MatchedPrizeTable& table, const Slot& slot)
{
    // A copied table starts without shortlists, so the sizes differ and they are built at its
    // first match. The change count belongs to no single table, so changes to other tables'
    // patterns can cause a rebuild too.
    if (shortlists.size() != sets.size() || patternChanges != PrizePattern::changes()) {
        shortlists.clear();
        for (const PrizeSet& set : sets)
            shortlists.emplace_back(set.patterns);
        patternChanges = PrizePattern::changes();
    }
    const Window& window = slot.window();
    ShownSymbols shown;
    window.read(shown);
    MatchedPrize prize;
    for (std::size_t s = 0; s < sets.size(); s++) {
        shortlists[s].look(window, shown);
        for (const auto& line : sets[s].lines) {
            line->layOut(window);
            bool isPrepared = false;
            shortlists[s].forEach(*line, [&](std::size_t i) {
                // The line's symbols are collected for the first pattern tried on it; a line
                // without candidates is just laid out.
                if (!std::exchange(isPrepared, true))
                    line->prepare(window, shown);
                // One prize serves all patterns, since a successful match overwrites each of its
                // fields.
                if (sets[s].patterns[i]->matchOn(*line, prize))
                    table.addPrize(prize);
            });
        }
    }
}

std::vector<PrizePattern*> PayTable::getPrizesWithAction(int kind) const
{
    std::vector<PrizePattern*> found;
    for (const PrizeSet& set : sets)
        for (const auto& pattern : set.patterns)
            if (!pattern->actions().empty() && pattern->actions().begin()->second->kind() == kind)
                found.push_back(pattern.get());
    return found;
}
