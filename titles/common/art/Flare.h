#pragma once

#include "titles/common/art/TitlePictures.h"

namespace stage {
class Node;
}

// The picture stays unseen for so long, plays the frames and removes itself.
void playOnce(stage::Node* picture, stage::FiniteTimeAction* frames, float delay);

// A light of the title's sheet that does so, at twice the size of its frames.
struct Flare {
    std::string frames{}; // a whole name: "ma_a_fsymbol_%02d.png"
    FrameRun run{};
    bool additive = false;
    bool mirrored = false;
    int z = 2; // over a pot's box

    // Over the reels.
    void show(ZDReelsNode& title, stage::Vec2 place, float delay = 0) const;
};
