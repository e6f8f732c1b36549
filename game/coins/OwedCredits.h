#pragma once

#include "base/Value.h"
#include "game/record/KeptList.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// The notes behind `OwedCoins`: those of this run by their numbers, and what earlier runs have left
// unpaid.
class OwedCredits {
public:
    struct Owed {
        std::int64_t coins;
        std::string source;
        ValueMap details{};
        int note = 0; // its number
    };

    OwedCredits();

    int add(Owed owed); // never 0
    const Owed* find(int note) const;
    void change(int note, std::int64_t coins);
    std::optional<Owed> take(int note);
    const std::vector<Owed>& all() const { return notes.entries(); }
    // Whichever run has noted it; details count when some are given.
    bool owes(const std::string& source, const ValueMap& details = {}) const;
    // Something that an earlier run has left unpaid; each is given out once.
    std::optional<Owed> takeFromEarlierRun();
    void forgetAll();

private:
    KeptList<Owed> notes;
    int lastNote = 0;
};
