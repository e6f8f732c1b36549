/*
 * Emits one pass along a curve: init derives the number of steps from the duration, update
 * refreshes the emission rate before the base class uses it, and getPosForProgress scatters each
 * point around the curve.
 */
#include "ui/particles/BezierByParticleSystem.h"

#include "base/Random.h"

#include <algorithm>

bool BezierByParticleSystem::init(int total, float duration, const stage::Curve& curve)
{
    if (!PathParticleSystem::init(total))
        return false;
    settings.duration = duration;
    loop = false;
    // A total of 50 with a duration of 2.5 gives 125 steps; the cast drops any fraction.
    steps = static_cast<int>(static_cast<float>(total) * duration);
    config = curve;
    return true;
}

void BezierByParticleSystem::update(float seconds)
{
    // A life of zero would divide by zero, so the rate then keeps its last value.
    if (settings.life.base > 0)
        settings.emissionRate = static_cast<float>(getTotalParticles()) / settings.life.base;
    PathParticleSystem::update(seconds);
}

stage::Vec2 BezierByParticleSystem::getPosForProgress(float progress)
{
    const stage::Vec2 spread = settings.positionVariance;
    return pointOnCurve({}, config, progress)
        + stage::Vec2{spread.x * randf(-1, 1), spread.y * randf(-1, 1)};
}
