#pragma once

#include "ui/particles/PathParticleSystem.h"

// Once along a curve that starts at the system's origin, a little beside it as the position
// variance says.
class BezierByParticleSystem: public PathParticleSystem {
public:
    virtual bool init(int total, float duration, const stage::Curve& curve);
    void update(float seconds) override;
    stage::Vec2 getPosForProgress(float progress) override;

protected:
    stage::Curve config;
};
