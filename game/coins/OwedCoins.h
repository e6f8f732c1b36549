#pragma once

#include "base/Value.h"

#include <cstdint>
#include <string>

class OwedCredits;

// Coins that are decided now and credited when a dialog closes, a banner ends or a wheel stops.
// If the app is killed before that, its next run pays them.
//
// Copies stand for the same coins, which are paid once, whoever asks first. Noting and changing
// them doesn't save: write the record, together with whatever else the win has changed.
class OwedCoins {
public:
    OwedCoins() = default; // nothing is owed
    // The source is that of `ZumoraGame::addCredits`. The details are for whoever pays them, in
    // this run or a later one; Claims.h has some that go into the record with the coins.
    OwedCoins(std::int64_t coins, const std::string& source, const ValueMap& details = {});

    bool isDue() const;
    std::int64_t coins() const; // 0 unless they are due

    // These do nothing unless the coins are due.
    void set(std::int64_t coins) const;
    void raise(std::int64_t more) const { set(coins() + more); }
    // Credits and saves; answers what was paid.
    std::int64_t pay(bool notify = true) const;
    // They reach the player in another way.
    void forget() const;

private:
    static OwedCredits& notes();

    int note = 0;
};
