// Coins on the middle row fill a bar; a full bar brings a wheel that pays shares of two pots, which
// the bets have fed.

#include "platform/android/UserDefaults.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/meters/CoinMeter.h"
#include "titles/common/meters/MeterSteps.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/StoredState.h"
#include "titles/common/wheels/ReelsWithOwnWheel.h"
#include "titles/wheel/VerorUvAdoz/CoinBar.h"
#include "titles/wheel/VerorUvAdoz/ZDVerorUvAdozWoF.h"
#include "ui/numbers/NumericLabelSprite.h"
#include "ui/numbers/RampUpdateStrategy.h"

using namespace stage;

namespace {

constexpr std::uint8_t WoFSymbol = 1;
// The pots are stored under these two names; under a changed name the amounts already stored would
// no longer be found.
constexpr const char* mainPotKey = "accumulated_jackpot_credits";
constexpr const char* secondaryPotKey = "accumulated_prize_credits";

PAY_TABLE(ZDVerorUvAdozPayTableDialog,
          {.rows = {{.symbols = {WoFSymbol}, .text = "PAYTABLE_5ZUVODI_FEATURE",
                     .symbolsScale = 0.8, .height = 150}}})

class ZDVerorUvAdozReelsNode: public DeclaredReelsNode<ReelsWithOwnWheel> {
public:
    TITLE_DESIGN({.symbols = {"scatter", "wild", "pic1", "pic2", "pic3", "pic4", "pic5", "pic6",
                              "pic7"},
                  .tunes = {2},
                  .payTable = payTableOf<ZDVerorUvAdozPayTableDialog>})
    WHEEL_PLACEMENT({.way = WheelPlacement::appearsOverScreen,
                     .covers = WheelPlacement::everything})

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        // Before the first play there is no stored main pot, so both amounts are written once,
        // neither below 0.
        if (storedValue(*this, mainPotKey).isNone())
            storePots(pots());
        // The bar must exist before the gate gets its grey parts and before buildJackpotBox sets
        // up the tips, since the gate's asked callback uses the bar unchecked.
        bar = create<CoinBar>(*this);
        addChild(bar, 1);
        bar->showProgress(meter.share());
        gate.greys(bar->greyable());
        buildJackpotBox();
    }

    void didPlay() override
    {
        // The meter has not yet collected this play's coins, so this sets the bar at once to the
        // count from before the play, whatever an earlier flight or tease left on show.
        bar->showProgress(meter.share());
        // Cleared before the gate is asked: with a closed gate nothing is collected, and
        // allReelsStopped must not fly the coins of the play before.
        collected = {};
        if (!gate.isOpen())
            return;
        const auto bet = static_cast<double>(getSlot()->totalBet());
        const auto whole = [](double coins) { return Value(std::max(coins, 0.0)).asInt64(); };
        const Pots held = pots();
        // bothShares includes the secondary share, so the main pot gets the difference. With
        // shares of 0.05 and 0.02 and a bet of 1000, the main pot grows by 30 and the secondary by
        // 20. A negative difference adds nothing.
        storePots({cappedSum(held.main, whole(bothShares * bet - secondaryShare * bet)),
                   cappedSum(held.secondary, whole(secondaryShare * bet))});
        collected = meter.collect();
    }

    void allReelsStopped() override
    {
        if (collected.reels.empty())
            return DeclaredReelsNode::allReelsStopped();
        // The base class goes on after the last coin's wait, about 0.22 s before that coin
        // arrives. The call names the base class because a plain one would come back here and fly
        // the coins without end.
        runAction(sequence({coinFlight(), call([this] { DeclaredReelsNode::allReelsStopped(); })}));
    }

    void updateWinAndCredits(float seconds) const override
    {
        DeclaredReelsNode::updateWinAndCredits(seconds);
        potLabel->update(0, 0);
    }

private:
    using Pots = ZDVerorUvAdozWoF::Pots;

    void readWoFDefinition(const Definition& definition) override
    {
        // Without these entries the shares are 0 and the pots do not grow.
        bothShares = definition.realOr("PotContribution", 0);
        secondaryShare = definition.realOr("PotContributionSecondary", 0);
        slices = ZDVerorUvAdozWoF::readPrizes(definition.part("bonus"));
    }

    // --- the pots

    Pots pots() const
    {
        const auto held = [this](const char* key) {
            return std::max<std::int64_t>(storedValue(*this, key).asInt64(), 0);
        };
        return {held(mainPotKey), held(secondaryPotKey)};
    }

    void storePots(Pots coins)
    {
        // Has to stay a named local: it must live until both values are stored, so that the two
        // pots are saved together.
        const UserDefaultsTogether oneSave;
        storeValue(*this, mainPotKey, coins.main);
        storeValue(*this, secondaryPotKey, coins.secondary);
    }

