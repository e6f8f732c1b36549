/*
 * Rotates a copy of the frames by a random number of places and leaves the given animation as it
 * was.
 */
#include "ui/actions/Animations.h"

#include "base/Random.h"
#include "stage/actions/Animation.h"
#include "stage/drawing/SpriteFrame.h"

#include <algorithm>

stage::Animation* fromAnyFrame(const stage::Animation* round, float framesPerSecond)
{
    auto frames = round->getFrames();
    // Rotated by 2, the frames 0 1 2 3 become 2 3 0 1. There has to be at least one frame.
    std::ranges::rotate(frames, frames.begin() + randi(0, static_cast<int>(frames.size()) - 1));
    return stage::create<stage::Animation>(std::move(frames), 1 / framesPerSecond);
}
