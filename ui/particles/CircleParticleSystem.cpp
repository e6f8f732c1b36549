/*
 * Turns progress into an angle, so 0.25 is a quarter turn and gives about {0, radius}.
 */
#include "ui/particles/CircleParticleSystem.h"

#include <cmath>
#include <numbers>

stage::Vec2 CircleParticleSystem::getPosForProgress(float progress)
{
    const float angle = 2 * std::numbers::pi_v<float> * progress;
    return {radius * std::cos(angle), radius * std::sin(angle)};
}
