/*
 * Chooses a pair of sides, then one of the two, then a random spot along it and across the band.
 */
#include "ui/particles/StaticRectParticleSystem.h"

#include "base/Random.h"

void StaticRectParticleSystem::initParticle(int index)
{
    // Weighs the pairs by length, so density stays even: with height 10 and width 30, a quarter of
    // the particles go to the upright sides.
    const bool upright = randf(0, 1) * (height + width) < height;
    const float side = randf(-1, 1) < 0 ? -0.5f : 0.5f;
    const float across = randf(-0.5f, 0.5f) * thickness;
    const float along = randf(-0.5f, 0.5f);
    stage::Particle& particle = getParticles()[index];
    particle.position = upright ? stage::Vec2{side * width + across, along * height}
                                : stage::Vec2{along * width, side * height + across};
    // At speed 0 the particle keeps the direction it already has.
    if (speed != 0)
        particle.direction = outward(particle.position) * speed;
}
