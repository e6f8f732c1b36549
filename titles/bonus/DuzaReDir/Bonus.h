#pragma once

#include "titles/common/bonus/BonusGame.h"

class BonusCell;
class PotBox;
class Pots;
class ReelCovers;
class Slot;

// Seven cells behind curtains, which show the seven reels of the bonus slot: three at each side,
// and the tall one between them. It plays on by itself while that slot wins free spins.
class ZDJABonus: public BonusGame {
public:
    static constexpr int cellCount = 7;

    using BonusGame::init;
    bool init(const BonusGameDesign& design, Slot& slot, Pots& pots, const PotBox& box);

private:
    void addColumn(int column);
    void addCell(int index, const stage::Rect& place);
    void dress(stage::Node* face, int cell, int symbol) const;
    stage::FiniteTimeAction* transitionAction(bool entering) override;
    void spinClicked() override;
    void allReelsStopped();
    std::optional<int> wonPot() const;
    void showPot(int pot);

    Slot* slot = nullptr;
    Pots* pots = nullptr;
    const PotBox* box = nullptr;
    // Children.
    stage::Node* baseLayer = nullptr;
    ReelCovers* covers = nullptr;
    std::array<BonusCell*, cellCount> cells{}; // by their reels
    int turning = 0; // cells
};
