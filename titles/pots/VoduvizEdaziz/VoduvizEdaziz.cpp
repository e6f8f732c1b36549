// Each reel has a pot, which stands on its jackpot symbols: those that are part of a win pay it.

#include "slot/engine/Capped.h"
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "titles/common/Title.h"
#include "titles/common/pots/Pots.h"
#include "titles/common/prizes/Patterns.h"
#include "ui/numbers/LabelFormatters.h"
#include "ui/numbers/RampUpdateStrategy.h"
#include "ui/text/Labels.h"

namespace {

// Ids count from one along the symbols in the title's design below: three wilds come first, so the
// jackpot symbols are 4, 5 and 6. If that list is reordered, these ids and the 4 in the pay
// table's row have to follow.
const std::vector<std::uint8_t> JackpotSymbols{4, 5, 6};

bool isJackpotSymbol(std::uint8_t symbol) { return std::ranges::count(JackpotSymbols, symbol) > 0; }

// Serves two places that must agree: the design takes it for its extra lines, and didPlay uses it
// to find the cells that pay a pot.
bool winsPots(const MatchedPrize& prize) { return isNamed(*prize.pattern, "JACKPOT:"); }

PAY_TABLE(ZDVoduvizEdazizPayTableDialog,
          {.singles = {{.when = {.withOneOf = JackpotSymbols}, .show = Show::nothing}},
           .anyOf = {{.when = {.withOneOf = JackpotSymbols}, .show = Show::nothing},
                     {.when = {.firstIsWild = true}, .show = Show::firstSymbol}},
           .rows = {{.symbols = {4}, .copies = 3, .text = "PAYTABLE_VODUVIZEDAZIZ",
                     .layout = Arranged::overText, .height = 120}}})

class ZDJSSymbolSprite: public ZDSymbolSprite {
public:
    bool init(ZDReelsNode* reels)
    {
        if (!ZDSymbolSprite::init(reels))
            return false;
        valueLabel = AddLabel(this, [this] { return value; },
                              titleFont(*reels, "zd_f_jackpot.fnt"), {});
        if (!valueLabel)
            return false;
        valueLabel->setAnchorPoint({0.52f, 0.5f});
        valueLabel->setFormatter(labelFormatterWithSeparator);
        valueLabel->setVisible(false);
        valueLabel->strategy = rollWithin(10, 5);
        return true;
    }

    void setSymbol(std::uint8_t id) override
    {
        ZDSymbolSprite::setSymbol(id);
        updateLabel();
    }

    void showValue(std::int64_t shown, Pots::Change change)
    {
        // The value goes first, because updateLabel hides the label on zero, and the choice below
        // between rolling and setting asks whether the label is visible. Stopping ends a roll that
        // may still run towards an older value.
        value = shown;
        updateLabel();
        valueLabel->stop();
        // Only what can be seen rolls.
        if (change == Pots::Change::rolling && valueLabel->isVisible())
            valueLabel->update(0, 0);
        else
            valueLabel->setValue(value);
    }

private:
    void updateLabel()
    {
        // Decided anew whenever the symbol or the value changes. A sprite keeps its value when it
        // turns into another symbol, so the label has to be hidden here rather than the value
        // cleared.
        valueLabel->setVisible(!blurred && value > 0 && isJackpotSymbol(symbol));
        if (!valueLabel->isVisible())
            return;
        // Place and greatest width are shares of the sprite's present size. On a sprite of 200 by
        // 100 the label stands at 100, 28 and may be 144 wide.
        const stage::Size size = getContentSize();
        valueLabel->setPosition(0.5f * size.width, 0.28f * size.height);
        valueLabel->setMaxWidth(static_cast<int>(0.72f * size.width));
    }

    std::int64_t value = 0;
    NumericLabelSprite* valueLabel = nullptr; // a child
};

class ZDVoduvizEdazizReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "wild", "wild", "jackpot", "jackpot", "jackpot", "7green",
                              "7yellow", "bar2", "bar1"},
                  .tunes = {5},
                  .payTable = payTableOf<ZDVoduvizEdazizPayTableDialog>,
                  .extraLines = {winsPots}})

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        if (auto* const symbol = stage::create<ZDJSSymbolSprite>(this))
            return symbol;
        return DeclaredReelsNode::createSymbolNode(reel, row);
    }

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        pots.watch([this](Pots::Change change) {
            if (change == Pots::Change::atOnce) // what a play adds shows as each reel stops
                for (int reel = 0; reel < visualWindowWidth(); ++reel)
                    updateJackpotLabels(reel, change);
        });
        // Comes after watch, so that the callback is already in place for this refresh.
        pots.refresh();
    }

    void didPlay() override
    {
        // Empty means that the play won no pot; showPrizes goes by that and not by the amount. The
        // cell itself must hold a jackpot symbol, so a wild in a winning line takes nothing from
        // its reel's pot. With 500 taken on reel 0 and 300 on reel 2, potsWin goes from empty to
        // 500 and then to 800.
        potsWin.reset();
        for (const auto& [reel, row] : cellsOfPrizes(*this, winsPots))
            if (reel < pots.count() && isJackpotSymbol(getSlot()->window().symbolAt(reel, row)))
                potsWin = cappedSum(potsWin.value_or(0), pots.takeStored(reel, owed));
    }

    void reelStopped(SpinAction* action) override
    {
        DeclaredReelsNode::reelStopped(action);
        updateJackpotLabels(action->getReel(), Pots::Change::rolling);
    }

    void showPrizes() override
    {
        // potsWin stays set after the coins are paid, so that visualWonCredits goes on counting
        // them until the next didPlay resets it.
        if (potsWin) {
            playTitleSound(*this, "js_jackpot_symbol.caf");
            pots.refresh();
            owed.pay(false);
        }
        DeclaredReelsNode::showPrizes();
    }

    long long visualWonCredits() const override
    {
        // The type is named because long long and std::int64_t can be different types, from which
        // a single template argument could not be deduced.
        return cappedSum<std::int64_t>(DeclaredReelsNode::visualWonCredits(), potsWin.value_or(0));
    }

private:
    void updateJackpotLabels(int reel, Pots::Change change)
    {
        // Leaves out the first and the last row of the visual window: with a height of 5, rows 1
        // to 3 are updated. The cast gives null for a plain symbol node, which createSymbolNode
        // falls back to, and such a node is passed over.
        for (int row = 1; row < visualWindowHeight() - 1 && reel < pots.count(); ++row)
            if (auto* const symbol = dynamic_cast<ZDJSSymbolSprite*>(getSymbolNodeAt(reel, row)))
                symbol->showValue(pots.shown(reel), change);
    }

    // The three pots share the pay of one pattern evenly, whichever reel is asked for: a pay of
    // 900 gives each a base of 300.
    Pots pots{*this, {.count = 3, .base = [this](int) {
                          return patternPay(*getSlot(), "JACKPOT:J1+J2+J3", 3) / 3;
                      }}};
    std::optional<std::int64_t> potsWin; // of the play that runs, or the last one; without bases
    OwedCoins owed;
};
IN_CATALOGUE(ZDVoduvizEdazizReelsNode)

}
