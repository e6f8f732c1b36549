// Reels that have stopped between two symbols slide on by one row when that wins.

#include "titles/common/Title.h"
#include "titles/common/reels/Nudge.h"

namespace {

// Describes a title whose reels may shift by a row to bring a symbol onto the centre row, with a
// pay table that explains it halfway down. The nudge is a member of the reels node and works out a
// distance for each reel.
int middleRow(const DeclaredPayTable& table) { return table.getRowCount() / 2; }

// Seven rows give 3 here and 3 for the middle row; eight give 3 and 4.
int dividerAboveIt(const DeclaredPayTable& table) { return (table.getRowCount() - 1) / 2; }

PAY_TABLE(ZDDirizadidoVozizizePayTableDialog,
          {.rows = {{.text = "PAYTABLE_VUROVOREV_NUDGE", .centredOnPage = true,
                     .place = middleRow}},
           .columnDivider = {.level = 0.63, .anchor = {0.35f, 0.5f}, .scale = {1.15f, 2}},
           .wideDividers = {{.number = dividerAboveIt, .scale = 2}}})

struct MTWithNudge: Nudge {
    using Nudge::Nudge;
    // A symbol one row below the centre gives 1. Without a matching symbol the centre row stands
    // in for it, which gives 0 and leaves the reel still.
    int amountFor(int reel) const override
    {
        return lowestRow(reel).value_or(centreRow) - centreRow;
    }
};

class ZDDirizadidoVozizizeReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7blue", "7green", "7red", "bar3", "bar2", "bar1"},
                  .tunes = {5},
                  .payTable = payTableOf<ZDDirizadidoVozizizePayTableDialog>})

private:
    // The ids cover all seven pictures named above; a picture added there needs its id here too.
    MTWithNudge nudge{*this, {.symbols = {1, 2, 3, 4, 5, 6, 7}, .onlyToWin = true, .time = 0.4f}};
};
IN_CATALOGUE(ZDDirizadidoVozizizeReelsNode)

}
