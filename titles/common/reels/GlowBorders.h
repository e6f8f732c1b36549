#pragma once

#include "slot/machine/course/Mechanism.h"
#include "stage/Geometry.h"

#include <string>

namespace stage {
class Node;
}

// A second, glowing border around each reel, a little outside the first.
class GlowBorders: public Mechanism {
public:
    // The names of its pictures go on with "l", "t" and "b".
    GlowBorders(ZDReelsNode& reels, std::string pictures);

    // Hidden until the title shows it; its opacity is that of its pictures.
    stage::Node* at(int reel) const { return glowNodes[reel]; }

    void draw() override;

private:
    std::string pictures;
    std::vector<stage::Node*> glowNodes; // children of the reels
};

// The bottom left corner of a reel's frame; `posForReel` is that of the window inside it.
stage::Vec2 frameCorner(const ZDReelsNode& title, int reel);
