// Pumpkins fly from the reels into a meter, and a full meter pays the pot that every bet feeds. One
// on every reel fills it at once.

#include "base/Random.h"
#include "shell/SoundManager.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/meters/LevelCoins.h"
#include "titles/common/meters/MeterSteps.h"
#include "titles/common/pots/BetGate.h"
#include "titles/common/pots/PotBox.h"
#include "titles/pots/RudurazuZirezev/CollectMeter.h"
#include "titles/pots/RudurazuZirezev/LanternBar.h"

namespace {

// Used twice, as the length of the celebration and as the delay from getUpdateWinDelay(), so that
// both change together.
constexpr float celebrationTime = 9;

PAY_TABLE(ZDRudurazuZirezevPayTableDialog,
          {.rows = {{.symbols = {6}, .text = "PAYTABLE_RUDURAZUZIREZEV_FEATURE",
                     .textScale = 0.9}}})

class ZDHJCelebrationNode: public DeclaredCelebration {
public:
    CELEBRATION_DESIGN({.sound = "hj_feature_awesomesign.caf", .duration = celebrationTime,
                        .delay = Delay::of(0), .titleDown = {91, 34}, .labelUp = {0, 7},
                        .youveWonAbove = {90, 43}, .coinsBelow = {140, 60},
                        .letters = "fp", .title = "fptitle", .character = "fpchar"})

    void decorate(TextureManager*) override
    {
        // The character picture may be missing, hence the test before it is moved.
        if (characterSprite)
            characterSprite->setPositionY(characterSprite->getPositionY() + pick(30.0f, 15.0f));
    }
};

class ZDRudurazuZirezevReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic2", "pic1", "bar2", "bar1", "special"},
                  .tunes = {1, 3},
                  .payTable = payTableOf<ZDRudurazuZirezevPayTableDialog>,
                  .flames = {.reels = {0, 1, 2}, .color = stage::ColorF{0.4f, 0, 0.4f, 0.5f}}})

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        meter.readDefinition(definition);
        collectSymbol = definition.symbol("SymbolToAccumulate");
    }

    // bar is null until this has run, yet didPlay() and the callbacks of gate use it without a
    // test, so none of them may come earlier. The bar starts at the share already stored in the
    // meter, with no movement.
    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        levelCoins.build(centerOfReel(1), pick(400.0f, 200.0f));
        bar = stage::create<LanternBar>(this);
        addChild(bar, 2);
        bar->showProgress(meter.reading().share());
        gate.greys(bar->lantern());
        gate.buildUsualTips(*box[0].title, *box[0].plate, "otitle", "special");
    }

    // Settles the whole play before anything is shown: what was collected, the new reading and
    // whether the pot is won. The animations later work only from collected, reached, potWon and
    // owed.
    void didPlay() override
    {
        // Shows the meter as it stands before this play's symbols are added; showCoinsAnimation()
        // raises the bar to reached afterwards.
        bar->showProgress(meter.reading().share());
        if (gate.isOpen() && randi(0, 2) == 0)
            bar->idle();

        collected.clear();
        // With the gate shut the loop ends at once and collected stays empty, so nothing is added
        // and no pot can be won. Otherwise it gets at most one cell per reel, in rising order of
        // reels, which isNextReelExpectant() and isOnEveryReel() rely on.
        for (int reel = 0, row = 0; reel < visualWindowWidth() && gate.isOpen(); ++reel)
            if (hasSymbolOnReel(collectSymbol, reel, &row))
                collected.push_back(cellAt(reel, row));
        if (!collected.empty())
            reached = meter.add(static_cast<int>(collected.size()), getSlot()->outcome().bet);
        // reached keeps the reading of an earlier play when nothing is collected, so the test for
        // an empty list has to stand first; an old full reading would win again without it.
        potWon = !collected.empty() && (isOnEveryReel() || reached.isFull());
        if (potWon) {
            // The pot goes into owed and the meter is emptied now, long before the player sees it.
            // reached still holds the reading from before, from which the bar is filled.
            pots.takeStored(0, owed);
            meter.empty();
        }
    }

    bool isNextReelExpectant(int reel) override
    {
        // True only if this reel and all before it have brought one, since the reels in collected
        // rise without repeats. With symbols on reels 0 and 2, reel 0 passes, reel 1 finds a 2 at
        // index 1 and fails, and reel 2 is past the end.
        return reel < std::ssize(collected) && collected[reel].first == reel;
    }

    // The base's allReelsStopped() is held back while symbols fly. Each way through calls it once:
    // at once, after the coins, or from showPotCelebration().
    void allReelsStopped() override
    {
        if (collected.empty())
            return DeclaredReelsNode::allReelsStopped();
        const float seconds
            = isOnEveryReel() ? fillBarWithRandomCoinsAnimation() : showCoinsAnimation();
        if (potWon)
            postCallback([this] { showPotCelebration(); }, seconds);
        else
            postCallback([this] { DeclaredReelsNode::allReelsStopped(); }, seconds + 0.3f);
    }

    bool wonBigWin() override { return !potWon && DeclaredReelsNode::wonBigWin(); }
    float getUpdateWinDelay() override { return potWon ? celebrationTime : 0; }

