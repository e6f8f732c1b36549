#pragma once

#include "stage/nodes/Particles.h"

// Particles that run once through the rainbow in their life, from red back to red.
class RainbowColorParticleSystem: public stage::Particles {
protected:
    void updateParticleQuads() override;
};
