/*
 * Makes particle systems from settings written for a tablet, scaling just the lengths. Times,
 * angles, colours and rates stay the same on both layouts.
 */
#include "titles/common/art/TitleParticles.h"

#include "stage/drawing/Texture.h"
#include "ui/Layout.h"

stage::ParticleSettings forLayout(stage::ParticleSettings own)
{
    const float share = pick(1.0f, 0.5f);
    // Gravity counts as a length: {0, -100} becomes {0, -50} on a phone.
    for (stage::Vec2* way : {&own.position, &own.positionVariance, &own.gravity})
        *way = *way * share;
    // The marker sameAsStart is no length; halving it would turn it into an ordinary size or
    // radius.
    for (stage::Varied* length : {&own.startSize, &own.endSize, &own.speed, &own.radialAcceleration,
                                  &own.tangentialAcceleration, &own.startRadius, &own.endRadius})
        if (length->base != stage::ParticleSettings::sameAsStart)
            *length = {length->base * share, length->variance * share};
    return own;
}

stage::Particles* titleParticles(int total, const std::string& picture, stage::Blend blend,
                                 const stage::ParticleSettings& onTablet)
{
    auto* const system = stage::create<stage::Particles>(total);
    system->setTexture(stage::textures().get(picture));
    system->setBlend(blend);
    system->settings = forLayout(onTablet);
    return system;
}
