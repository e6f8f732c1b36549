#pragma once

#include "stage/nodes/Particles.h"

// Particles whose start a subclass decides: the settings place and aim each new one first.
class CustomParticleSystem: public stage::Particles {
protected:
    void addParticles(int count) override;
    // The newest particles first.
    virtual void initParticle(int index) = 0;

    // From the system's origin through a point, at length 1; anywhere for the origin itself.
    static stage::Vec2 outward(stage::Vec2 point);
};
