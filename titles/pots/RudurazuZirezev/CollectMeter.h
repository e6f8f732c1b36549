#pragma once

#include "base/Value.h"

class Definition;
class ZDReelsNode;

// Two counts that race to their limits: the collected symbols, and the bets of the plays that
// brought any. Both are kept from run to run, with the limits from when they were last emptied.
class CollectMeter {
public:
    struct Reading {
        int coins = 0;
        std::int64_t bets = 0;
        int maxCoins = 1;
        std::int64_t maxBets = 1;

        bool isFull() const { return coins >= maxCoins || bets >= maxBets; }
        float share() const; // of the fuller count, from 0.01 to 1
    };

    explicit CollectMeter(ZDReelsNode& title): title(title) {}
    void readDefinition(const Definition& definition);

    Reading reading() const;
    // Answers the new reading.
    Reading add(int coins, int bet);
    void empty() { store(fresh); }

private:
    void store(const Reading& reading);

    ZDReelsNode& title;
    Reading fresh;
};
