#pragma once

#include "ui/particles/PathParticleSystem.h"

#include <functional>

// Along any path that a function from progress to point describes.
class CustomizableParticleSystem: public PathParticleSystem {
public:
    using Path = std::function<stage::Vec2(float progress)>;
    bool init(int total, Path path)
    {
        pathFn = std::move(path);
        return PathParticleSystem::init(total);
    }
    stage::Vec2 getPosForProgress(float progress) override { return pathFn(progress); }

private:
    Path pathFn;
};
