#pragma once

#include "stage/Geometry.h"

// A colour at three quarters of its light: what is pressed or can't be used.
constexpr stage::Color dimmedColor(stage::Color color)
{
    const auto dimmed = [](int part) { return static_cast<std::uint8_t>(part * 3 / 4); };
    return {dimmed(color.r), dimmed(color.g), dimmed(color.b)};
}
