#pragma once

#include "ui/particles/PathParticleSystem.h"

#include <vector>

// Along straight lines from point to point. New points may come while it runs: the emission goes
// on from where it was, or from the nearest point.
class PolyLinePathParticleSystem: public PathParticleSystem {
public:
    void setPoints(std::vector<stage::Vec2> points);
    stage::Vec2 getPosForProgress(float progress) override;

private:
    float distanceOf(stage::Vec2 position) const;

    std::vector<stage::Vec2> points; // the first one again at the end of a closed path
    std::vector<float> segmentLengths;
    float totalLength = 0;
};
