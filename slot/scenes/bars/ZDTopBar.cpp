/*
 * Runs the top bar once it is built: events and two timers bring in new values, and taps lead to
 * the dialogs. Changes of coins pass through updateXP, which compares the player's level with
 * shownLevel to choose between a plain update and a celebration. The timers run between onEnter
 * and onLeft, while the event listeners stay from init to the destructor. The jackpots bar, the
 * sale button and the login button are made once and then only shown or hidden.
 */
#include "slot/scenes/bars/ZDTopBar.h"

#include "base/Dates.h"
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "remote/CampaignManager.h"
#include "slot/scenes/bars/CoinTrail.h"
#include "slot/scenes/bars/ExperienceBar.h"
#include "slot/scenes/bars/FBThumbButtonSprite.h"
#include "slot/scenes/bars/ZDHotTip.h"
#include "slot/scenes/bars/ZDJackpotsBar.h"
#include "slot/scenes/labels/CoinTick.h"
#include "slot/scenes/labels/DigitalLabel.h"
#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "ui/Layout.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/text/FillText.h"

#include <cmath>

namespace {

constexpr const char* jackpotTimer = "ZDTopBar::updateJackpotLabel";
constexpr const char* saleTimer = "ZDTopBar::updateSaleCountdown";
// 14400 seconds; with exactly that much left the countdown has not yet begun.
constexpr double countdownSeconds = 4 * 3600; // the last ones of a sale

}

ZDTopBar::ZDTopBar() = default;

ZDTopBar::~ZDTopBar()
{
    // The listeners' functions hold a bare pointer to the bar, so they must not outlive it.
    for (const auto& listener : listeners)
        stage::events().remove(listener.get());
}

bool ZDTopBar::init(bool lobby, float width)
{
    if (!Node::init())
        return false;
    isLobby = lobby;
    // The background comes first because it sets the sheet. The two refreshes need the buttons,
    // and the listeners come last because their functions use the finished children.
    mkBackground();
    mkFirstButton();
    mkCreditsWindow(width);
    mkLevelWindow(width);
    mkBuyButtons();
    mkJackpotWindow();
    coinTrail = stage::create<CoinTrail>();
    addChild(coinTrail);
    refreshFBState();
    updateSaleCountdown();

    stage::Events& events = stage::events();
    listeners = {events.listen("ZK_CREDITS_CHANGED", [this](void*) { updateCredits(); }),
                 events.listen("STATE_UPDATED", [this](void*) { stateUpdated(); }),
                 events.listen("ZR_CHANGED", [this](void*) { updateLevelProgress(); }),
                 events.listen("FB_STATE_CHANGED", [this](void*) { refreshFBState(); })};
    return true;
}

void ZDTopBar::onEnter()
{
    Node::onEnter();
    schedule(
        jackpotTimer, [this](float) { updateJackpotLabel(); }, 0.05f);
    schedule(
        saleTimer, [this](float) { updateSaleCountdown(); }, 1);
    // Marks the present level as seen before the update, so that entering a scene celebrates
    // nothing.
    refresh();
    updateXP(false);
}

void ZDTopBar::onEntered()
{
    Node::onEntered();
    showHotTipJackpot();
}

void ZDTopBar::onLeft()
{
    Node::onLeft();
    unschedule(jackpotTimer);
    unschedule(saleTimer);
}

// --- coins

void ZDTopBar::updateCredits()
{
    creditsLabel->update();
    updateXP(false);
}

void ZDTopBar::updateCreditsWithDuration(float seconds)
{
    creditsLabel->updateWithDuration(seconds);
    updateXP(false);
}

void ZDTopBar::updateCreditsWithValue(std::int64_t value)
{
    creditsLabel->setValue(value);
    updateXP(false);
}

void ZDTopBar::stopCreditsRamp() { creditsLabel->stop(); }

void ZDTopBar::showCoinsOf(std::function<std::int64_t()> coins)
{
    // Replaces the source of the number that mkCreditsWindow gave the label, so later updates
    // count towards this one.
    creditsLabel->getTextNode()->setSelector(std::move(coins));
}

void ZDTopBar::rampTick(NumericLabelSprite*) { playCoinTick(); }

stage::FiniteTimeAction* ZDTopBar::coinsTrailAction(stage::Vec2 from, float duration)
{
    return coinsTrailAction(from, creditsPos(), duration);
}

stage::FiniteTimeAction* ZDTopBar::coinsTrailAction(stage::Vec2 from, stage::Vec2 to,
                                                    float duration)
{
    return coinTrail->flight(from, to, duration);
}

