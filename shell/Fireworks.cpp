/*
 * Sets up a particle burst and bends its sparks as they are born. init fills the settings that the
 * base class emits from, and addParticles lets the base class create sparks before it adjusts the
 * new ones.
 */
#include "shell/Fireworks.h"

#include "base/Random.h"
#include "stage/device/View.h"
#include "stage/drawing/Texture.h"
#include "ui/Layout.h"

#include <cmath>
#include <numbers>

namespace {

constexpr int sparks = 200;
constexpr float burstSeconds = 0.1f;

float randomLight() { return 0.25f * static_cast<float>(randi(1, 4)); }

}

bool Fireworks::init()
{
    if (!Particles::init(sparks))
        return false;
    removesAtEnd = true;
    setTexture(stage::textures().get("zk_s_firework.png"));
    setBlend(stage::Blend::Additive);

    const float size = pick(2.0f, 1.0f);
    settings.duration = burstSeconds;
    // 200 sparks in 0.1 seconds make a rate of 2000 a second, so the whole supply leaves at once.
    settings.emissionRate = sparks / burstSeconds;
    settings.life = {1.5f, 0.5f};
    settings.angle = {90, 180};
    settings.startSize = {8 * size, 4 * size};
    settings.speed = {26 * size, 20 * size};
    settings.gravity = {0, -40 * stage::view().getContentScaleFactor() * size};
    settings.startColor = {randomLight(), randomLight(), randomLight(), 0.75f};
    settings.startColorVariance = {0.05f, 0.05f, 0.05f, 0.25f};
    // Copied after startColor is drawn, so a spark keeps roughly its hue while it fades.
    settings.endColor = settings.startColor;
    settings.endColor.a = 0;
    settings.endColorVariance = {0.05f, 0.05f, 0.05f, 0};
    return true;
}

// Wider than high; each spark looks where it flies.
void Fireworks::addParticles(int count)
{
    // The count before the call is the index of the first new spark; older ones must not be
    // stretched again.
    const int before = getLiveCount();
    Particles::addParticles(count);
    for (int i = before; i < getLiveCount(); ++i) {
        stage::Particle& spark = getParticles()[static_cast<std::size_t>(i)];
        spark.direction.x *= 1.3f;
        const bool isUpright = std::abs(spark.direction.x) < 0.1f * std::abs(spark.direction.y);
        // The angle is taken after the stretch: a direction of (10, 10) becomes (13, 10) and gives
        // about -37.6 degrees. Nearly vertical sparks get a random turn instead.
        spark.rotation = isUpright
            ? randf(0, 360)
            : -std::atan2(spark.direction.y, spark.direction.x) * 180 / std::numbers::pi_v<float>;
    }
}
