/*
 * Builds the daily wheel over a dark veil and plays its spin. After init the lamps chase and the
 * button glows; spin stops both, turns the disc, then celebrates and tells the caller. The caller
 * says how many slices to turn. flashAction and fadeAction only return actions, which the caller
 * has to run after the stop.
 */
#include "slot/scenes/wheels/DailyWheel.h"

#include "shell/SoundManager.h"
#include "slot/machine/wheel/WheelActions.h"
#include "slot/machine/wheel/WheelParts.h"
#include "slot/scenes/wheels/DailySpinPrizes.h"
#include "slot/scenes/wheels/WheelScenery.h"
#include "stage/actions/Actions.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/DrawNode.h"
#include "ui/Design.h"
#include "ui/Nodes.h"
#include "ui/buttons/TTFButtonSprite.h"
#include "ui/particles/CircleParticleSystem.h"

using namespace stage;
using namespace design;

namespace {

const int clickSnd = SoundManager::newSoundId("Menu", "zd_generic_button.caf");
const int spinSnd = SoundManager::newSoundId("Menu", "zd_ds_wheel.caf");
const int celebrationSnd = SoundManager::newSoundId("Menu", "zd_ds_celebration.caf");

// 30 degrees for each of the 12 slices.
constexpr float sliceAngle = 360.0f / DailySpinPrizes::sliceCount;
constexpr Length lampRadius{348, 163.56f};
constexpr Length highlightRadius{213, 100.11f};
constexpr Length numberRadius{240, 112.8f};

constexpr WheelLamps::Pattern chase{
    .fadeIn = 0.1f, .fadeOut = 0.1f, .dark = 0.2f, .waves = 8, .waveDelay = 0.05f};
constexpr WheelLamps::Pattern alternate{
    .fadeIn = 0.15f, .fadeOut = 0.15f, .dark = 0.3f, .waves = 2, .waveDelay = 0.3f};

// Gives both particle systems the same picture and color; they differ in opacity and in what their
// makers set.
template<class System>
System* violetSparks(float startOpacity, float endOpacity)
{
    auto* sparks = create<System>(200);
    sparks->setTexture(textures().get("zk_s_ball.png"));
    sparks->setBlend(Blend::Additive);
    sparks->settings.startColor = {0.8f, 0.6f, 1, startOpacity};
    sparks->settings.endColor = {0.8f, 0.6f, 1, endOpacity};
    return sparks;
}

Particles* mkBorderParticles()
{
    auto* sparks = violetSparks<CircleParticleSystem>(0.6f, 0);
    sparks->steps = 150;
    sparks->radius = pick(346.0f, 162.62f);
    sparks->settings.emissionRate = 75;
    sparks->settings.life = {1};
    sparks->settings.startSize = {halved(30)};
    sparks->settings.endSize = {halved(20)};
    return sparks;
}

Particles* mkSpinParticles()
{
    auto* sparks = violetSparks<Particles>(1, 0.3f);
    sparks->settings.emissionRate = 100;
    sparks->settings.life = {1.65f};
    sparks->settings.angle = {0, 360};
    sparks->settings.speed = {halved(250), halved(20)};
    sparks->settings.startSize = {halved(16)};
    sparks->settings.endSize = {halved(6)};
    // Stays quiet until spin restarts it.
    sparks->stop();
    return sparks;
}

}

