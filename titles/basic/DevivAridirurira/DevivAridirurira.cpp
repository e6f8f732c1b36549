// Wild, seven and bar each come single, double and triple, and multiply a line by as much.

#include "slot/machine/paytable/TextRows.h"
#include "titles/common/Title.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// The pay table lets its base class build the declared rows and then appends two of its own, one
// for the doubling symbols and one for the tripling ones. Each comes from addFannedRow, which
// creates an ordinary row and then shifts its three pictures into a fan. The title at the end ties
// this table to the tip, the celebration and the symbol list, whose order fixes the ids the rows
// use.
TIP(ZDPBLFeature,
    {.name = "PBL.Feature", .width = {400, 180},
     .content = {Column{.items = {Image{.name = "oimgfeat"}, Image{.name = "otitlefeat"}},
                        .y = {130, 60}, .gap = {-10, -5}}}})

class ZDDevivAridiruriraPayTableDialog: public DeclaredPayTable {
    PAY_TABLE_DESIGN({.anyOf = {{.show = Show::firstSymbol}}, .multipliers = noMultiplierRows})

    void createPayTableRows() override
    {
        DeclaredPayTable::createPayTableRows();
        // Ids count from 1 in the title's symbol list, so 5, 2, 8 are the double seven, wild and
        // bar, and 6, 3, 9 the triple ones. Reordering that list means changing these numbers too.
        addFannedRow({5, 2, 8}, 2);
        addFannedRow({6, 3, 9}, 3);
    }

    // The middle symbol stands higher, and in front of the other two.
    void addFannedRow(const Symbols& symbols, int multiplier)
    {
        // One entry per picture, so a fanned row must not have more than three symbols. On a
        // tablet the outer two move 18 inwards and 12 down while the middle one rises by 12.
        constexpr Place moves[] = {{.tablet = {18, -12}, .phone = {9, -6}},
                                   {.tablet = {0, 12}, .phone = {0, 6}},
                                   {.tablet = {-18, -12}, .phone = {-9, -6}}};
        auto* const row = stage::create<ZDSymbolAndTextPayTablePrizeRow>(
            this, symbols, fillText(LocalizedString("multiplies prizes by %d"), {multiplier}));
        const auto pictures = row->getSymbols()->getChildren();
        for (std::size_t index = 0; index < pictures.size(); ++index) {
            pictures[index]->setPosition(pictures[index]->getPosition() + moves[index].get());
            pictures[index]->setLocalZ(index == 1 ? 1 : 0);
        }
        row->placeSymbolsNextToText(pick(10.0f, 5.0f), true);
        addRow(row);
    }
};

CELEBRATION(ZDPBLCelebrationNode,
            {.sound = "pbl_awesomesign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {67, 28}, .labelUp = {20, 13},
             .youveWonAbove = {100, 43}, .coinsBelow = {130, 57}})

PLAIN_TITLE(ZDDevivAridiruriraReelsNode,
            {.symbols = {"wild", "wilddouble", "wildtriple", "7", "7double", "7triple",
                         "bar", "bardouble", "bartriple"},
             .tunes = {1, 2, 3, 5, 6},
             .tips = {tipOf<ZDPBLFeature>},
             .payTable = payTableOf<ZDDevivAridiruriraPayTableDialog>,
             .bigWin = celebratedBy<ZDPBLCelebrationNode>})

}
