/*
 * Changes scenes behind a curtain, under a picture or after a delay. Each init turns input off
 * once the base's init has succeeded, and onEnter then leads to finish(). CurtainTransition owns
 * the timing, while its subclasses supply the curtain and may act when it falls and rises. The
 * incoming scene is kept invisible until its turn, so that it doesn't show too early.
 */
#include "shell/scenes/OtherTransitions.h"

#include "shell/SoundManager.h"
#include "stage/Events.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/RenderTexture.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

namespace {

const char* const coinTimer = "FeatureTransition::dropCoin";
constexpr float secondsPerCoin = 0.02f;

// Covers the margins of a tall phone, too.
stage::Sprite* wholeScreen(stage::Texture* picture)
{
    auto* sprite = stage::create<stage::Sprite>(picture);
    if (!sprite)
        return nullptr;
    sprite->setAnchorPoint({0, 0});
    // The sprite goes into a layer that stands sideMargin() to the right, so this takes its corner
    // back to the screen's edge.
    sprite->setPosition(-sideMargin(), 0);
    return sprite;
}

}

bool CurtainTransition::init(float seconds, stage::Scene* incoming, stage::Sprite* curtain)
{
    // The curtain is checked before anything is changed, and input goes off only below, so a
    // failed init doesn't leave the player locked out.
    if (!curtain || !initWithDuration(seconds, incoming))
        return false;
    stage::events().setEnabled(false);
    this->curtain = curtain;
    curtain->setOpacity(0);
    addChild(curtain);
    return true;
}

void CurtainTransition::onEnter()
{
    Transition::onEnter();
    getIncoming()->setVisible(false);
    // With a duration of 2 the scenes change after 0.5 seconds, behind the opaque curtain;
    // curtainRises runs at 1, the fade out starts at 3 and finish() comes at 3.3. The whole thus
    // takes 1.3 seconds longer than the duration.
    curtain->runAction(stage::sequence({
        stage::call([this] { curtainFalls(); }),
        stage::fadeIn(0.5f),
        stage::call([this] { hideOutgoingShowIncoming(); }),
        stage::wait(0.5f),
        stage::call([this] { curtainRises(); }),
        stage::wait(getDuration()),
        stage::fadeOut(0.3f),
        stage::call([this] { finish(); }),
    }));
}

bool FeatureTransition::init(float seconds, stage::Scene* incoming)
{
    if (!CurtainTransition::init(seconds, incoming, createBackground()))
        return false;
    coins = createCoinsNode();
    addChild(coins);
    // One coin each 0.02 seconds, so up to fifty a second, until curtainRises stops the timer.
    schedule(
        coinTimer, [this](float) { dropCoin(); }, secondsPerCoin);
    return true;
}

stage::Sprite* FeatureTransition::createBackground()
{
    stage::Sprite* background = createSprite(HDname("zd_s_jtransback.jpg"));
    if (background)
        background->setPosition(layoutSize().width / 2, layoutSize().height / 2);
    return background;
}

void FeatureTransition::curtainFalls() { SoundManager::getInstance().play(transitionSnd()); }
// The curtain still stands for the whole duration after this, which leaves the last coins time to
// fall.
void FeatureTransition::curtainRises() { unschedule(coinTimer); }

bool CrossFadeTransition::init(float seconds, stage::Scene* incoming, stage::Node* above)
{
    stage::Scene* shown = stage::scenes().getRunning();
    const stage::Size area = screenArea().size;
    auto* snapshot = stage::create<stage::RenderTexture>(area.width, area.height);
    if (!shown || !snapshot)
        return false;
    // Has to happen now, while the old scene is still the running one.
    snapshot->paint(shown);
    if (!CurtainTransition::init(seconds, incoming, wholeScreen(snapshot->getTexture())))
        return false;
    addChild(above);
    return true;
}

bool NullTransition::init(float seconds, stage::Scene* incoming, stage::Texture* picture)
{
    if (!initWithDuration(seconds, incoming))
        return false;
    stage::events().setEnabled(false);
    snapshot = wholeScreen(picture);
    if (snapshot)
        snapshot->setOpacity(0);
    addChild(snapshot);
    return true;
}

void NullTransition::onEnter()
{
    Transition::onEnter();
    const auto change = [this] {
        hideOutgoingShowIncoming();
        finish();
    };
    // With nothing to fade in, the change and finish() happen at once, inside onEnter.
    if (!snapshot)
        return change();
    getIncoming()->setVisible(false);
    snapshot->runAction(stage::sequence({stage::fadeIn(getDuration()), stage::call(change)}));
}

bool AnimatedGameTransition::init(float seconds, stage::Scene* incoming, float delay)
{
    this->delay = delay;
    if (!initWithDuration(seconds, incoming))
        return false;
    stage::events().setEnabled(false);
    return true;
}

// The incoming scene enters later than in other transitions.
void AnimatedGameTransition::onEnter()
{
    // Passes over Transition::onEnter, so the steps for both scenes are done by hand: the outgoing
    // one starts to leave now, the incoming one gets its onEnter after the delay.
    Scene::onEnter();
    stage::events().setEnabled(false);
    if (getOutgoing())
        getOutgoing()->onLeave();
    stage::Scene* const incoming = getIncoming();
    incoming->setVisible(false);
    // The delay is a part of the duration: with 1.5 seconds and a delay of 0.5 the fade takes 1. A
    // delay longer than the duration would make the fade's time negative.
    runAction(stage::sequence({
        stage::wait(delay),
        stage::call([incoming] {
            incoming->onEnter();
            incoming->setVisible(true);
            incoming->setCascadeOpacity(true);
            // Set in the same step that makes the scene visible, so that no frame shows it at full
            // strength before the fade.
            incoming->setOpacity(0);
        }),
        stage::on(incoming, stage::fadeIn(getDuration() - delay)),
        stage::call([this] { finish(); }),
    }));
}
