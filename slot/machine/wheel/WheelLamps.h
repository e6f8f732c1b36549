#pragma once

#include "stage/Geometry.h"

#include <functional>
#include <string>
#include <vector>

namespace stage {
class Node;
}

class TextureManager;

// The lamps around a wheel, and their blinking. They belong to the nodes that show them, which have
// to live as long as this. A wheel may have none.
class WheelLamps {
public:
    // Angles are clockwise from straight up.
    struct Ring {
        int count = 0;
        float radius = 0;
        float firstAngle = 0;
        float angleBetween = 0; // 0: evenly all around
        stage::Vec2 centre{};
    };

    // Every lamp goes through these four times again and again. They set out in waves, each one
    // `waveDelay` after the one before: so many neighbours in the first, the next ones in the
    // second, and so on in turn.
    struct Pattern {
        float fadeIn = 0;
        float lit = 0;
        float fadeOut = 0;
        float dark = 0;
        int waves = 1;
        float waveDelay = 0;
        int neighbours = 1;
    };

    // All lamps are dark at first.
    void addRing(stage::Node* parent, TextureManager* sheet, const std::string& frame,
                 const Ring& ring);
    // One that has its place already.
    void add(stage::Node* lamp);

    // In place of the pattern before. With a choice, the lamps that it leaves out stay dark.
    void blink(const Pattern& pattern, const std::function<bool(int lamp)>& takesPart = {}) const;
    void switchOff() const;

private:
    std::vector<stage::Node*> lamps;
};
