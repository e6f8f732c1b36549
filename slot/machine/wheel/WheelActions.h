#pragma once

#include "stage/actions/Action.h"
#include "ui/Sounds.h"

#include <functional>

// The actions that turn prize wheels; their numbers stand in WheelCurve.h. Whoever makes one sets
// its fields before it runs.

// Something that goes with a wheel which turns evenly for the action's duration.
class BaseWheelRotateAction: public stage::IntervalAction {
public:
    float lapsPerSecond = 0.5f;
    int count = 16; // slices, pegs or options on one lap

    // Those that pass in the whole time.
    float pegs() const { return duration * lapsPerSecond * static_cast<float>(count); }
};

// Turns its target on from where it stands.
class WheelRotateAction: public BaseWheelRotateAction {
public:
    bool clockwise = true;

    void startWithTarget(stage::Node* target) override;
    void update(float t) override;

private:
    float startRotation = 0;
};

// Flicks its target at every peg, with a tick. Each tick cuts the last one of any needle short.
class NeedleRotateAction: public BaseWheelRotateAction {
public:
    int tickSound = noSound;

    void update(float t) override;

private:
    bool ticked = false;
};

// Lets its target swell once in every lap, when its option passes the pointer.
class BounceWheelOptionAction: public BaseWheelRotateAction {
public:
    bool init(float duration, int optionIndex);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;

private:
    float optionIndex = 0;
    float baseScale = 1;
    bool bounced = false;
};

// Plays one of the above along the curve of a spin, to the same end in the same time.
class WheelTimeModifierAction: public stage::IntervalAction {
public:
    bool init(BaseWheelRotateAction* inner, bool overshoot);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    void stop() override;

private:
    stage::Ref<BaseWheelRotateAction> inner;
    bool overshoot = false;
};

// One whole spin as the player sees and hears it: after a breath the wheel plays the turn along the
// curve while the needle ticks, and `stopped` is called when it rests. The needle may be a node
// that shows nothing.
void spinWheel(stage::Node* wheel, stage::Node* needle, WheelRotateAction* turn, bool overshoot,
               std::function<void()> stopped);
// The same for a plain clockwise turn by so many of the wheel's slices, with either ending.
void spinWheelBy(stage::Node* wheel, stage::Node* needle, int slices, int count,
                 std::function<void()> stopped);
