#pragma once

#include "ui/particles/CustomParticleSystem.h"

// Particles spread over the outline of a rectangle around the origin, in a band of some thickness.
// With a speed they fly away from the centre.
class StaticRectParticleSystem: public CustomParticleSystem {
public:
    float width = 0;
    float height = 0;
    float thickness = 0;
    float speed = 0;

protected:
    void initParticle(int index) override;
};
