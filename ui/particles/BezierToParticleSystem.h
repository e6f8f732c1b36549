#pragma once

#include "ui/particles/BezierByParticleSystem.h"

// The same with a curve in the parent's space: it ends at the same place wherever the system
// stands.
class BezierToParticleSystem: public BezierByParticleSystem {
public:
    bool init(int total, float duration, const stage::Curve& curve) override
    {
        toConfig = curve;
        return BezierByParticleSystem::init(total, duration, curve);
    }
    stage::Vec2 getPosForProgress(float progress) override
    {
        const stage::Vec2 here = getPosition();
        config = {toConfig.control1 - here, toConfig.control2 - here, toConfig.end - here};
        return BezierByParticleSystem::getPosForProgress(progress);
    }

private:
    stage::Curve toConfig;
};
