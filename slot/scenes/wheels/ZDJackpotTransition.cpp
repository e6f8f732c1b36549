/*
 * Covers the change from one scene to the next with a picture, a title, stars and bursts of
 * flashes. init() stacks the layers in drawing order, and onEnter() starts all the animations at
 * once. The sequence on the background is the clock: it swaps the scenes while they are covered,
 * stops the flashes and finishes the transition. The other animations have to be over before it
 * is.
 */
#include "slot/scenes/wheels/ZDJackpotTransition.h"

#include "base/Random.h"
#include "shell/SoundManager.h"
#include "slot/dialogs/celebrations/TitleStars.h"
#include "slot/machine/wheel/WheelParts.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Particles.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/Nodes.h"
#include "ui/pictures/Images.h"
#include "ui/sheets/AssetNames.h"

using namespace stage;
using namespace design;

namespace {

const int voiceSnd = SoundManager::newSoundId("Menu", "zd_vo_jackpot.caf");

// Sizes are a tablet's.
struct Flashes {
    int count;
    float spread; // from the middle, as a share of the screen
    Varied life, startSize, endSize;
};
constexpr Flashes smallFlashes{300, 1.0f / 2, {1.5f, 0.5f}, {14, 4}, {66, 10}};
constexpr Flashes mediumFlashes{150, 1.0f / 4, {1, 0.3f}, {28, 8}, {88, 20}};
constexpr Flashes largeFlashes{100, 1.0f / 3, {0.6f, 0.25f}, {86, 12}, {146, 30}};

constexpr Vec2 sparkShares[]
    = {{0.23f, 0.59f}, {0.37f, 0.49f}, {0.46f, 0.57f}, {0.61f, 0.49f}, {0.74f, 0.59f}};

// Turns shares into points: {0.23, 0.59} on a screen of 1000 by 600 is {230, 354}.
Vec2 onScreen(Vec2 share) { return {share.x * layoutSize().width, share.y * layoutSize().height}; }

Particles* mkFlashes(TextureManager* sheet, const Flashes& kind)
{
    auto* flashes = create<Particles>(kind.count);
    flashes->setSpriteFrame(
        bindFrame(sheet->getBatchNode(), sheet->getReader(), "et_s_flash1.png"));
    flashes->setBlend(Blend::Additive);
    flashes->setPosition(onScreen(middle));
    ParticleSettings& settings = flashes->settings;
    // The variance goes both ways from the middle, so a spread of 1/2 reaches every edge and 1/4
    // covers the middle half.
    settings.positionVariance = onScreen({kind.spread, kind.spread});
    settings.life = kind.life;
    settings.startSize = {halved(kind.startSize.base), halved(kind.startSize.variance)};
    settings.endSize = {halved(kind.endSize.base), halved(kind.endSize.variance)};
    settings.startColor = {1, 0.9f, 0.9f, 1};
    settings.endColor = {1, 1, 1, 0};
    return flashes;
}

// The scale is set at once because a star's action begins with a wait, during which it would
// otherwise stand there at full size.
void growFromNothing(Node* node, FiniteTimeAction* action)
{
    node->setScale(0);
    node->runAction(action);
}

}

bool ZDJackpotTransition::init(float duration, Scene* incoming)
{
    if (!initWithDuration(duration, incoming))
        return false;
    background = SpriteAt(this, HDname("zd_s_jtransback.jpg"), screenArea().origin);
    background->setAnchorPoint(bottomLeft);

    TextureManager* sheet = TextureManager::textureManagerWithAsset("zd_t_jackpottransition");
    // Later children are drawn over earlier ones, so the order of the calls below puts the title
    // behind the large flashes and before the others.
    const auto addFlashes = [&](const Flashes& kind) {
        flashes.push_back(mkFlashes(sheet, kind));
        addChild(flashes.back());
    };
    addFlashes(smallFlashes);
    addFlashes(mediumFlashes);
    mkTitle(sheet);
    addFlashes(largeFlashes);
    return true;
}

void ZDJackpotTransition::mkTitle(TextureManager* sheet)
{
    stars = addTitleStars(this, sheet, onScreen(pick(Vec2{0.27f, 0.4f}, Vec2{0.3f, 0.375f})));
    title = addPicture(this, sheet, "zd_s_jjackpot.png", onScreen(middle));
    for (const Vec2 share : sparkShares)
        sparks.push_back(addPicture(this, sheet, "zd_s_jspark.png", onScreen(share)));
}

// The title is done after 0.3 + 0.1 + 0.3 + 2 + 0.3 = 3 seconds and the last star after 2.85 at
// most, both within the background's 3.2.
void ZDJackpotTransition::onEnter()
{
    growFromNothing(title,
                    sequence({easeOut(scaleTo(0.3f, 1), 2), easeIn(scaleTo(0.1f, 0.9f), 2),
                              easeOut(scaleTo(0.3f, 1), 2), wait(2), fadeOut(0.3f)}));
    twinkleInTurn(sparks, 0.7f);
    for (Node* star : stars)
        growFromNothing(
            star,
            sequence({wait(randf(0.1f, 0.35f)), scaleTo(0.3f, 1.1f), scaleTo(0.1f, 0.9f),
                      scaleTo(0.3f, 1), wait(1.5f), scaleTo(0.3f, 0)}));
    setFlashRate(75);
    background->setOpacity(0);
    // The scenes are swapped at 0.7 seconds, when the background has become opaque and hides it.
    background->runAction(sequence({fadeIn(0.7f), call([this] { hideOutgoingShowIncoming(); }),
                                    wait(2), call([this] { setFlashRate(0); }), wait(0.2f),
                                    fadeOut(0.3f), call([this] { finish(); })}));

    CommonTransition::onEnter();
    stopRunning(getIncoming());
    // There may be no outgoing scene; the incoming one is taken for granted.
    if (getOutgoing())
        stopRunning(getOutgoing());
    getIncoming()->setVisible(false);
    playSound(voiceSnd);
}

// The machine goes on when it is entered again.
void ZDJackpotTransition::onLeft()
{
    CommonTransition::onLeft();
    // What the incoming scene queued as actions when it was entered, such as the jackpot wheel's
    // music, can run from here on.
    resumeRunning(getIncoming());
}

// A rate of 0 only ends the supply; flashes already on screen live out their time.
void ZDJackpotTransition::setFlashRate(float perSecond)
{
    for (Particles* system : flashes)
        system->settings.emissionRate = perSecond;
}
