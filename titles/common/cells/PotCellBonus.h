#pragma once

#include "titles/common/cells/CellBonus.h"

class Pots;

// A cell bonus that can win a title's pots. As it stands a cell that locks with a pot wins it; for
// another rule its class calls `pots->take(pot, owed)`.
//
//     bonus.make = [this](const auto& design, const auto& config) {
//         return stage::create<ZDSomeBonus>(pots, design, config);
//     };
class PotCellBonus: public CellBonus {
public:
    using CellBonus::init;
    // `potTitle` is the picture that bounces in `showPotWon`.
    bool init(Pots& pots, const CellBonusDesign& design, const CellConfig& config,
              stage::Node* potTitle = nullptr);

protected:
    bool isPot(int prize) const;
    void decideCell(int cell) override;
    // The pots' labels let go of what was taken.
    void showPotWon();

    Pots* pots = nullptr;
    stage::Node* potTitle = nullptr;
};
