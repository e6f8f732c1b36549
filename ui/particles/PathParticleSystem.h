#pragma once

#include "ui/particles/CustomParticleSystem.h"

// Particles that are born one after the other along a path, like the sparkles that run around a
// reel. The emission rate and the number of steps set the pace of the run.
class PathParticleSystem: public CustomParticleSystem {
public:
    void setTotalParticles(int total) override; // starts the path anew

    // The point of the path at a progress from 0 to 1, from the system's origin.
    virtual stage::Vec2 getPosForProgress(float progress) = 0;

    int steps = 0; // to be set before anything is emitted
    int stride = 1; // steps from one particle to the next
    int step = 0; // the next one
    bool loop = true; // or stop at the path's end
    bool closed = true;
    stage::Vec2 lastPosition;

protected:
    void addParticles(int count) override;
    void initParticle(int index) override;
};
