#pragma once

#include "base/Value.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

// Coins that the player has won but gets only when a dialog closes, a banner ends or a wheel
// stops. They are noted on the device before the show begins; when the app is killed meanwhile,
// the next run pays them.
//
// Nothing here writes a file: the notes go there together with the player's record, so that coins
// and notes always agree.
class OwedCredits {
public:
    struct Owed {
        std::int64_t coins;
        std::string source;
        bool operator==(const Owed&) const = default;
    };

    void add(const Owed& owed);
    // The coins have been credited. Coins that nobody has noted change nothing.
    void settle(const Owed& paid);
    // Whatever is owed for that in this run is paid otherwise, or not due any more.
    void forget(const std::string& source);
    bool owes(const std::string& source) const;
    // Something that an earlier run has left unpaid; each is given out once.
    std::optional<Owed> takeFromEarlierRun();
    void forgetAll();

private:
    void read();
    void keep() const;

    bool isRead = false;
    std::vector<Owed> earlier;
    std::vector<Owed> current;
};
