#pragma once

#include "tests/support/players/Round.h"

#include <memory>

// How one can tell that something has happened in a round. Signs are joined by &&, || and !.
struct Sign {
    // Asked after every frame, until it has been true once.
    using Glimpse = std::shared_ptr<const std::function<bool(ZDReelsNode&)>>;
    using Glimpses = std::set<Glimpse>;

    Glimpses wanted;
    std::function<bool(const Round&, const Glimpses& caught)> holds;

    // Adds what is to be seen right now.
    void look(ZDReelsNode& reels, Glimpses& caught) const;
};

Sign operator&&(const Sign& one, const Sign& other);
Sign operator||(const Sign& one, const Sign& other);
Sign operator!(const Sign& sign);

// By the file's name in the code.
Sign heard(const std::string& sound);
// A visible node of exactly this class, or of this name, or a dialog of this name. Frames are half
// a second apart: what is over sooner may be missed.
Sign seen(const std::string& name);
// A visible text that is this key's, whatever has been filled in.
Sign said(const std::string& key);
// A play has matched the prize of this name.
Sign matched(const std::string& prize);
Sign freePlays(int atLeast = 1);
// Coins beside the slot's prizes: from a pot, a wheel, a picker.
Sign extraCoins();
// Of what the title stores; a list counts as the sum of its numbers.
Sign grew(const std::string& key);
Sign fell(const std::string& key);

// Anything else: true after some frame, or of the whole round.
Sign during(std::function<bool(ZDReelsNode&)> isSo);
Sign after(std::function<bool(const Round&)> isSo);
