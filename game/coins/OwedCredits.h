#pragma once

#include "base/Value.h"

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

// The notes behind `OwedCoins`: those of this run by their numbers, and what earlier runs have left
// unpaid.
//
// Nothing here writes a file: the notes go there together with the player's record, so that coins
// and notes always agree.
class OwedCredits {
public:
    struct Owed {
        std::int64_t coins;
        std::string source;
        ValueMap details{};
    };

    int add(const Owed& owed); // never 0
    const Owed* find(int note) const;
    void change(int note, std::int64_t coins);
    std::optional<Owed> take(int note);
    bool owes(const std::string& source) const;
    // Something that an earlier run has left unpaid; each is given out once.
    std::optional<Owed> takeFromEarlierRun();
    void forgetAll();

private:
    void read();
    void keep() const;

    bool isRead = false;
    std::vector<Owed> earlier;
    std::map<int, Owed> current;
    int lastNote = 0;
};
