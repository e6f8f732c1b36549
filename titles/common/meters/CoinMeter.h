#pragma once

#include "slot/machine/course/Mechanism.h"

// What one play has brought a meter.
struct Collected {
    std::vector<int> reels{}; // whose centre shows the symbol
    bool onEveryReel = false; // which brings extra coins, as far as there is room
    int coins = 0; // that went in
    int total = 0; // in the meter with them
    int capacity = 1;

    bool fillsMeter() const { return !reels.empty() && total >= capacity; }
    float share() const { return static_cast<float>(total) / static_cast<float>(capacity); }
};

// A count of the symbols that have stopped on the centre row, kept from run to run. It shows
// nothing and pays nothing: that is the title's. The definition's keys are
// "SymbolToAccumulate", "CoinsToAccumulate" and "ExtraCoins".
class CoinMeter: public Mechanism {
public:
    using Mechanism::Mechanism;

    std::uint8_t symbol() const { return collected; }
    int centreRow() const;
    bool showsSymbol(int reel) const;

    int coins() const;
    // As the definition said when the meter was last emptied.
    int capacity() const;
    float share() const { return static_cast<float>(coins()) / static_cast<float>(capacity()); }

    // For `didPlay`: stores the coins of the slot's window.
    Collected collect();
    void empty();

    void readDefinition(const Definition& definition) override;
    void draw() override;

private:
    std::uint8_t collected = 0;
    int coinsToAccumulate = 1;
    int extraCoins = 0;
};
