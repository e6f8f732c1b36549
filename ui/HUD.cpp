/*
 * Ties a coins label and a level label, either of which may be null, to game events. The listeners
 * made in init lead to handlers that end in the subclass's hooks. A changed record goes through
 * stateUpdated, which stops the labels after updating them, while changed credits go through
 * updateCredits, which compares them with creditsShown to notice growth.
 */
#include "ui/HUD.h"

#include "slot/engine/Game.h"
#include "stage/actions/Actions.h"
#include "ui/Nodes.h"
#include "ui/Sounds.h"

HUD::~HUD()
{
    // The handlers hold this object, so they must go before it does; the entries are still null if
    // init failed early.
    for (const auto& listener : listeners)
        if (listener)
            stage::events().remove(listener.get());
}

bool HUD::init()
{
    if (!Node::init())
        return false;
    stage::Events& events = stage::events();
    listeners = {events.listen("STATE_UPDATED", [this](void*) { stateUpdated(); }),
                 events.listen("ZR_CHANGED", [this](void*) { statusChanged(); }),
                 events.listen("HUD_UPDATE_CREDITS", [this](void*) { updateCredits(); })};
    return true;
}

void HUD::onEnter()
{
    Node::onEnter();
    refresh(true);
}

void HUD::stateUpdated()
{
    const auto showNow = [](NumericLabelSprite* label) {
        label->update(0, 0);
        label->stop();
    };
    if (creditsLabel) {
        showNow(creditsLabel);
        creditsShown = Game::sharedGame().credits();
    }
    if (levelLabel) {
        showNow(levelLabel);
        levelShown = static_cast<int>(levelLabel->lastValue());
    }
    stateShown();
    statusChanged();
}

void HUD::updateCredits()
{
    const std::int64_t credits = Game::sharedGame().credits();
    // -1 means that nothing was shown yet, so the first amount is no growth. The hook runs while
    // creditsShown still has the old value.
    if (creditsShown != -1 && creditsShown < credits)
        creditsGrew();
    creditsShown = credits;
    if (creditsLabel)
        creditsLabel->update(0, 0);
    refresh(false);
}

void HUD::updateCreditsWithDelay(float seconds)
{
    // The credits are read when the wait ends, not now.
    runAction(stage::sequence({stage::wait(seconds), stage::call([this] { updateCredits(); })}));
}

void HUD::updateCreditsWithValue(std::int64_t value)
{
    // The next updateCredits compares with this value: after showing 100, credits of 150 count as
    // growth.
    creditsShown = value;
    if (creditsLabel) {
        creditsLabel->stop();
        creditsLabel->stopAllActions();
        creditsLabel->setValue(value);
    }
    refresh(false);
}

void HUD::stopUpdatingCredits()
{
    if (creditsLabel)
        creditsLabel->stop();
    creditsRollEnded();
}

void HUD::setCreditsLabelStrategyMaxTime(float seconds)
{
    // Without a label, or with another kind of strategy, nothing changes.
    LabelUpdateStrategy* strategy = creditsLabel ? creditsLabel->strategy.get() : nullptr;
    if (auto* ramp = dynamic_cast<RampUpdateStrategy*>(strategy))
        ramp->maxDuration = seconds;
}

stage::Vec2 HUD::levelLabelPosition() const
{
    return levelLabel ? worldPosition(levelLabel) : stage::Vec2();
}

int HUD::rampSnd() const { return noSound; }

void HUD::rampTick(NumericLabelSprite*) { playSound(rampSnd()); }

void HUD::rampEnded(NumericLabelSprite* label)
{
    if (label == creditsLabel)
        creditsRollEnded();
}
