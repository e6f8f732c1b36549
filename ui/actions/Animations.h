#pragma once

namespace stage {
class Animation;
}

// The same round of frames, begun at any of them: many coins that don't turn in step.
stage::Animation* fromAnyFrame(const stage::Animation* round, float framesPerSecond);
