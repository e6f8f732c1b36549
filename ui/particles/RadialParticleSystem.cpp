/*
 * Draws one random angle per particle and derives position, direction and rotation from it, so
 * that the three agree.
 */
#include "ui/particles/RadialParticleSystem.h"

#include "base/Random.h"

#include <cmath>
#include <numbers>

void RadialParticleSystem::initParticle(int index)
{
    const float degrees = randf(0, 360); // clockwise from straight up
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    // Sine goes to x because the angle counts from the top: 90 degrees gives about {1, 0}.
    const stage::Vec2 ahead{std::sin(angle), std::cos(angle)};
    stage::Particle& particle = getParticles()[index];
    particle.position = ahead * radius;
    particle.direction = ahead * speed;
    particle.rotation = degrees;
}
