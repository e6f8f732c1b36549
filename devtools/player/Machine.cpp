/*
 * Loads a definition and plays it round by round, with the main slot and its bonus slots at one
 * shared `Game`. A round is a paid play followed by free ones until none are left, and a bonus
 * prize runs its own machine to the end before the round goes on. `playOnce` and `playToTheEnd`
 * call each other for that, but only prizes of the main slot lead on to a machine, so this goes no
 * deeper than one bonus game.
 */
#include "devtools/player/Machine.h"

#include "base/Files.h"
#include "base/PropertyList.h"
#include "slot/engine/CascadingSlot.h"
#include "slot/engine/DefinitionCheck.h"
#include "slot/engine/DefinitionKeys.h"
#include "slot/engine/DefinitionMacros.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr int mostFreePlays = 1'000'000;

void prepare(const SlotReader& machine, Game& bank)
{
    if (machine.hasStretchedWild())
        throw std::runtime_error("only the title knows what a stretched wild wins");
    if (!machine.slot->multiway() && !machine.definition.count("paylines"))
        throw std::runtime_error("only the title knows its pay lines");
    machine.slot->setGame(bank);
}

}

ValueMap loadDefinition(const std::string& path)
{
    Value definition = propertylist::parse(readFile(path));
    if (definition.asMap().count("Define")) {
        // A copy, because the expansion rewrites the definition that holds the map.
        const ValueMap defines = definition.asMap().at("Define").asMap();
        replaceDefines(definition, defines);
    }
    return definition.asMap();
}

Machine::Machine(const ValueMap& definition, int seed): reader(definition, {}, {}, true)
{
    // The order of the keys matters: `bonusSlot` finds a machine by its place in this list.
    for (const std::string& key : bonusMachineKeys(definition))
        bonuses.push_back(
            std::make_unique<SlotReader>(requiredMap(definition, key), SlotReader::PayLineMasks()));
    bank.setSeed(seed);
    prepare(reader, bank);
    for (const auto& bonus : bonuses)
        prepare(*bonus, bank);
}

bool Machine::mutates() const
{
    return !reader.mutationRules.empty()
        || std::any_of(bonuses.begin(), bonuses.end(),
                       [](const auto& bonus) { return !bonus->mutationRules.empty(); });
}

Slot* Machine::bonusSlot(const BonusPrize& prize)
{
    // Prizes count from 1, so index 1 is the first machine; 0 and numbers past the end lead to
    // none.
    const int index = prize.bonusIndex - 1;
    const bool exists = index >= 0 && index < static_cast<int>(bonuses.size());
    return exists ? bonuses[index]->slot.get() : nullptr;
}

std::int64_t Machine::playRound(const Watch& watch)
{
    // A statement of its own, since the operands of `+` have no fixed order and the free spins
    // must be won before they are played.
    const std::int64_t paidPlay = playOnce(reader, watch);
    return paidPlay + playToTheEnd(reader, watch);
}

std::int64_t Machine::playToTheEnd(SlotReader& machine, const Watch& watch)
{
    std::int64_t won = 0;
    // Read anew each time, so that spins won on the way are played too.
    for (int plays = 0; machine.slot->outcome().freeSpins > 0; plays++) {
        if (plays == mostFreePlays)
            throw std::runtime_error("the free spins never end");
        won += playOnce(machine, watch);
    }
    return won;
}

std::int64_t Machine::playOnce(SlotReader& machine, const Watch& watch)
{
    Slot& slot = *machine.slot;
    auto* cascading = dynamic_cast<CascadingSlot*>(&slot);
    // While a cascade is going on its reels must stay as they are. Otherwise the rules start from
    // the original reels, or the changes of one play would pile up on those of the last.
    if (!machine.mutationRules.empty() && !(cascading && cascading->shouldCascade())) {
        slot.reels() = machine.originalReels;
        for (const MutateSymbolsRule& rule : machine.mutationRules)
            rule.apply(slot, nullptr, nullptr, &bank);
        if (cascading)
            cascading->restoreReels(true);
    }
    slot.play();
    watch(slot);

    std::int64_t won = slot.wonCredits();
    // The bonus games are played on other slots, so this list stays as it is while the loop goes
    // through it.
    for (const BonusPrize& prize : slot.outcome().bonuses) {
        // What a bonus prize means inside a bonus game is up to the title.
        Slot* const bonus = &machine == &reader ? bonusSlot(prize) : nullptr;
        if (!bonus) {
            ownBonusCount++;
            continue;
        }
        // The last argument is the number of games: 3 and 10 give 10 free plays.
        bonus->addFreeSpins(prize.args.back());
        won += playToTheEnd(*bonuses[prize.bonusIndex - 1], watch);
    }
    return won;
}
