/*
 * Builds two kinds of glowing particles from fixed looks and a few values of the caller. Both pass
 * through titleParticles, which fits their lengths to the device, and both are handed back without
 * a parent.
 */
#include "titles/common/art/Sparks.h"

#include "titles/common/art/TitleParticles.h"

using namespace stage;

Particles* goldenSparks(int total, ParticleSettings settings, float opacity)
{
    // Life, angle and the two colours replace whatever the caller set; the other settings are
    // kept.
    settings.life = {1, 0};
    settings.angle = {0, 180};
    // Start and end share one colour, so the opacity holds through a particle's life apart from
    // any variance in the settings.
    settings.startColor = settings.endColor = {1, 0.96f, 0.52f, opacity};
    Particles* const made = titleParticles(total, "zk_s_ball.png", Blend::Additive, settings);
    made->removesAtEnd = true;
    return made;
}

Particles* amberSparks(const AmberSparks& sparks, Vec2 place)
{
    // Lengths here are a tablet's: a start size of 20 becomes 10 on a phone. Gravity is negated,
    // so a positive value pulls down.
    Particles* const made = titleParticles(sparks.total, "et_s_flash1.png", Blend::Additive,
                                           {.duration = sparks.seconds,
                                            .emissionRate = sparks.perSecond,
                                            .life = {0.6f, 0.3f},
                                            .angle = {0, 360},
                                            .positionVariance = sparks.spread,
                                            .startSize = {20, 11},
                                            .endSize = {12, 5},
                                            .startColor = {1, 0.7f, 0, 0.9f},
                                            .startColorVariance = {0.1f, 0.1f, 0.02f, 0.5f},
                                            .endColor = {1, 0.8f, 0, 0.4f},
                                            .endColorVariance = {0.2f, 0.1f, 0.02f, 0.4f},
                                            .gravity = {0, -sparks.gravity},
                                            .speed = {30, 6}});
    made->removesAtEnd = true;
    made->setPosition(place);
    return made;
}
