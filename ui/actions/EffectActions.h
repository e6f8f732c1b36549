#pragma once

#include "stage/actions/Actions.h"

#include <cstdint>
#include <functional>
#include <vector>

namespace stage {
class Sprite;
}

// Timed actions of the toolkit that change how a node looks or sounds, and two that control other
// actions. Those that change where it is are in MoveActions.h.

// Sets the same opacity for the node and everything below it, whatever passes on there.
void setOpacityRecursively(stage::Node* node, int opacity);

// Plays a sound by its number and takes no time.
class PlaySoundAction: public stage::InstantAction {
public:
    using SoundChoice = std::function<int()>;

    bool init(int sound, bool loop);
    bool init(int sound, float gain, float pitch, float pan, bool loop);
    // The sound is chosen when its turn comes.
    bool init(SoundChoice choice, bool loop);
    bool init(SoundChoice choice, float gain, float pitch, float pan, bool loop);
    void startWithTarget(stage::Node* target) override;
    stage::Action* clone() const override;

private:
    SoundChoice choice;
    float gain = 1;
    float pitch = 1;
    float pan = 0;
    bool loop = false;
};

// A step of a sequence or group that is one action, another one or none, chosen when it is made.
class ConditionalAction: public stage::FiniteTimeAction {
public:
    bool init(bool run, stage::FiniteTimeAction* action);
    bool init(bool run, stage::FiniteTimeAction* action, stage::FiniteTimeAction* otherwise);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    void updateAt(double seconds) override;
    void stop() override;
    bool isDone() override;
    stage::Action* clone() const override;

private:
    stage::Ref<stage::FiniteTimeAction> action;
};

// Plays an action at a factor of its speed.
class ChangeSpeedAction: public stage::IntervalAction {
public:
    bool init(stage::IntervalAction* inner, float speed);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    void stop() override;
    stage::Action* clone() const override;

private:
    stage::Ref<stage::IntervalAction> inner;
    float speed = 1;
};

// Fades a node and everything below it to one opacity, from the node's own.
class RecursiveFadeTo: public stage::FadeTo {
public:
    void update(float t) override;
    stage::Action* clone() const override;
};

// Fills a progress picture from one part to another, both from 0 to 1.
class ProgressAction: public stage::IntervalAction {
public:
    float from = 0;
    float to = 0;
    void update(float t) override;
    stage::Action* clone() const override;
};

// Brings the region of a rectangular clip to another one.
class ChangeClippingAction: public stage::IntervalAction {
public:
    bool init(float duration, const stage::Rect& region);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    stage::Action* clone() const override;

private:
    stage::Rect fromRect;
    stage::Rect toRect;
};

// Brings the part of its texture that a sprite shows to another one.
class TransformRectAction: public stage::IntervalAction {
public:
    bool init(float duration, const stage::Rect& rect);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    stage::Action* clone() const override;

private:
    stage::Rect fromRect;
    stage::Rect toRect;
};

// Blinks other nodes than its own and leaves them visible.
class BlinkSymbolAction: public stage::Blink {
public:
    static BlinkSymbolAction* create(float duration, int blinks);
    std::vector<stage::Ref<stage::Node>> symbols;
    void update(float t) override;
    stage::Action* clone() const override;
};

// Changes sprites between two looks and leaves them with the normal one.
class GlowSymbolAction: public stage::Blink {
public:
    struct Look {
        stage::Rect textureRect;
        stage::Vec2 position;
    };
    struct Symbol {
        stage::Ref<stage::Sprite> sprite;
        Look normal;
        Look glowing;
    };
    std::vector<Symbol> symbols;
    void update(float t) override;
    void stop() override;
    stage::Action* clone() const override;

private:
    void show(bool glowing) const;
};

// Plays frames on a nine-slice sprite, which keeps its size and its slices.
class Animate9Slice: public stage::PlayFrames {
public:
    static Animate9Slice* create(stage::Animation* animation);
    void update(float t) override;
    void stop() override;
    stage::Action* clone() const override;
};

// Four swings of so many degrees.
class ShakeAction: public stage::IntervalAction {
public:
    bool init(float duration, float degrees, int phase);
    void update(float t) override;
    stage::Action* clone() const override;

protected:
    float degrees = 0;
    int phase = 0;
};

// The same while the device shakes in the hand.
class VibrateAndShakeAction: public ShakeAction {
public:
    void startWithTarget(stage::Node* target) override;
    stage::Action* clone() const override;
};
