#pragma once

#include "titles/common/bonus/RunningBonus.h"
#include "titles/common/cells/CellBonus.h"

// A title's cell bonus, from the line of its symbols to the credited coins.
//
//     const CellBonusDesign bonusDesign{.rules = {...}, .game = {...}, .covers = {...}, ...};
//     ...
//     WithCellBonus bonus{*this, bonusDesign};            // it starts empty,
//     WithCellBonus bonus{*this, bonusDesign, &printed};  // or with the prizes of its symbols
//
// A title with a `CellBonus` class of its own sets `bonus.make` in its constructor.
class WithCellBonus: public Mechanism {
public:
    // The design outlives it.
    WithCellBonus(ZDReelsNode& reels, const CellBonusDesign& design,
                  const PrintedPrizes* printed = nullptr);

    // From the gathering of the lines until the bonus has left.
    bool isActive() const { return line.isPending() || running.game(); }

    // Answers `stage::create<ZDSomeBonus>(title, design, config)`.
    std::function<CellBonus*(const CellBonusDesign&, const CellConfig&)> make;
    std::function<void()> finished; // the bonus has left
    // Of "bonus" / "feature", unless `readConfig` is set.
    CellConfig config;
    std::function<CellConfig(const Definition& feature)> readConfig;

    void readDefinition(const Definition& definition) override;

private:
    void bonusStarted(const std::vector<Cell>& cells);

    const CellBonusDesign& design;
    const PrintedPrizes* printed;
    BonusLine line;
    RunningBonus running;
};
