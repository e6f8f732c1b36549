#pragma once

#include "base/Value.h"

#include <cstdint>
#include <functional>
#include <iosfwd>
#include <set>
#include <string>
#include <vector>

class ZDReelsNode;

// One bet and all that comes of it, until the machine is at rest again.
struct Round {
    // What it takes to play it again.
    struct Start {
        int seed = 0;
        Value stored; // the title's own state
        std::function<void(ZDReelsNode&)> arrange; // runs just before the bet
    };

    std::int64_t bet = 0;
    std::int64_t paid = 0; // all coins that the player has got
    std::int64_t reported = 0; // to tournament and statistics
    std::vector<std::int64_t> playWins; // of the slot's own prizes; the paid play comes first
    std::set<std::string> sounds;
    int seed = 0;
    Value storedBefore;
    Value storedAfter;
    int steps = 0;
    bool cameToRest = false;

    int freePlays() const { return static_cast<int>(playWins.size()) - 1; }
    // From pots, wheels and bonus games.
    std::int64_t extraCoins() const;
};

std::ostream& operator<<(std::ostream& out, const Round& round);

// Of a title's stored state: keys like "accumulated_jackpot_credits" and "chest_prize".
bool isKeyOfPot(const std::string& key);
// All numbers that it keeps under these.
std::int64_t coinsInPots(const Value& stored);
