#pragma once

#include "ui/particles/CustomParticleSystem.h"

// Particles that start anywhere on a circle, fly straight outward and face outward.
class RadialParticleSystem: public CustomParticleSystem {
public:
    float radius = 0;
    float speed = 0;

protected:
    void initParticle(int index) override;
};
