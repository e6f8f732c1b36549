#pragma once

#include "stage/actions/Actions.h"

namespace stage {
class DrawNode;
}

// Timed actions of the toolkit that move a node.

// Floats up and down once and ends where it began; x is left to others.
class FloatAction: public stage::IntervalAction {
public:
    // Without a height it is that of the device's layout.
    virtual bool init(float duration, float height = 0);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    stage::Action* clone() const override;

private:
    float baseY = 0;
    float height = 0;
};

// Flies across the whole screen on a path of loops.
class TrailAction: public stage::IntervalAction {
public:
    void startWithTarget(stage::Node* target) override;

protected:
    // In parts of the screen, from where it started.
    void moveTo(float x, float y);

private:
    stage::Vec2 origin;
};

class Trail1Action: public TrailAction {
public:
    void update(float t) override;
    stage::Action* clone() const override;
};

class Trail2Action: public TrailAction {
public:
    void update(float t) override;
    stage::Action* clone() const override;
};

class Trail3Action: public TrailAction {
public:
    void update(float t) override;
    stage::Action* clone() const override;
};

// Bobs for ever, each time a little differently.
class ButtonMoveAction: public stage::Action {
public:
    void startWithTarget(stage::Node* target) override;
    void step(float seconds) override;
    bool isDone() override { return false; }
    void setRndAmplitud();
    stage::Action* clone() const override;

private:
    float phase = 0;
    float phaseOffset = 0;
    float amplitude = 0;
    float baseY = 0;
    float speed = 0;
};

// How far above its middle a jump rises so that its top lies at this part of the screen's height.
float jumpHeight(stage::Vec2 from, stage::Vec2 to, float factor);

class JumpAction: public stage::MoveTo {
public:
    virtual bool init(float duration, stage::Vec2 end, float heightFactor);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    stage::Action* clone() const override;

private:
    float heightFactor = 0;
    float height = 0;
};

// A straight way with waves on it.
class SinusoidalMoveAction: public stage::MoveTo {
public:
    virtual bool init(float duration, stage::Vec2 end, float amplitude, float frequency);
    void update(float t) override;
    stage::Action* clone() const override;

private:
    float amplitude = 0;
    float frequency = 0;
};

// Draws its control points and its path into the running scene, for whoever designs a flight.
class DebugBezierTo: public stage::CurveTo {
public:
    ~DebugBezierTo() override;
    static DebugBezierTo* create(float duration, const stage::Curve& curve);
    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    stage::Action* clone() const override;

private:
    stage::Ref<stage::DrawNode> drawNode;
};
