#pragma once

#include "base/Random.h"
#include "ui/particles/CustomParticleSystem.h"

// Particles that start on a ring as wide as the speed says, not inside the emitter's area.
class NonCollidingParticleSystem: public CustomParticleSystem {
protected:
    void initParticle(int index) override
    {
        stage::Particle& particle = getParticles()[index];
        const float radius = settings.speed.base + settings.speed.variance * randf(-1, 1);
        particle.position = outward(particle.position) * radius;
    }
};