bool DailyWheel::init(TextureManager* sheet, const DailySpinPrizes& prizes,
                      std::function<void()> spinClicked)
{
    if (!Node::init())
        return false;
    setName("Wheel Layer");
    const Rect screen = screenArea();
    // The layer's origin is now the middle of the screen, so the wheel's parts can be placed
    // around zero. The veil has to be moved back: on a screen of 1000 by 600 from zero, it goes to
    // -500, -300.
    setPosition(screen.center());
    auto* veil = create<ColorBox>(Color::black, 180, screen.size);
    veil->setPosition(screen.origin - screen.center());
    addChild(veil);
    // Holds no picture; it goes to spinWheelBy together with the disc.
    needle = addGroup(this, "Needle");

    Node* whole = addGroup(this, "Scale");
    // Shrinks the wheel on a phone. The veil is outside this group and goes on covering the whole
    // screen.
    whole->setScale(pick(1.0f, 0.9f));
    spinParticles = mkSpinParticles();
    whole->addChild(spinParticles);
    disc = addGroup(whole, "Wheel");
    addQuarters(disc, sheet, "zd_s_dswheelinner.png", Quarter::UpperLeft);
    mkSlices(sheet, prizes);
    Node* ring = addGroup(whole, "Ring");
    addQuarters(ring, sheet, "zd_s_dswheelouter.png", Quarter::UpperLeft);
    // Measured once the ring has its quarters, as the slice's glow and the arrow are placed by its
    // top.
    const float rim = ring->getBoundingBoxOfAll().maxY();
    lamps.addRing(addGroup(whole, "Lamps"), sheet, "zd_s_dswheellamp.png",
                  {.count = 72, .radius = lampRadius, .angleBetween = 5.14f});
    // A child of the whole wheel and not of the disc, so it stays at the top while the slices turn
    // beneath it. It is transparent until flashAction.
    sliceGlow = addPicture(whole, sheet, "zd_s_dswheelglow.png", {0, rim - pick(8.0f, 3.0f)}, top);
    sliceGlow->setOpacity(0);

    TTFButtonSprite* const hub = Builder(whole, sheet, {}, clickSnd)
                                     .add(Button{.pattern = "zd_b_dsspin_%s.png",
                                                 .key = "DAILYSPIN_SPIN",
                                                 .size = {150, 70.5f},
                                                 .clicked = std::move(spinClicked)});
    hub->shrinkTextToFit(0.7f, 0); // to stay inside its wide rim
    button = hub;
    buttonGlow = addBacklight(button, sheet, "zd_b_dsspin_o.png");
    borderParticles = mkBorderParticles();
    whole->addChild(borderParticles);
    addPicture(whole, sheet, "zd_s_dsarrow.png", {0, rim}, {0.5f, 0.8f});

    lamps.blink(chase);
    enableGlowingButton(button, buttonGlow);
    return true;
}

void DailyWheel::mkSlices(TextureManager* sheet, const DailySpinPrizes& prizes)
{
    for (int slice = 0; slice < DailySpinPrizes::sliceCount; ++slice) {
        const float angle = sliceAngle * static_cast<float>(slice);
        const bool isTop = slice == prizes.topSlice;
        if (isTop) {
            Sprite* highlight = addPicture(disc, sheet, "zd_s_dscyan.png",
                                           posForAngle(angle - 90, highlightRadius));
            highlight->setFlippedX(true);
            highlight->setScale(0.78f);
            highlight->setRotation(angle);
        }
        // The top slice shows its prize for a single day, although its value in slices already
        // includes the days in a row.
        addSpokeLabel(disc, std::to_string(isTop ? prizes.topPrizeBase : prizes.slices[slice]),
                      "dswheelnumbers.fnt", 0.658f, angle, numberRadius);
    }
    // Brings the top slice under the arrow. Slice 4 lies at 120 degrees and the disc turns by 90 -
    // 120 = -30, which leaves it at 90; posForAngle takes 90 off again, so it stands at 0, the
    // top.
    disc->setRotation(90 - sliceAngle * static_cast<float>(prizes.topSlice));
}

void DailyWheel::spin(int slices, std::function<void()> stopped)
{
    lamps.switchOff();
    borderParticles->settings.emissionRate = 200;
    spinParticles->restart();
    // Keeps the button from starting another spin while this one runs.
    disableGlowingButton(button, buttonGlow);
    // The celebration comes first, so whatever the caller does in stopped finds the spin's sound
    // and sparks already ended.
    spinWheelBy(disc, needle, slices, DailySpinPrizes::sliceCount, [this, stopped] {
        celebrate();
        stopped();
    });
    // The handle is kept so that celebrate can cut the sound off when the wheel stops.
    spinSoundHandle = SoundManager::getInstance().play(spinSnd);
}

void DailyWheel::celebrate()
{
    SoundManager::getInstance().stopSound(spinSoundHandle);
    playSound(celebrationSnd);
    lamps.blink(alternate);
    borderParticles->stop();
    spinParticles->stop();
}

FiniteTimeAction* DailyWheel::flashAction()
{
    // Three flashes of half a second each, so the lamps go out after 1.5 seconds.
    return sequence({on(sliceGlow, repeat(sequence({fadeIn(0.25f), fadeOut(0.25f)}), 3)),
                     call([this] { lamps.switchOff(); })});
}

FiniteTimeAction* DailyWheel::fadeAction(float seconds)
{
    // Takes effect on the call, not when the action runs, and reaches just the parts that exist by
    // then. It lets the one fade below carry the veil and the wheel along.
    applyToHierarchy(this, [](Node* part) { part->setCascadeOpacity(true); });
    return on(this, sequence({fadeOut(seconds), hide()}));
}