    // A main pot that is won starts anew with what the secondary one held.
    void emptyPots(bool mainPotWon)
    {
        const Pots held = pots();
        // The secondary pot ends at 0 in both cases. From 900 and 200, a won main pot leaves 200
        // and 0, any other slice 900 and 0.
        storePots({.main = mainPotWon ? held.secondary : held.main});
        meter.empty();
    }

    void buildJackpotBox()
    {
        const WheelArt art{*this, gameAtlas()};
        Node* const box = WheelArt::addLayer(this, "Pot box", {}, 1);
        Sprite* const base = art.add(box, {.name = "jackpotmain", .anchor = {0.5f, 0}});
        base->setPosition(centerOfReel(1), pick(40.0f, 20.0f));
        const Rect plate = base->getBoundingBox();
        Sprite* const heading = art.add(box, {.name = "jackpottitle", .anchor = {0.5f, 0.3f}});
        heading->setPosition(plate.center().x, plate.maxY());

        // The label gets a function, not a number, so its updates read the stored main pot afresh.
        // The secondary pot is not shown in this box.
        potLabel = art.add(box,
                           {.font = "cm_s_fcoinsprizefont.png", .cell = {{64, 72}, {32, 36}},
                            .anchor = {0.5f, 0.6f}, .scale = 0.5, .letterSpacing = {-14, -7}},
                           [this] { return pots().main; },
                           plate.center() + Place{{0, 3}, {0, 1}});
        potLabel->setMaxWidth(static_cast<int>(0.85f * plate.size.width));
        potLabel->strategy = rollWithin(1);
        gate.greys(base);
        gate.greys(potLabel);

        gate.buildUsualTips(*heading, *base, "jackpottitle", "scatter");
    }

    // --- the coins

    // Each reel's own coin, then the extra ones, never twice from the same reel.
    FiniteTimeAction* coinFlight()
    {
        std::vector<int> sources = collected.reels;
        // A play can bring more coins than there are reels in the list: 5 coins from 2 reels leave
        // 3 extra ones, for which reelsOfFlyingCoins picks the starting reels.
        const int extra = collected.coins - static_cast<int>(sources.size());
        for (const int reel : reelsOfFlyingCoins(extra, visualWindowWidth()))
            sources.push_back(reel);
        Collected soFar = collected;
        // The total already holds this play's coins, so it is wound back and raised again coin by
        // coin. A total of 12 after 3 new coins starts at 9, and the flights show the shares for
        // 10, 11 and 12.
        soFar.total -= collected.coins;
        ActionList steps;
        for (const int reel : sources) {
            ++soFar.total;
            // The share is copied now, while soFar stands at this coin; the step itself runs
            // later, when soFar is gone.
            const auto leave = [this, reel, share = soFar.share()] {
                bar->showProgress(share, CoinBar::flightSeconds);
                bar->showCoinFrom(reel, meter.centreRow());
            };
            // The next coin leaves after 0.44 s, while this one still has 0.22 s to fly.
            steps.insert(steps.end(),
                         {call(leave), titleSoundAction(*this, "cm_scatter_particles.caf"),
                          wait(0.66f * CoinBar::flightSeconds)});
        }
        return sequence(steps);
    }

    // --- the wheel

    bool showWoF() override { return meter.coins() >= meter.capacity(); }
    FiniteTimeAction* getWoFMatchedAction() override { return wait(0.5f); }

    DeclaredWheel* createWoF() override
    {
        // Runs after emptyPots has changed the stored amounts. A roll of the label is stopped and
        // the number set directly, so that the lost pot does not count down on show.
        const auto showEmptied = [this] {
            potLabel->stop();
            potLabel->setValue(potLabel->value());
            bar->showProgress(meter.share());
        };
        // The wheel gets the pots' amounts as they stand now and works out its prizes from them,
        // so emptying the stored pots during the spin leaves the prize as it is.
        return create<ZDVerorUvAdozWoF>(
            this, slices, pots(),
            ZDVerorUvAdozWoF::Keeper{[this](bool mainPotWon) { emptyPots(mainPotWon); },
                                     showEmptied});
    }

    // Of each total bet.
    double bothShares = 0;
    double secondaryShare = 0;
    ZDVerorUvAdozWoF::Slices slices;

    CoinMeter meter{*this};
    Collected collected; // by the play that runs, or the last one
    BetGate gate{*this, {.onSound = "cm_featureoon.caf", .offSound = "cm_featureoff.caf",
                         .banners = BetGateDesign::Banners{.raised = "cm_s_biggerj.png",
                                                           .lowered = "cm_s_smallerj.png",
                                                           .sound = ""},
                         .asked = [this] {
                             bar->tease(meter.share());
                             playTitleSound(*this, "cm_progressbar.caf");
                         }}};
    // Null until drawWithTournament has run; didPlay and the coin flight use it unchecked.
    CoinBar* bar = nullptr;
    NumericLabelSprite* potLabel = nullptr;
};
IN_CATALOGUE(ZDVerorUvAdozReelsNode)

}
