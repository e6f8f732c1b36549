#pragma once

#include "stage/nodes/Particles.h"

// Particles that several titles have. Lengths are a tablet's. None is added to a parent, and all
// remove themselves at their end.

// With what the settings say of their number, place, size and speed.
stage::Particles* goldenSparks(int total, stage::ParticleSettings settings, float opacity = 1);

struct AmberSparks {
    int total = 20;
    float seconds = 0;
    float perSecond = 0;
    stage::Vec2 spread{22, 16};
    float gravity = 0;
};
stage::Particles* amberSparks(const AmberSparks& sparks, stage::Vec2 place);
