/*
 * Runs a play of the coin meter in two stages. didPlay settles the result at once: it collects the
 * coins, decides whether the pot is won, takes it into owed and empties the meter. The reel
 * callbacks then only present this from collected and potWon: reelStopped shows a landed coin, and
 * allReelsStopped sends the coins into the pot, moves the bar and opens the celebration. Where
 * that show has to be seen first, the base class hears that all reels have stopped only after it.
 * The pot and bar are created in drawWithTournament, and the callbacks of the gate use both.
 */
#include "titles/pots/VizevIzavivorov/CoinMeterReelsNode.h"

#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/meters/MeterSteps.h"
#include "titles/common/pots/PotParticles.h"
#include "titles/common/symbols/DisplacedSymbols.h"
#include "ui/text/FillText.h"

using namespace stage;

namespace {

constexpr int potFrames = 21;
constexpr float potFrameRate = 15;
// 21 frames at 15 a second make 1.4 seconds.
constexpr float bounceTime = potFrames / potFrameRate;
constexpr float flightTime = 0.8f;
constexpr float bannerSlideTime = 0.2f;
// Has to match the length of the dialog from createPotCelebration, as getUpdateWinDelay holds back
// the win for this long.
constexpr float celebrationTime = 8;
constexpr std::uint8_t wild = 1;

}

CoinMeterReelsNode::CoinMeterReelsNode(CoinPotDesign design)
    : potDesign(std::move(design)), pots(*this, {.storedAs = {"accumulated_credits"}}),
      gate(*this,
           {.onSound = "%s_featureoon.caf",
            .offSound = "%s_featureoff.caf",
            .banners = potDesign.banners,
            .opened =
                [this] {
                    addChild(potParticles(pot->getBoundingBox()));
                    bouncePotAloud();
                },
            .asked =
                [this] {
                    bar->preview(meter.share());
                    playTitleSound(*this, soundFile("progressbar"));
                }}),
      levelCoins(*this, gate, {.riseDelay = bannerSlideTime + 0.7f * bounceTime, .raised = [this] {
                                   // The pot bounces once the banner has had its 0.2 seconds to
                                   // slide. The riseDelay above comes to 0.2 + 0.7 * 1.4 = 1.18
                                   // seconds, the slide and most of a bounce.
                                   postCallback([this] { bouncePotAloud(); }, bannerSlideTime);
                               }})
{
}

void CoinMeterReelsNode::drawWithTournament()
{
    DeclaredReelsNode::drawWithTournament();
    bar = create<MeterBar>(*this, potDesign.bar);
    bar->showProgress(meter.share());
    addChild(bar);
    for (int reel = 0; reel < visualWindowWidth(); ++reel) {
        addExpectantParticlesForReel(reel);
        const Flyer flyer{titlePicture(*this, potDesign.coin), rainbowParticles()};
        // The coin stays transparent until resetCoinSprite gives it back its opacity.
        flyer.coin->setOpacity(0);
        addChild(flyer.rainbow);
        addChild(flyer.coin);
        flyers.push_back(flyer);
    }
    // Anchored at the middle of its lower edge, which onPot relies on when it measures heights
    // upwards from the pot's position. The pot must exist before the tips below are placed on it.
    pot = titlePicture(*this, fillText(potDesign.idleFrames, {1}), {centerOfReel(1), potDesign.y},
                       {0.5f, 0});
    levelCoins.build(centerOfReel(1), pot->getContentSize().width);
    addChild(pot, 0, "Pot");
    gate.greys(pot);
    gate.buildUsualTips(onPot(potDesign.tipAt), onPot(potDesign.infoAt), potDesign.tipTitle,
                        potDesign.coin);
}

Vec2 CoinMeterReelsNode::onPot(float height) const
{
    return pot->getPosition() + Vec2(0, height * pot->getContentSize().height);
}

// --- a play

void CoinMeterReelsNode::didPlay()
{
    // Comes before collect, so the bar shows the state without this play's coins, and a running
    // preview ends.
    bar->showProgress(meter.share());
    // A pot that is still bouncing is left alone.
    if (pot->getRunningActionCount() == 0)
        pot->runAction(titleAnimation(*this, potDesign.idleFrames,
                                      {.last = potFrames, .perSecond = potFrameRate}));
    // With the gate closed the result is empty, and allReelsStopped goes straight to the base
    // class.
    collected = gate.isOpen() ? meter.collect() : Collected{};
    potWon = collected.fillsMeter();
    if (potWon) {
        pots.take(0, owed);
        // The meter is emptied while the reels still have to show the win. The animations
        // therefore take their shares from collected, and the bar returns to the meter's own share
        // only after the celebration.
        meter.empty();
    }
}

bool CoinMeterReelsNode::isNextReelExpectant(int last)
{
    int wilds = 0;
    int coins = 0;
    for (int reel = 0; reel <= last; ++reel) {
        wilds += getSlot()->window().symbolAt(reel, meter.centreRow()) == wild;
        coins += collects(reel);
    }
    // The next reel is expectant with exactly two wilds on the centre row or a coin on every reel
    // so far. For last = 1, two coins are more than 1 and count; one coin does not.
    return wilds == 2 || coins > last;
}

