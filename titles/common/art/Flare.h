#pragma once

#include "titles/common/art/TitlePictures.h"

namespace stage {
class Node;
}

// A light that plays its frames once, at twice their size.
struct Flare {
    std::string frames{}; // a whole name: "ma_a_fsymbol_%02d.png"
    FrameRun run{};
    bool additive = false;
    bool mirrored = false;
    int z = 2; // over a pot's box

    float seconds() const { return static_cast<float>(run.last - run.first + 1) / run.perSecond; }
    // Over the reels, after the delay; then it removes itself.
    void show(ZDReelsNode& title, stage::Vec2 place, float delay = 0) const;
};
