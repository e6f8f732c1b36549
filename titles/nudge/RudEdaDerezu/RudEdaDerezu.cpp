// Wilds slide to the middle row. One in the centre is held for respins that pay twice, three times
// and so on, for as long as they win.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "titles/common/Title.h"
#include "titles/common/prizes/PrizeChanges.h"
#include "titles/common/reels/Nudge.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/respins/SeriesWin.h"
#include "titles/common/symbols/LabelledSymbol.h"
#include "ui/numbers/LabelFormatters.h"

namespace {

// Runs a series of respins around a wild in the centre, with a multiplier that grows by one each
// time. Before a play willPlay sets the multiplier, adjustPrizes then applies it to the prizes,
// and showPrizes decides whether the centre reel stays held. The wilds' labels show the same
// number, refreshed whenever a symbol is set.
constexpr std::uint8_t WildSymbol = 1;

PAY_TABLE(ZDRudEdaDerezuPayTableDialog,
          {.rows = {{.symbols = {WildSymbol}, .text = "PAYTABLE_RUDEDADEREZU_FEATURE",
                     .symbolsScale = 0.6}}})

LABELLED_SYMBOL(DRSymbol,
                {.font = "wildfont", .formatter = multiplierLabelFormatter<2, 'x'>,
                 .share = {0.5f, 0.33f}})

using DRWithNudge = Nudge;

class ZDRudEdaDerezuReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "7blue", "7yellow", "7red", "bar3", "bar2", "bar1"},
                  .tunes = {6},
                  .payTable = payTableOf<ZDRudEdaDerezuPayTableDialog>})

    SymbolNode* createSymbolNode(int, int) override { return stage::create<DRSymbol>(this); }

    void setSymbol(std::uint8_t symbol, int reel, int row) override
    {
        DeclaredReelsNode::setSymbol(symbol, reel, row);
        showMultiplier(reel, row);
    }

    void willPlay() override
    {
        // A paid play has 1, the first respin 2, the next 3. The count falls back to 1 with the
        // first play that is not a respin.
        wildMultiplier = held.respinning() ? wildMultiplier + 1 : 1;
        // Relabels the wild in the centre at once, without waiting for it to be set again.
        showMultiplier(centreReel, centreRow);
    }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        // Works on the table it is given and changes no state, as the multiplier was settled
        // before the play.
        replaceMultipliers(prizes, wildMultiplier);
    }

    void showPrizes() override
    {
        // A series starts with a wild in the centre, even without a prize, but goes on only while
        // a respin has prizes. The first respin that wins nothing releases the reel.
        if (held.respinning() ? !getSlot()->getMatchedPrizes()->prizes().empty()
                              : centreSymbol(*this) == WildSymbol)
            held.awardRespins({centreReel});
        else
            held.release();
        DeclaredReelsNode::showPrizes();
    }

private:
    void showMultiplier(int reel, int row)
    {
        // Cells without a node are skipped. Other symbols get 0, so a node that showed a wild
        // before does not keep its old number. The cast relies on createSymbolNode making every
        // node a DRSymbol.
        if (auto* const node = static_cast<DRSymbol*>(getSymbolNodeAt(reel, row)))
            node->setValue(node->getSymbol() == WildSymbol ? wildMultiplier : 0);
    }

    DRWithNudge nudge{*this, {.symbols = {WildSymbol}, .goal = Nudge::Design::lowestToCentre,
                              .rowFrom = 0, .rowTo = 4}};
    HeldReels held{*this,
                   {.sound = "dr_respin.caf", .message = "FREE_SPIN_MSG", .locksStopButton = true}};
    SeriesWin series{*this};
    int wildMultiplier = 1;
};
IN_CATALOGUE(ZDRudEdaDerezuReelsNode)

}
