#pragma once

#include "stage/Geometry.h"

namespace design {
class Builder;
}

// Three wreaths of light behind a prize, each turning at its own pace. They are frames of the
// general sheet, stand at a share of the builder's box, and fade in after so many seconds.
void addTurningGlows(design::Builder builder, stage::Vec2 share, float scale, float delay);
