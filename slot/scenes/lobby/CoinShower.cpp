// The hourly bonus on its way: coins rise from the bar, burst in the middle of the screen, and fly
// into the top bar's counter with a trail of sparks.

#include "base/Random.h"
#include "platform/android/CurrentDevice.h"
#include "shell/SoundManager.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/lobby/LobbyLook.h"
#include "slot/scenes/lobby/ParticlesTrailAction.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/Layout.h"
#include "ui/Nodes.h"
#include "ui/pictures/Images.h"
#include "ui/text/FillText.h"

using namespace stage;

using design::halved;

namespace {

const int coinsSnd = SoundManager::newSoundId("Menu", "zd_coins_collect.caf");

constexpr const char* coinFrames = "zd_a_coinsparticle_%02d.png";
constexpr float trailSeconds = 3.9f;
// The first coin of the stream needs 1 second to the middle, rests for 1.4 and flies for 0.5,
// which makes 2.9. Change this together with the times in addStream.
constexpr float secondsToCounter = 2.9f;

// The coin stays invisible until the show step of its sequence, so a coin that still waits is not
// seen at its starting place.
Sprite* addHiddenCoin(TextureManager* sheet, int frame, Vec2 place, float scale)
{
    Sprite* const coin = ImageAt(sheet, place, fillText(coinFrames, {frame}));
    coin->setAnchorPoint(design::middle);
    coin->setScale(scale);
    coin->setVisible(false);
    return coin;
}

// The later a coin comes out, the sooner it turns: all are back at the same moment.
void addBurst(TextureManager* sheet, Vec2 center)
{
    Animation* const spin = loadAnim(sheet, coinFrames, 1, 22, 24);
    for (int coinsBefore = 24; coinsBefore >= 0; --coinsBefore) {
        const auto turn = static_cast<float>(coinsBefore);
        // Each coin gets a random direction and distance, so no two bursts look alike.
        const Vec2 out = center + posForAngle(randf(0, 360), randf(0, halved(200)));
        Sprite* const coin = addHiddenCoin(sheet, 1, center, 0.5f);
        // The wait grows by as much as the flight shrinks: coin 24 waits 2.05 seconds and flies
        // for 0.75, coin 0 waits 0.85 and flies for 1.95. Both turn back at 2.8 and are removed in
        // the center at 3.1.
        coin->runAction(
            sequence({wait(0.85f + 0.05f * turn), show(), moveTo(1.95f - 0.05f * turn, out),
                      moveTo(0.3f, center), removeSelf()}));
        // Spins start a fifteenth of a second apart, so that the coins show different frames. Even
        // the last starts at 1.6 seconds, before its coin appears at 2.05.
        coin->runAction(sequence({wait(turn / 15), repeatForever(playFrames(spin))}));
    }
}

void addStream(TextureManager* sheet, Vec2 center, Vec2 counter)
{
    // Sixteen coins start from different frames and get smaller towards the end of the stream,
    // from scale 1 down to about 0.53. The loop runs backwards, so the coin that leaves first is
    // added last.
    for (int frame = 16; frame >= 1; --frame) {
        const auto turn = static_cast<float>(frame - 1);
        Sprite* const coin = addHiddenCoin(sheet, frame, {center.x, 0}, 1 - turn / 32);
        coin->setOpacity(0);
        coin->runAction(
            sequence({wait(0.07f * turn), show(), easeOut(moveTo(1, center), 2), wait(1.4f),
                      together({moveTo(0.5f, counter), scaleTo(0.5f, 0.7f)}), removeSelf()}));
        // The fade runs beside the flight with a shorter delay per coin, so later coins fade
        // earlier on their way. The first would start to fade at 2.9 seconds, just when it is
        // removed; the last fades from about 3.64 to 3.94 and is removed at 3.95.
        coin->runAction(sequence({wait(0.049f * turn), fadeIn(0.1f), wait(2.8f), fadeOut(0.3f)}));
    }
}

}

void ZDLobbyScene::generateCoins()
{
    const Vec2 center = Vec2(layoutSize().width, layoutSize().height) / 2 + halved(0, 40);
    const Vec2 counter = topBar->creditsPos();
    addBurst(coinsSheet.get(), center);
    addStream(coinsSheet.get(), center, counter);

    Particles* const trail = trailParticles();
    // Hidden for the first 0.2 seconds; the sequence then shows it and hands its path to the trail
    // action.
    trail->setVisible(false);
    trail->setPosition(center.x, halved(110));
    trail->runAction(sequence(
        {wait(0.2f), show(), create<ParticlesTrailAction>(trailSeconds, center, counter)}));
    addChild(trail);

    // The event is held back until the first coin reaches the counter, although collectHourlyBonus
    // has collected the bonus before the shower starts.
    postCallback([] { CurrentDevice::forceDispatchEvent("ZK_CREDITS_CHANGED"); }, secondsToCounter);
    SoundManager::getInstance().play(coinsSnd);
}

Particles* ZDLobbyScene::trailParticles()
{
    Particles* const trail = lobby::glowingParticles(1000, "zk_s_bwparticle.png",
                                                     {.duration = trailSeconds,
                                                      .emissionRate = 1250,
                                                      .life = {0.4f, 0.2f},
                                                      .angle = {0, 360},
                                                      .positionVariance = halved(20, 20),
                                                      .startSize = {halved(20), halved(10)},
                                                      .endSize = {halved(16), halved(8)},
                                                      .startColor = {1, 0.8f, 0.8f, 0.7f},
                                                      .endColor = {1, 0.8f, 0.8f, 0.5f},
                                                      .speed = {0, halved(120)},
                                                      .radialAcceleration = {0, halved(120)},
                                                      .tangentialAcceleration = {0, halved(120)}});
    // Every shower makes a new trail and keeps no pointer to it, so the trail has to remove itself
    // when it ends.
    trail->removesAtEnd = true;
    return trail;
}
