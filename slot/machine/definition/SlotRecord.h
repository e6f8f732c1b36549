#pragma once

#include "slot/engine/MutateSymbolsRule.h"
#include "slot/engine/Slot.h"

#include <functional>

class SlotReader;

// One of a title's slots, the main one or that of a bonus, with what it takes to change its strips
// from spin to spin.
struct SlotRecord {
    // Takes the reader's slot. Throws std::out_of_range when no screen can show it.
    explicit SlotRecord(SlotReader& reader);

    // Changes the strips as the rules say, from the strips before any change. The forced
    // replacements hold this once.
    void mutate();

    std::unique_ptr<Slot> slot;
    std::vector<MutateSymbolsRule> rules;
    std::vector<Reel> unmutatedReels;
    MutateSymbolsRule::Mutations mutations; // of the last time
    MutateSymbolsRule::Mutations forced;
};

// For checking a definition: whether the prizes of one among many spins fit. A copy of the slot
// makes them, with draws of its own.
bool anyTrialSpin(const Slot& slot, const std::function<bool(MatchedPrizeTable&)>& fits);
bool winsFreeSpins(MatchedPrizeTable& won);
// False when it wins more of them at every stop.
bool freeSpinsCanEnd(const Slot& slot);