private:
    bool isOnEveryReel() const { return std::ssize(collected) == visualWindowWidth(); }

    // One at the lowest bet that counts, and one more for each step above it.
    int coinsPerSymbol() const
    {
        // The lookup needs betSequence() in rising order. For bets 1, 2, 5, 10, 20, a minimum of
        // 150 and a betForLines() of 30, it seeks 5 and finds index 2; a player at index 4 then
        // gets 4 - 2 + 1 = 3 coins. The result is capped at 6, and the divisor is at least 1 so
        // that a zero cannot divide.
        const Game& bank = getSlot()->game();
        const std::vector<int>& bets = bank.betSequence();
        const auto lowest = std::ranges::lower_bound(
            bets, gate.minimumBet() / std::max(getSlot()->betForLines(), 1));
        return std::min(bank.betIndex() - static_cast<int>(lowest - bets.begin()), 5) + 1;
    }

    // These two answer the seconds until the play goes on.
    float showCoinsAnimation()
    {
        for (const auto& [reel, row] : collected)
            bar->showCoinsAnimationOfReel(reel, row, coinsPerSymbol());
        bar->showProgress(reached.share(), LanternBar::flightTime);
        bar->bounce();
        // Half of flightTime, so the play goes on while the coins are still in the air.
        return 0.4f;
    }

    float fillBarWithRandomCoinsAnimation()
    {
        constexpr float interval = 0.5f;
        const int bet = getSlot()->outcome().bet;
        // About as many coins as plays at this bet would still be needed to fill the meter. With
        // 48000 missing and a bet of 3000 that is 16; the limits of 5 and 20 keep the show between
        // 3.3 and 10.8 seconds. A bet of zero gives 5.
        const auto coins = static_cast<int>(
            std::clamp<std::int64_t>(bet ? (reached.maxBets - reached.bets) / bet : 0, 5, 20));
        cancelPaylineAutoShow();
        bar->resetPotAnim();
        bar->idle();
        const std::vector<int> sources = reelsOfFlyingCoins(coins, visualWindowWidth());
        const float allFlown = static_cast<float>(coins) * interval;
        for (int coin = 0; coin < coins; ++coin) {
            const float delay = static_cast<float>(coin) * interval;
            // Each coin raises the bar by an equal part and the last one ends exactly at 1. From a
            // share of 0.2 with 16 coins, the first goes to 0.2 + 0.8 * 0.5 / 8 = 0.25.
            const float share = std::lerp(reached.share(), 1.0f, (delay + interval) / allFlown);
            // The cell is copied, because the callback runs when this loop is long over. A reel
            // number serves as index into collected here, which holds only because every reel has
            // one.
            postCallback([this, cell = collected[sources[coin]], share] {
                bar->showProgress(share, LanternBar::flightTime);
                bar->showCoinsAnimationOfReel(cell.first, cell.second, 1);
                bar->cheer();
            }, delay);
        }
        // The last coin leaves half an interval-length second before allFlown and needs 0.8, so it
        // lands 0.5 seconds before the celebration opens.
        const float seconds = allFlown + LanternBar::flightTime;
        fadeInTitleMusic(*this, "hj_feature_musicloop.m4a");
        postCallback([] { SoundManager::getInstance().fadeOutBackgroundMusic(); }, seconds);
        return seconds;
    }

    void showPotCelebration()
    {
        showPayLinesWithFade(0.25f);
        // Payment comes before the celebration opens; the shown credits, the pot and the bar
        // follow when it is over.
        payWithPlay(*this, owed);
        openCelebration<ZDHJCelebrationNode>(*this, {.then = [this] {
            updateWinAndCredits(0.1f);
            pots.showEmptied();
            bar->showProgress(meter.reading().share());
        }});
        DeclaredReelsNode::allReelsStopped();
    }

    BetGate gate{*this, {.onSound = "hj_featureoon.caf", .offSound = "hj_featureoff.caf",
                         .banners = BetGateDesign::Banners{.y = {160, 80}},
                         .opened = [this] {
                             bar->flash();
                             bar->bounce();
                         },
                         .asked = [this] { bar->preview(meter.reading().share()); }}};
    // Members are built in the order they are declared: pots has to precede box, and gate has to
    // precede levelCoins, as the later ones take the earlier.
    Pots pots{*this, {.showsFeedWithPrizes = true, .showsNextShare = true,
                      .storedAs = {"accumulated_credits"}}};
    PotBox box{pots, {.y = {50, 27}, .plate = "jackpotlabel",
                      .title = "jackpotlabeltitle", .titleAt = {{0, 46}, {0, 22}},
                      .font = "jackpotlabelfont", .labelOn = {0.5f, 0.5f},
                      .labelAnchor = {0.5f, 0.5f}, .longestRoll = 1}};
    LevelCoins levelCoins{*this, gate, {.pairs = {{4, {-0.41f, 10}, {0.41f, 10}},
                                                  {2, {-0.5f, -18}, {0.5f, -18}},
                                                  {3, {-0.42f, -20}, {0.42f, -20}},
                                                  {5, {-0.375f, -40}, {0.375f, -40}, 2}},
                                        .step = {6, 3}, .art = CoinStackArt::common}};
    CollectMeter meter{*this};
    LanternBar* bar = nullptr; // a child
    std::uint8_t collectSymbol = 0;

    // Of the play that runs, or the last one.
    std::vector<Cell> collected;
    CollectMeter::Reading reached;
    bool potWon = false;
    // Filled by didPlay() on a win and paid in showPotCelebration().
    OwedCoins owed;
};
IN_CATALOGUE(ZDRudurazuZirezevReelsNode)

}
