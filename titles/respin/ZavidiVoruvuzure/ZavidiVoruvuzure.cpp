// A wild in the centre is held for one respin. It whirls meanwhile, and stops on the multiplier of
// the respin's prizes.

#include "base/Random.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDSymbolSprite.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/art/TitleDigits.h"
#include "titles/common/prizes/PrizeChanges.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/respins/SeriesWin.h"

#include <algorithm>

namespace {

// Draws a weighted multiplier when a respin starts, whirls numbers in the centre cell meanwhile,
// and stops them on the drawn one as the prizes are shown. The reels node keeps that number in one
// member, which adjustPrizes() and showPrizes() both read, so spinReels() has to run before them.
// The centre cell has its own kind of symbol node, which swaps between its symbol and the wheel.
// An ordinary spin turns it back into a symbol.
constexpr std::uint8_t wild = 1;
constexpr float turnTime = 0.2f; // and from one multiplier to the next

PAY_TABLE(ZDZavidiVoruvuzurePayTableDialog,
          {.rows = {{.symbols = {wild}, .text = "PAYTABLE_RESPIN_WITH_CENTER_LOCK_AND_MULTIPLIER",
                     .number = 1}}})

class ZDZavidiVoruvuzureSymbolSprite: public ZDSymbolSprite {
public:
    bool init(ZDReelsNode* reels)
    {
        if (!ZDSymbolSprite::init(reels))
            return false;
        // One parent for the base picture and the digits lets a single setVisible() switch both.
        // The base is added first, so the digits are drawn over it.
        wheel = stage::create<stage::Node>();
        wheel->setVisible(false);
        addChild(wheel);
        wildBase = titlePicture(*reels, "wildbase");
        wheel->addChild(wildBase);
        label = addDigits(*wheel, *reels,
                          {.file = "rl_s_multipliers.png",
                           .cell = {.tablet = {64, 64}, .phone = {32, 32}}, .gap = {-24, -12}});
        return true;
    }

    // In place of the symbol, these flicker past for about so long.
    void whirl(const std::vector<std::int64_t>& multipliers, float seconds)
    {
        using namespace stage;
        // Rounded down and then raised by one, so the whirl doesn't end before the reel: 2.1
        // seconds hold 10 whole turns of 0.2, which makes 11 turns or 2.2 seconds. Even a time of
        // zero gives one turn.
        const int turns = static_cast<int>(seconds / turnTime) + 1;
        // Captures a copy of the list, because the action still runs after this method has
        // returned.
        const auto flicker = [this, multipliers] { showRandomMultiplier(multipliers); };
        cleanSymbol();
        wheel->setVisible(true);
        runAction(together({on(wildBase, easeInOut(repeat(rotateBy(turnTime, 360), turns), 2)),
                            easeInOut(repeat(sequence({call(flicker), wait(turnTime)}), turns), 2)}));
    }

    void showMultiplier(std::int64_t multiplier)
    {
        // The whirl usually has a little time left and would overwrite the final number. Stopping
        // it may leave the base in the middle of a turn, hence the reset of its rotation.
        stopAllActions();
        wildBase->setRotation(0);
        setLabel(multiplier);
    }

    void showSymbol()
    {
        wheel->setVisible(false);
        setSymbol(symbol);
    }

private:
    // Takes its list by value because it removes the number now shown, so that each flicker brings
    // a visible change: from 2, 3 and 5 with 3 showing, it picks 2 or 5. With a single multiplier
    // nothing is left once it shows, and neither label nor sound changes.
    void showRandomMultiplier(std::vector<std::int64_t> others)
    {
        std::erase(others, shown);
        if (others.empty())
            return;
        setLabel(others[randi(0, static_cast<int>(others.size()) - 1)]);
        playTitleSound(*reelsNode, "rl_wild_01.caf");
    }

    // In the picture of the digits the times sign follows the 9.
    void setLabel(std::int64_t multiplier)
    {
        shown = multiplier;
        if (label)
            label->setString(':' + std::to_string(multiplier));
    }

    stage::Node* wheel = nullptr; // a child, with these two
    stage::Node* wildBase = nullptr;
    LabelAtlasWithGap* label = nullptr;
    std::int64_t shown = 0;
};

class ZDZavidiVoruvuzureReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7", "bar3", "bar2", "bar"},
                  .tunes = {5, 5, 6, 6},
                  .payTable = payTableOf<ZDZavidiVoruvuzurePayTableDialog>})

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        // spinReels() uses multiplierCell without a check, and that is only set when a symbol node
        // is created for the centre cell.
        definition.require(visualWindowWidth() > centreReel && visualWindowHeight() > centreRow,
                           "window", "has no centre");
        multipliers = definition.weightedWholes("multipliers");
        // Checking the smallest and the largest covers all values between them.
        const auto [least, most] = std::ranges::minmax(multipliers.values);
        definition.require(least > 0 && most <= Definition::positive.most, "multipliers",
                           "has one that can't be paid");
    }

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        if (reel != centreReel || row != centreRow)
            return DeclaredReelsNode::createSymbolNode(reel, row);
        return multiplierCell = stage::create<ZDZavidiVoruvuzureSymbolSprite>(this);
    }

    void spinReels() override
    {
        DeclaredReelsNode::spinReels();
        if (!held.respinning())
            return multiplierCell->showSymbol();
        multiplier = static_cast<int>(multipliers.draw());
        // The whirl lasts as long as the last reel spins. Its spin action is asked for after the
        // base class has started the reels.
        multiplierCell->whirl(multipliers.values,
                              getSpinAction(visualWindowWidth() - 1)->getDuration());
    }

    void adjustPrizes(MatchedPrizeTable& prizes) const override
    {
        // An ordinary spin must not be multiplied, and the member still holds the number of an
        // earlier respin then.
        if (held.respinning())
            replaceMultipliers(prizes, multiplier);
    }

    void showPrizes() override
    {
        if (held.respinning()) {
            // Has to happen while the respin still counts as running; release() ends it, and no
            // new one is awarded in this branch.
            multiplierCell->showMultiplier(multiplier);
            held.release();
        } else if (centreSymbol(*this) == wild) {
            held.awardRespins({centreReel});
        }
        DeclaredReelsNode::showPrizes();
    }

private:
    HeldReels held{*this,
                   {.sound = "rl_respin.caf", .message = "FREE_SPIN_MSG", .locksStopButton = true}};
    SeriesWin series{*this};
    Weighted<std::int64_t> multipliers;
    int multiplier = 1; // of the last respin
    ZDZavidiVoruvuzureSymbolSprite* multiplierCell = nullptr; // one of the symbols
};
IN_CATALOGUE(ZDZavidiVoruvuzureReelsNode)

}
