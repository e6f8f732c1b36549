#pragma once

#include "stage/Node.h"

#include <array>

class TextureManager;

// Ten segments, from the node's position to the right, that light up on the way to the next level.
class ExperienceBar: public stage::Node {
public:
    using Node::init;
    bool init(TextureManager* sheet);

    // From 0 to 1. The first segment is always lit, the last one only for a new level.
    void showProgress(float progress);
    void light(int count);
    int litSegments() const;
    // All of them blink, then the way begins anew.
    void celebrate();
    void stopCelebrating() { stopAllActions(); }

private:
    static constexpr int segmentCount = 10;
    std::array<stage::Node*, segmentCount> segments{}; // children
};
