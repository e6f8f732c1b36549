#pragma once

#include "titles/common/pots/PotBox.h"

#include <vector>

class SpinningCoins;

// Pots that share their places two by two and take turns in front; the odd ones begin. It stands
// after their box among the members.
class SwappingPots: public Mechanism {
public:
    SwappingPots(Pots& pots, const PotBox& box);

    // Brings the pot to the front and spills coins from it; the turns rest from now until then.
    Action* showWonJackpotAction(int pot);

    void draw() override;

private:
    void startSwappingJackpots();
    Action* swapJackpotsAction();
    void dropJackpotCoins(int pot);

    const PotBox& box;
    std::vector<bool> shown;
    SpinningCoins* coins = nullptr; // a child of the reels
};
