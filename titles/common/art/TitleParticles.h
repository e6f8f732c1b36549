#pragma once

#include "stage/nodes/Particles.h"

// Settings whose lengths are a tablet's, for this device.
stage::ParticleSettings forLayout(stage::ParticleSettings onTablet);

// Particles of a picture file, by settings whose lengths are a tablet's: a phone has half of them.
// Not added to a parent.
stage::Particles* titleParticles(int total, const std::string& picture, stage::Blend blend,
                                 const stage::ParticleSettings& onTablet);
