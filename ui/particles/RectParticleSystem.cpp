/*
 * Walks the outline side by side, taking each finished side off the way until the rest falls on
 * the current one.
 */
#include "ui/particles/RectParticleSystem.h"

RectParticleSystem* RectParticleSystem::createWithTotalParticles(int total)
{
    return stage::create<RectParticleSystem>(total);
}

stage::Vec2 RectParticleSystem::getPosForProgress(float progress)
{
    const auto [width, height] = rect.size;
    // For 30 by 10, progress 0.625 is a way of 50; less the top and right sides, 10 remain along
    // the bottom, at {20, -10} from the origin.
    float way = progress * 2 * (width + height);
    if (way <= width)
        return rect.origin + stage::Vec2{way, 0};
    way -= width;
    if (way <= height)
        return rect.origin + stage::Vec2{width, -way};
    way -= height;
    if (way <= width)
        return rect.origin + stage::Vec2{width - way, -height};
    return rect.origin + stage::Vec2{0, way - width - height};
}