void CoinMeterReelsNode::reelStopped(SpinAction* action)
{
    if (const int reel = action->getReel(); collects(reel))
        showLanded(resetCoinSprite(reel), reel);
    DeclaredReelsNode::reelStopped(action);
}

void CoinMeterReelsNode::allReelsStopped()
{
    if (collected.reels.empty())
        return DeclaredReelsNode::allReelsStopped();
    // A few coins fly while the play goes on, but a full line or a won pot makes the base class
    // wait until the seconds have passed.
    const float seconds = collected.onEveryReel ? showRandomCoinsAnimation() : showCoinsAnimation();
    if (potWon)
        postCallback([this] { showPotCelebration(); }, seconds);
    else if (collected.onEveryReel)
        postCallback([this] { DeclaredReelsNode::allReelsStopped(); }, seconds);
    else
        DeclaredReelsNode::allReelsStopped();
}

void CoinMeterReelsNode::showPotCelebration()
{
    const std::int64_t prize = payWithPlay(*this, owed);
    celebrate([&](const auto& end) { return createPotCelebration(prize, end); },
              [this] {
                  updateWinAndCredits(0.1f);
                  bar->showProgress(meter.share());
              });
    // Called as soon as the celebration has been started, not at its end; the win is held back by
    // getUpdateWinDelay meanwhile.
    DeclaredReelsNode::allReelsStopped();
}

float CoinMeterReelsNode::getUpdateWinDelay() { return potWon ? celebrationTime : 0; }

// --- pot and coins

void CoinMeterReelsNode::bouncePot(float framesPerSecond, int times)
{
    pot->stopAllActions();
    FiniteTimeAction* const bounce = titleAnimation(
        *this, potDesign.bounceFrames, {.last = potFrames, .perSecond = framesPerSecond});
    FiniteTimeAction* const rest = titleAnimation(*this, potDesign.idleFrames, {.last = 1});
    // At least one bounce is played, and the pot comes to rest on the first idle frame. Three
    // bounces at 35 frames a second take 3 * 21 / 35 = 1.8 seconds.
    pot->runAction(sequence({repeat(bounce, std::max(times, 1)), rest}));
}

void CoinMeterReelsNode::bouncePotAloud()
{
    bouncePot(potFrameRate);
    playTitleSound(*this, soundFile("potbounce"));
}

Vec2 CoinMeterReelsNode::coinPlace(int reel) const
{
    return placeOfCell(*this, reel, meter.centreRow()) + potDesign.coinMoved;
}

// Puts the coin back over its cell, whatever an earlier landing or flight left of it. The symbol
// below is shown again too, since a title may have hidden it in showLanded.
Sprite* CoinMeterReelsNode::resetCoinSprite(int reel)
{
    Sprite* const coin = flyers[reel].coin;
    coin->stopAllActions();
    coin->setPosition(coinPlace(reel));
    coin->setScale(1);
    coin->setOpacity(255);
    symbolSpriteAt(reel, meter.centreRow())->setVisible(true);
    return coin;
}

void CoinMeterReelsNode::showCoinsAnimationOfReel(int reel)
{
    const Vec2 start = coinPlace(reel);
    const Vec2 end = onPot(potDesign.opening);
    // One point lies over the pot at twice the coin's height and the other two in the opening, so
    // the coin swings up and drops in. A coin at height 200 gets its upper point at 400.
    const Curve path{{end.x, 2 * start.y}, end, end};
    resetCoinSprite(reel)->runAction(
        together({sequence({scaleTo(flightTime / 2, 0.25f), scaleTo(flightTime / 2, 0.1f)}),
                  titleSoundAction(*this, soundFile("coinfly")),
                  sequence({curveTo(flightTime, path), fadeTo(0.1f, 0)})}));

    Particles* const rainbow = flyers[reel].rainbow;
    rainbow->stopAllActions();
    rainbow->setPosition(start);
    rainbow->start();
    rainbow->runAction(sequence({curveTo(flightTime, path), call([rainbow] { rainbow->stop(); })}));
}

float CoinMeterReelsNode::showCoinsAnimation()
{
    for (const int reel : collected.reels)
        showCoinsAnimationOfReel(reel);
    bar->showProgress(collected.share(), flightTime);
    bouncePotAloud();
    // The bounce of 1.4 seconds outlasts the flight of 0.8 and the fade of 0.1.
    return bounceTime;
}

float CoinMeterReelsNode::showRandomCoinsAnimation()
{
    bouncePot(potDesign.fastBounce, collected.coins);
    Collected soFar = collected;
    // The total already includes this play's coins. If 5 coins made it 50, the count starts again
    // from 45 and the bar goes to 46, 47 and so on up to 50, one step for each coin.
    soFar.total -= collected.coins;
    float delay = 0;
    for (const int reel : reelsOfFlyingCoins(collected.coins, visualWindowWidth())) {
        ++soFar.total;
        postCallback(
            [this, reel, share = soFar.share()] {
                bar->showProgress(share, flightTime);
                showCoinsAnimationOfReel(reel);
            },
            std::exchange(delay, delay + potDesign.coinInterval));
    }
    // After the loop the delay is one interval past the last start. Five coins 0.5 seconds apart
    // start at 0 to 2 seconds, and the answer is 2.5 + 0.8 = 3.3.
    return delay + flightTime;
}
