// Reels that have stopped between two symbols slide on by one row when that wins.

#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/reels/Nudge.h"

namespace {

int middleRow(const DeclaredPayTable& table) { return table.getRowCount() / 2; }

class ZDDirizadidoVozizizePayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN(
        {.rows = {{.text = "PAYTABLE_VUROVOREV_NUDGE", .centredOnPage = true, .place = middleRow}},
         .columnDivider = {.level = 0.63, .anchor = {0.35f, 0.5f}, .scale = {1.15f, 2}}})

private:
    // The one above the text goes across both columns.
    void addRowDivider(stage::Vec2 position, stage::Node* page) override
    {
        if (++rowDividerCount != (getRowCount() - 1) / 2)
            return DeclaredPayTable::addRowDivider(position, page);
        stage::Sprite* const divider = getDivider({getBox().center().x, position.y});
        divider->setScaleX(2);
        page->addChild(divider);
    }

    int rowDividerCount = 0;
};

struct MTWithNudge: Nudge {
    using Nudge::Nudge;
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
    MTWithNudge nudge{*this, {.symbols = {1, 2, 3, 4, 5, 6, 7}, .onlyToWin = true, .time = 0.4f}};
};
IN_CATALOGUE(ZDDirizadidoVozizizeReelsNode)

}
