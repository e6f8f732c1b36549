#pragma once

#include "slot/machine/wheel/WheelLamps.h"
#include "stage/Node.h"

#include <functional>

namespace stage {
class FiniteTimeAction;
class Particles;
}

class ButtonSprite;
struct DailySpinPrizes;

// The wheel of the daily spin, in the middle of a veil over the whole screen. It only shows: what
// is won is the scene's matter.
class DailyWheel: public stage::Node {
public:
    using Node::init;
    // With the top prize under the pointer.
    bool init(TextureManager* sheet, const DailySpinPrizes& prizes,
              std::function<void()> spinClicked);

    void spin(int slices, std::function<void()> stopped);
    // For after the stop: the slice that has won flashes, and the lamps go out.
    stage::FiniteTimeAction* flashAction();
    // The wheel and its veil fade away, each part from how it looks then.
    stage::FiniteTimeAction* fadeAction(float seconds);

    ButtonSprite* spinButton() const { return button; }

private:
    void mkSlices(TextureManager* sheet, const DailySpinPrizes& prizes);
    void celebrate();

    WheelLamps lamps;
    int spinSoundHandle = -1;
    // All of these are descendants.
    stage::Node* disc = nullptr;
    stage::Node* needle = nullptr;
    stage::Node* sliceGlow = nullptr;
    ButtonSprite* button = nullptr;
    stage::Node* buttonGlow = nullptr;
    stage::Particles* borderParticles = nullptr;
    stage::Particles* spinParticles = nullptr;
};