// --- the level

void ZDTopBar::refresh() { shownLevel = ZumoraGame::getInstance().level(); }

// Only a forced update ends the celebration: the new level's own coins come while it runs.
void ZDTopBar::updateXP(bool force)
{
    if (force)
        experience->stopCelebrating();
    // With 7 shown and 8 reached, an unforced call celebrates and leaves the level's label alone.
    // The refresh below then notes 8, so the next call takes the first branch and updates the
    // label while the celebration goes on.
    if (force || ZumoraGame::getInstance().level() <= shownLevel) {
        levelLabel->update();
        updateLevelProgress();
    } else {
        experience->celebrate();
    }
    refresh();
}

void ZDTopBar::updateLevelProgress()
{
    experience->showProgress(ZumoraGame::getInstance().levelProgress());
}

void ZDTopBar::stateUpdated()
{
    stopCreditsRamp();
    updateXP(true);
}

// --- the jackpots

void ZDTopBar::updateJackpotLabel()
{
    jackpotLabel->update();
    // This runs twenty times a second, so the three larger labels are spared while nobody sees
    // them.
    if (jackpotsBar->isVisible())
        jackpotsBar->refresh();
}

void ZDTopBar::openJackpotsClicked()
{
    using namespace stage;
    constexpr float seconds = 0.75f;
    // The moves are relative, so a tap during a slide is ignored; a second move on top of the
    // first would leave the bar off its two resting places.
    if (jackpotsBar->getRunningActionCount() > 0)
        return;
    const float drop = 0.09f * layoutSize().height;
    if (jackpotsBar->isVisible()) {
        // It is hidden only after the slide up, and the next tap reads that visibility to choose
        // the direction.
        jackpotsBar->runAction(sequence({easeIn(moveBy(seconds, {0, drop}), 2), hide()}));
        return;
    }
    jackpotsBar->setVisible(true);
    jackpotsBar->runAction(easeOut(moveBy(seconds, {0, -drop}), 2));
}

void ZDTopBar::showHotTipJackpot()
{
    // Keeps the tip out of the lobby and from appearing over another open one.
    if (!isLobby && HotTip::openHotTips() == 0)
        jackpotTip->showOnceToNewcomer();
}

// --- the buttons

void ZDTopBar::enableButtons(bool on)
{
    // Both store buttons are included, since the countdown may swap them at any time.
    for (ButtonSprite* button :
         std::array<ButtonSprite*, 5>{buyBtn, saleBtn, firstBtn, zrBtn, settingsBtn})
        button->setEnable(on);
}

void ZDTopBar::homeClicked() { ZumoraDovelGame::getInstance().showMainScene(); }
void ZDTopBar::buyCoins() { screens::showBuyDialog(); }
void ZDTopBar::zrClicked() { screens::showZRDialog(); }
void ZDTopBar::settingsClicked() { screens::showSettings(); }

void ZDTopBar::fbClicked()
{
    firstBtn->setEnable(false);
    // The reference keeps the button alive until the answer comes, even if the bar is gone by
    // then.
    ZumoraGame::getInstance().toggleFacebook(
        [button = stage::Ref<ButtonSprite>(firstBtn)](auto&&...) { button->setEnable(true); });
}

void ZDTopBar::refreshFBState()
{
    if (!isLobby)
        return;
    auto& game = ZumoraDovelGame::getInstance();
    const bool loggedIn = game.isLoggedInWithFacebook();
    if (loggedIn)
        profilePicture->setUserId(game.fbUserId());
    profilePicture->setVisible(loggedIn);
    firstBtn->setVisible(!loggedIn);
}

// Swaps the buy button for the sale button during a sale's last four hours. A sale with more time
// left, or one that has ended, leaves the plain button.
void ZDTopBar::updateSaleCountdown()
{
    const double left
        = CampaignManager::getInstance().currentIAPCampaignExpiration() - currentDate();
    const bool endsSoon = left > 0 && left < countdownSeconds;
    if (endsSoon) {
        // Rounded up, so the clock does not reach 00:00:00 while the sale still runs. With 3725.2
        // seconds left it is 3726, shown as 01:02:06.
        const auto seconds = static_cast<int>(std::ceil(left));
        showSaleCountdown(
            fillText("%02d:%02d:%02d", {seconds / 3600, seconds / 60 % 60, seconds % 60}));
    }
    saleBtn->setVisible(endsSoon);
    buyBtn->setVisible(!endsSoon);
}
