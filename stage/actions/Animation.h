#pragma once

#include "stage/Counted.h"

#include <vector>

namespace stage {

class SpriteFrame;

// Frames in their order with their pace: kept apart from the action that plays them, so that
// several sprites can play one.
class Animation: public Counted {
public:
    bool init(std::vector<Ref<SpriteFrame>> frames, float secondsPerFrame, int loops = 1);
    ~Animation() override;

    const std::vector<Ref<SpriteFrame>>& getFrames() const { return frames; }
    void addFrame(SpriteFrame* frame);
    float getSecondsPerFrame() const { return secondsPerFrame; }
    int getLoops() const { return loops; }
    void setLoops(int count) { loops = count; }
    // All loops together.
    float getDuration() const;

    // Whether the frame that was shown before the run returns when it stops.
    bool restoresFrame = false;

private:
    std::vector<Ref<SpriteFrame>> frames;
    float secondsPerFrame = 0;
    int loops = 1;
};

}
