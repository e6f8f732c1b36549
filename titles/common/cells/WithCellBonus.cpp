/*
 * Carries a cell bonus from the definition to its end: the settings are read into `config`, the
 * line reports its cells to `bonusStarted`, and the bonus made there goes to `running` along with
 * `finished`.
 */
#include "titles/common/cells/WithCellBonus.h"

#include "slot/machine/definition/Definition.h"

WithCellBonus::WithCellBonus(ZDReelsNode& reels, const CellBonusDesign& design,
                             const PrintedPrizes* printed)
    : Mechanism(reels), design(design), printed(printed),
      line(reels, design.line, [this](const auto& cells) { bonusStarted(cells); }), running(reels)
{
}

void WithCellBonus::readDefinition(const Definition& definition)
{
    const Definition feature = definition.part("bonus").part("feature");
    // A `readConfig` replaces the usual reading, so the checks in `CellConfig::read` apply only if
    // it calls that.
    config = readConfig ? readConfig(feature) : CellConfig::read(feature, design.rules);
}

void WithCellBonus::bonusStarted(const std::vector<Cell>& cells)
{
    CellBonus* const bonus
        = make ? make(design, config) : stage::create<CellBonus>(reels, design, config);
    if (printed)
        bonus->setInitialCells(cells, *printed);
    running.start(bonus, finished);
}
