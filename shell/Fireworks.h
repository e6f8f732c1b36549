#pragma once

#include "stage/nodes/Particles.h"

// One burst of sparks, in colours of its own each time; it leaves when the last has gone out.
class Fireworks: public stage::Particles {
public:
    bool init() override;

protected:
    void addParticles(int count) override;
};
