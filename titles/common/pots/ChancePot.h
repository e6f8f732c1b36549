#pragma once

#include "slot/engine/Cells.h"
#include "slot/machine/ZDReelsNode.h"
#include "titles/common/pots/Pots.h"

class BetGate;

// A hidden pot that one symbol may release, from the minimum bet on: each time it comes, a chance
// of one in N is drawn, and N falls for the next time. The definition's keys are
// "SymbolToAccumulate", "PotContribution", "BasePrize" (total bets), "InitialChance" and
// "ChanceStep". It shows nothing; the title celebrates a release, in place of a big win.
class ChancePot: public Mechanism {
public:
    struct Design {
        std::string prizeKey{}; // of the stored state
        std::string countKey{};
        bool centreRowOnly = false; // else the symbol counts wherever it is in view
        bool growsBelowMinimum = false;
    };
    // The symbol that a play has brought; only the first one counts.
    struct Hit {
        Cell cell;
        int count = 0; // since the last release, with this one
        bool releases = false;
    };

    ChancePot(ZDReelsNode& reels, const BetGate& gate, Design design);

    int count() const;
    // So many symbols make the release certain; 0 where the chance never rises.
    int countToBeSure() const { return chanceStep > 0 ? initialChance / chanceStep : 0; }
    // Of the play that runs, or the last one.
    const std::optional<Hit>& hit() const { return lastHit; }
    // What a release has won joins the play's win and the player's coins. Answers that amount.
    std::int64_t pay();

    void readDefinition(const Definition& definition) override;
    void draw() override;
    void didPlay() override;
    bool celebratesPlay() const override { return lastHit && lastHit->releases; }

private:
    std::optional<Cell> findSymbol() const;
    void store(int symbols, int chance);

    const BetGate& gate;
    Design design;
    Pots pots;
    std::uint8_t symbol = 0;
    int basePrize = 0;
    int initialChance = 0;
    int chanceStep = 0;
    std::optional<Hit> lastHit;
    OwedCoins owed;
};
