#pragma once

#include "stage/Node.h"

#include <array>
#include <cstdint>

// Reads one pixel of what has been drawn before it, each time it is drawn itself.
class PixelReadNode: public stage::Node {
public:
    using Node::init;
    // In pixels from the bottom left of the frame or picture that is drawn into.
    bool init(stage::Vec2 point);

    std::array<std::uint8_t, 4> pixel{}; // red, green, blue, alpha

    void draw(stage::Canvas& canvas) override;

private:
    stage::Vec2 readPoint;
};
