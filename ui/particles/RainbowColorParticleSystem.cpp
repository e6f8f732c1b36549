/*
 * Recolours each particle by the share of its base life already spent, before the base class
 * updates the quads.
 */
#include "ui/particles/RainbowColorParticleSystem.h"

#include <algorithm>
#include <cmath>

void RainbowColorParticleSystem::updateParticleQuads()
{
    const auto part = [](float value) { return std::clamp(value, 0.0f, 1.0f); };
    for (stage::Particle& particle : getParticles()) {
        // Half spent gives red 0, green 1 and blue 1. A life longer than the base starts below 0,
        // which the clamping shows as red.
        const float spent = 1 - particle.life / settings.life.base;
        particle.color.r = part(std::abs(6 * spent - 3) - 1);
        particle.color.g = part(2 - std::abs(6 * spent - 2));
        particle.color.b = part(2 - std::abs(6 * spent - 4));
    }
    Particles::updateParticleQuads();
}
