#include "ui/particles/PathParticleSystem.h"

#include <algorithm>

void PathParticleSystem::setTotalParticles(int total)
{
    CustomParticleSystem::setTotalParticles(total);
    step = 0;
}

void PathParticleSystem::addParticles(int count)
{
    if (steps > 0)
        CustomParticleSystem::addParticles(loop ? count : std::min(count, steps - step));
}

void PathParticleSystem::initParticle(int index)
{
    const float progress = static_cast<float>(step) / static_cast<float>(steps);
    lastPosition = getPosForProgress(progress);
    getParticles()[index].position = lastPosition;
    const int next = (step + 1) % steps;
    if (next != 0 || loop)
        step = next;
    else
        stop();
}
