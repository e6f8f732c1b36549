#pragma once

#include "ui/particles/CustomParticleSystem.h"

// Particles that fly away from the system's origin, wherever they start.
class ExpandingFromCenterParticleSystem: public CustomParticleSystem {
public:
    float speed = 0;

protected:
    void initParticle(int index) override
    {
        stage::Particle& particle = getParticles()[index];
        particle.direction = outward(particle.position) * speed;
    }
};
