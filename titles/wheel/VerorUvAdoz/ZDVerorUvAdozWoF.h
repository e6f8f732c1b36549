#pragma once

#include "slot/machine/definition/Draws.h"
#include "titles/common/wheels/DeclaredWheel.h"

// The wheel that a full coin bar brings. Seven slices pay a share of the secondary pot, one of the
// main pot.
class ZDVerorUvAdozWoF: public DeclaredWheel {
public:
    struct Slice {
        bool ofMainPot = false;
        int percent = 0;
    };
    using Slices = Weighted<Slice>;
    struct Pots {
        std::int64_t main = 0;
        std::int64_t secondary = 0;
    };
    // What the machine does with its pots.
    struct Keeper {
        std::function<void(bool mainPotWon)> empty; // at the draw
        std::function<void()> showEmptied; // at the payment
    };

    // "WoFPrizes" of the definition's "bonus": one "JJ100:1" and seven like "JC50:2".
    static Slices readPrizes(const Definition& bonus);

    bool init(ZDReelsNodeWithWoF* machine, const Slices& ofTitle, Pots held, Keeper ofPots);
    const WheelDesign& design() const override;
    stage::FiniteTimeAction* getTransitionAction() override;
    void addWonJackpot(std::int64_t coins) override;

private:
    void initPrizes() override;
    void fillSlice(int slice) override;
    void decorate() override;
    void addScenery();
    void addPotBox();
    stage::FiniteTimeAction* sceneryEntrance();
    bool isIdleLightOn(int lamp) override { return lamp / 5 % 2 == 0; }
    void sliceDrawn() override;
    void processPrizes() override;
    void wofEnded(float delay) override;

    Slices slices;
    Pots pots;
    Keeper keeper;
    bool celebrates = false;
    std::vector<stage::Node*> coinPiles;
    stage::Node* flags = nullptr; // or null
    stage::Node* potBox = nullptr;
};
