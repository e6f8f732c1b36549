/*
 * Supplies two effects for buttons: sparks clipped to the button's outline, and a shine of two
 * animated lights. `buttonsParticles` makes the sparks and `addButtonGlow` puts them on a button,
 * while `mkButtonShine` gives a separate node for the caller to place. The shine's two lights run
 * on loops of their own and stay together because their rounds are equally long.
 */
#include "slot/scenes/bars/ButtonGlow.h"

#include "stage/actions/Actions.h"
#include "stage/actions/Animation.h"
#include "stage/drawing/Texture.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Particles.h"
#include "ui/Layout.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/pictures/Images.h"

using namespace stage;

namespace {

constexpr float framesPerSecond = 15;
// Two frames, about 0.13 seconds.
constexpr float fadeSeconds = 2 / framesPerSecond;
constexpr float restSeconds = 20;

void addLight(Node* shine, Animation* frames, const ActionList& round)
{
    Sprite* const light = getSpriteForAnim(frames);
    light->setBlend(Blend::Additive);
    light->setScale(2);
    // Each round begins by fading in and must end faded out, or the light would stand still on the
    // button through the rest.
    light->setOpacity(0);
    light->runAction(repeatForever(sequence(round)));
    shine->addChild(light);
}

}

Particles* buttonsParticles(Size size, ColorF color)
{
    const float scale = pick(1.0f, 0.5f);
    auto* const sparks = create<Particles>(300);
    sparks->setTexture(textures().get("zk_s_ball.png"));
    sparks->setBlend(Blend::Additive);
    sparks->positions = Particles::Positions::Grouped;
    sparks->removesAtEnd = true;
    ParticleSettings& set = sparks->settings;
    set.emissionRate = 150;
    // Half the size to either side of the system's position, which covers the whole area. At 150 a
    // second and about 0.6 seconds of life, some 90 sparks show at once.
    set.positionVariance = {size.width / 2, size.height / 2};
    set.angle = {0, 360};
    set.speed = {8 * scale, 4 * scale};
    set.tangentialAcceleration = set.radialAcceleration = {10 * scale, 4 * scale};
    set.life = {0.6f, 0.1f};
    set.startSize = {4 * scale, 3.4f * scale};
    set.startColor = set.endColor = color;
    set.startColorVariance = {0.2f, 0.2f, 0.2f, 0.3f};
    set.endColorVariance = {0.2f, 0.2f, 0.2f, 0.5f};
    return sparks;
}

void addButtonGlow(ButtonSprite* button, TextureManager* sheet, const std::string& frame,
                   Particles* sparks)
{
    const Size size = button->getContentSize();
    Sprite* const outline = GetImage(sheet, {size.width / 2, size.height / 2}, frame);
    outline->setAnchorPoint({0.5f, 0.5f});
    // Slightly smaller than the button, so that the sparks keep off its rim.
    outline->setScale(0.95f, 0.8f);
    auto* const clip = create<ShapeClip>(outline);
    // Sparks show just where the outline's picture is nearly opaque, not in its soft edges.
    clip->setAlphaThreshold(0.9f);
    clip->addChild(sparks);
    button->addChild(clip);
    button->addDecoration(clip, ButtonSprite::Normal);
}

Node* mkButtonShine(TextureManager* sheet, const std::string& name)
{
    auto* const shine = create<Node>();
    Animation* const trail
        = loadAnim(sheet, "zd_a_" + name + "trail_%02d.png", 1, 21, framesPerSecond);
    Animation* const sweep
        = loadAnim(sheet, "zd_a_" + name + "sweep_%02d.png", 1, 7, framesPerSecond);
    // Runs beside the 21 frames, which take 1.4 seconds, and so fades the light during the last
    // two.
    const auto trailFades
        = sequence({wait(trail->getDuration() - fadeSeconds), fadeOut(fadeSeconds)});
    addLight(shine, trail,
             {fadeIn(fadeSeconds), together({playFrames(trail), trailFades}), wait(restSeconds)});
    // The extra 0.8 seconds make both rounds equal: 0.13 + 1.4 for the trail, and 0.13 + 0.47 +
    // 0.13 + 0.8 for the sweep, each before the rest. Change a frame count or the rate, and this
    // must change too, or the lights drift apart.
    addLight(
        shine, sweep,
        {fadeIn(fadeSeconds), playFrames(sweep), fadeOut(fadeSeconds), wait(0.8f + restSeconds)});
    return shine;
}
