/*
 * Settles a cell that locks with a pot through the title's `Pots`, and leaves other cells to
 * `CellBonus`. Both ways are chosen in `decideCell` by the prize that the grid holds for the cell.
 */
#include "titles/common/cells/PotCellBonus.h"

#include "stage/actions/Actions.h"
#include "titles/common/pots/Pots.h"
#include "ui/buttons/Buttons.h"

bool PotCellBonus::init(Pots& pots, const CellBonusDesign& design, const CellConfig& config,
                        stage::Node* potTitle)
{
    // Set before the base's `init`, so that whatever it calls can already use the pots.
    this->pots = &pots;
    this->potTitle = potTitle;
    return init(pots.title(), design, config);
}

bool PotCellBonus::isPot(int prize) const
{
    // The blank is ruled out first, so 0 is never looked up as a prize.
    return prize != 0 && prizeNumbered(prize).kind == PrintedPrize::pot;
}

void PotCellBonus::decideCell(int cell)
{
    if (const int prize = grid->prizeAt(cell); isPot(prize))
        pots->take(prizeNumbered(prize).number(), owed);
    else
        CellBonus::decideCell(cell);
}

void PotCellBonus::showPotWon()
{
    pots->showEmptied();
    if (potTitle)
        potTitle->runAction(
            stage::sequence({stage::fadeTo(0.05f, 255), bounceActionFor(nullptr, false),
                             bounceActionFor(nullptr, false)}));
}
