/*
 * Lets the base class add particles first, then hands just the new indices to initParticle.
 */
#include "ui/particles/CustomParticleSystem.h"

#include "base/Random.h"

#include <cmath>
#include <numbers>

void CustomParticleSystem::addParticles(int count)
{
    // This count marks where the new particles begin, however many the base really adds.
    const int before = getLiveCount();
    Particles::addParticles(count);
    for (int i = getLiveCount() - 1; i >= before; --i)
        initParticle(i);
}

stage::Vec2 CustomParticleSystem::outward(stage::Vec2 point)
{
    // The origin has no direction to normalise, so a random one takes its place.
    if (point != stage::Vec2())
        return point.unit();
    const float angle = randf(0, 2 * std::numbers::pi_v<float>);
    return {std::cos(angle), std::sin(angle)};
}
