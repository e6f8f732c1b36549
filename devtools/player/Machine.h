#pragma once

#include "slot/engine/Game.h"
#include "slot/engine/SlotReader.h"

#include <functional>

// Reads a definition from its file and expands its macros. Throws std::exception when the macros
// can't be expanded; empty when there is no such property list.
ValueMap loadDefinition(const std::string& path);

// A machine as its player meets it: the slot of the definition at a game of its own, and the bonus
// machines that a bonus prize sends him to ("bonus1", "bonus2", ..., or "bonus"). Any other bonus
// game, a wheel or a picker, is the title's own: it is counted here, but not played.
class Machine {
public:
    // Throws std::out_of_range when the definition can't be played, and std::runtime_error
    // when it doesn't tell by itself what a spin wins.
    Machine(const ValueMap& definition, int seed);

    Slot& slot() { return *reader.slot; }
    Game& game() { return bank; }

    // Sees every single play, with the slot that it was made on.
    using Watch = std::function<void(Slot&)>;

    // One paid play and everything that follows from it: cascades, free spins, bonus games. The
    // credits won by all of them. Throws std::runtime_error when the free spins never end.
    std::int64_t playRound(const Watch& watch);

    // Whether symbols are drawn anew before each spin, so that the stops alone don't tell the win.
    bool mutates() const;

    // The machine that a bonus prize leads to; nothing when the definition has none.
    Slot* bonusSlot(const BonusPrize& prize);
    // How many bonus prizes have led to no machine so far.
    long ownBonuses() const { return ownBonusCount; }

private:
    std::int64_t playOnce(SlotReader& machine, const Watch& watch);
    std::int64_t playToTheEnd(SlotReader& machine, const Watch& watch);

    Game bank;
    SlotReader reader;
    std::vector<std::unique_ptr<SlotReader>> bonuses;
    long ownBonusCount = 0;
};
