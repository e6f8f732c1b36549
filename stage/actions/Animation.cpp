/*
 * Stores frames, their pace and the number of loops, and works out the whole playing time from
 * them.
 */
#include "stage/actions/Animation.h"

#include "stage/drawing/SpriteFrame.h"

namespace stage {

bool Animation::init(std::vector<Ref<SpriteFrame>> frames, float secondsPerFrame, int loops)
{
    this->frames = std::move(frames);
    this->secondsPerFrame = secondsPerFrame;
    this->loops = loops;
    return true;
}

Animation::~Animation() = default;

void Animation::addFrame(SpriteFrame* frame)
{
    if (frame)
        frames.emplace_back(frame);
}

float Animation::getDuration() const
{
    // 4 frames of 0.25 seconds in 2 loops last 2 seconds; without frames it is 0.
    return static_cast<float>(frames.size()) * secondsPerFrame * static_cast<float>(loops);
}

}
