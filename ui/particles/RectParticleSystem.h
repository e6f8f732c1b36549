#pragma once

#include "ui/particles/PathParticleSystem.h"

// Around a rectangle, clockwise from its top left corner, which is the rectangle's origin.
class RectParticleSystem: public PathParticleSystem {
public:
    static RectParticleSystem* createWithTotalParticles(int total);
    stage::Vec2 getPosForProgress(float progress) override;

    stage::Rect rect;
};
