#pragma once

#include "stage/Geometry.h"

#include <cstdint>

namespace stage {
class Sprite;
}

// Whether a point of the world lies on a pixel of the sprite's picture whose channel (0 red,
// 1 green, 2 blue, 3 alpha) is above the threshold. Needs no painter: it asks the texture's pixels
// in memory.
bool hitTest(const stage::Sprite* sprite, stage::Vec2 point, std::uint8_t channel,
             std::uint8_t threshold);
