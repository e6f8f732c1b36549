#pragma once

#include "stage/nodes/Particles.h"

#include <string>

class TextureManager;

// What the pieces of the lobby have in common.
namespace lobby {

constexpr stage::Color beamColor{255, 0, 255};

// The lobby's sheet with a batch node of its own, added above what the parent has so far.
TextureManager* addSheet(stage::Node* parent);

// Particles whose light adds to what lies behind them.
stage::Particles* glowingParticles(int total, const std::string& picture,
                                   const stage::ParticleSettings& settings);

}
