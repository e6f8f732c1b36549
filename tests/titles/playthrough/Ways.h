#pragma once

#include "base/Value.h"

#include <functional>
#include <string>
#include <vector>

class ZDReelsNode;

// How to bring about what is rare. The player still bets until he sees the sign, so a way need only
// make it likely.
struct Way {
    using Step = std::function<void(ZDReelsNode&)>;

    ValueMap stored; // over what the title has kept, before the first bet
    Step beforeBet;
    Step beforeFreePlay;
};

// The paid play stops with the prize of this name; of exactly so many symbols, if that is given.
Way prize(const std::string& name, int count = 0);
// So does the first free play whose slot has such a prize.
Way prizeInFreePlay(const std::string& name, int count = 0);
// With so many of this symbol in view, or more.
Way symbols(const std::string& name, int atLeast);
// With nothing but coins won, so many bets or more.
Way winOf(int bets);
// Where the function is content; it looks at the slot, whose prizes are matched.
Way stopsWhere(std::function<bool(ZDReelsNode&)> fits);
Way stops(std::vector<int> positions);

Way stored(const std::string& key, Value value);
// In place of a bet in the middle of the range.
Way lowestBet();
// Anything else, before each bet.
Way before(Way::Step step);

// What these ways want to find stored.
ValueMap storedBy(const std::vector<Way>& ways);

// From now on a way may lead nowhere: it is given up after a short search, without a failure.
void giveUpWaysSoon();
