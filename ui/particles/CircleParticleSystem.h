#pragma once

#include "ui/particles/PathParticleSystem.h"

// Around a circle, counter-clockwise from its rightmost point.
class CircleParticleSystem: public PathParticleSystem {
public:
    stage::Vec2 getPosForProgress(float progress) override;

    float radius = 0;
};
