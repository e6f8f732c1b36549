/*
 * Gives each new particle the path's next point and moves on by the stride, wrapping around or
 * stopping at the end.
 */
#include "ui/particles/PathParticleSystem.h"

#include <algorithm>

void PathParticleSystem::setTotalParticles(int total)
{
    CustomParticleSystem::setTotalParticles(total);
    step = 0;
}

void PathParticleSystem::addParticles(int count)
{
    // Rounds up: step 4 of 10 with a stride of 4 leaves two particles, at steps 4 and 8.
    const int left = (steps - step + stride - 1) / stride;
    if (steps > 0)
        CustomParticleSystem::addParticles(loop ? count : std::min(count, left));
}

void PathParticleSystem::initParticle(int index)
{
    const float progress = static_cast<float>(step) / static_cast<float>(steps);
    lastPosition = getPosForProgress(progress);
    getParticles()[index].position = lastPosition;
    // From step 8 of 10 a stride of 4 leads to 12, which wraps to 2 in a loop and otherwise ends
    // the emission.
    const int next = step + stride;
    if (next < steps || loop)
        step = next % steps;
    else
        stop();
}
