/*
 * Answers questions about a slot's pay table: what a pattern pays, which pattern belongs to a
 * symbol and which symbols multiply. A pattern's actions are keyed by the number of matchings, and
 * a number without an entry pays 0. Searches by name or test go through patternPay, those by
 * symbol through patternOf, and the first pattern found decides in both.
 */
#include "titles/common/prizes/Patterns.h"

#include "slot/engine/PrizeAction.h"
#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"

#include <algorithm>
#include <ranges>

namespace {

// Takes the first entry, so the pattern must have an action; patternOf passes over those without.
const PrizeAction& leastActionOf(const PrizePattern& pattern)
{
    return *pattern.actions().begin()->second;
}

const PrizePattern* patternOf(const Slot& slot, std::uint8_t symbol, PrizeAction::Kind kind)
{
    // Later sets go first, but within a set the patterns keep their order. Only the first action's
    // kind is compared, so a pattern whose other actions are of that kind isn't found by them.
    for (const PrizeSet& set : slot.payTable()->prizeSets() | std::views::reverse)
        for (const auto& pattern : set.patterns)
            if (pattern->symbolSet()[symbol] && !pattern->actions().empty()
                && leastActionOf(*pattern).kind() == kind)
                return pattern.get();
    return nullptr;
}

}

bool isNamed(const PrizePattern& pattern, const std::string& words)
{
    return pattern.name().find(words) != std::string::npos;
}

// The number must match exactly: with entries for 3 and 5, asking for 4 gives 0.
std::int64_t payFor(const Slot& slot, const PrizePattern& pattern, int matchings)
{
    const auto action = pattern.actions().find(matchings);
    return action == pattern.actions().end() ? 0 : action->second->value(slot);
}

// The first fitting pattern decides even if it pays 0 for this number; later ones aren't tried.
std::int64_t patternPay(const Slot& slot, const PatternTest& fits, int matchings)
{
    for (const PrizePattern* pattern : patternsOf(slot))
        if (fits(*pattern))
            return payFor(slot, *pattern, matchings);
    return 0;
}

std::int64_t patternPay(const Slot& slot, const std::string& words, int matchings)
{
    const auto fits = [&](const PrizePattern& pattern) { return isNamed(pattern, words); };
    return patternPay(slot, fits, matchings);
}

// Looks only in the first set, and takes the window's width as the number of matchings: on five
// reels, the entry for 5. The bet per line is the caller's, not the slot's own.
std::int64_t fullLinePay(const Slot& slot, std::size_t pattern, int betPerLine)
{
    const auto& sets = slot.payTable()->prizeSets();
    if (sets.empty() || pattern >= sets.front().patterns.size())
        return 0;
    const auto& actions = sets.front().patterns[pattern]->actions();
    const auto action = actions.find(slot.window().width());
    return action == actions.end() ? 0 : action->second->value(betPerLine, slot.betForLines());
}

std::int64_t prizeForOne(const ZDReelsNode& title, std::uint8_t symbol)
{
    // Asking for an entry for 1 here keeps patternPay from stopping at a scatter pattern that
    // needs more symbols.
    const auto paysAlone = [symbol](const PrizePattern& pattern) {
        return pattern.kind() == PrizePattern::Scatter && pattern.symbolSet()[symbol]
            && pattern.actions().contains(1);
    };
    return patternPay(*title.getSlot(), paysAlone, 1);
}

const PrizePattern* payingPatternOf(const Slot& slot, std::uint8_t symbol)
{
    return patternOf(slot, symbol, PrizeAction::Credits);
}

// 0 if no pattern pays credits for the symbol.
std::int64_t leastPayOf(const Slot& slot, std::uint8_t symbol)
{
    const PrizePattern* const pattern = payingPatternOf(slot, symbol);
    return pattern ? leastActionOf(*pattern).value(slot) : 0;
}

int bonusArgumentOf(const Slot& slot, std::uint8_t symbol)
{
    const PrizePattern* const pattern = patternOf(slot, symbol, PrizeAction::Bonus);
    // The cast holds because patternOf has compared the kind of this same action. The bonus must
    // have at least one argument.
    return pattern ? static_cast<const GoToBonusAction&>(leastActionOf(*pattern)).args().front()
                   : 0;
}

std::map<std::uint8_t, int> multiplyingSymbols(const Slot& slot)
{
    std::map<std::uint8_t, int> most;
    for (const PrizePattern* pattern : patternsOf(slot))
        for (const auto& [symbol, multiplier] : pattern->multipliers())
            if (multiplier >= 2)
                most[symbol] = std::max(most[symbol], multiplier);
    return most;
}

void requireOfBonuses(const Definition& definition, const Slot& slot,
                      const std::function<bool(const GoToBonusAction&)>& holds,
                      const std::string& otherwise)
{
    // Goes through every action of a pattern, not just the first, and passes over those that are
    // no bonus.
    for (const PrizePattern* pattern : patternsOf(slot))
        for (const auto& [count, action] : pattern->actions())
            if (const auto* bonus = dynamic_cast<const GoToBonusAction*>(action.get()))
                definition.require(holds(*bonus), pattern->name(), otherwise);
}
