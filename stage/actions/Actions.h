#pragma once

#include "stage/Geometry.h"
#include "stage/actions/Action.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <vector>

namespace stage {

class Animation;

// The ready-made actions. Each function makes one, held for this frame like everything that
// `create` makes; the classes that others build on stand below.

using ActionList = std::vector<FiniteTimeAction*>;

FiniteTimeAction* wait(float seconds);
FiniteTimeAction* call(std::function<void()> function);
FiniteTimeAction* callWithNode(std::function<void(Node*)> function);

// One after the other: each member is started, updated up to 1 and stopped exactly once and in
// order, also when one long frame passes several. Null members are left out; without any the
// action ends at once. One object may stand in it twice.
FiniteTimeAction* sequence(ActionList members);
// All at once, for as long as the longest takes.
FiniteTimeAction* together(ActionList members);
FiniteTimeAction* repeat(FiniteTimeAction* action, int times);
FiniteTimeAction* repeatForever(FiniteTimeAction* action);
// Plays on this node, whichever runs it; the node is held meanwhile.
FiniteTimeAction* on(Node* node, FiniteTimeAction* action);
// Any action at a factor of its speed.
Action* atSpeed(Action* action, float factor);

FiniteTimeAction* place(Vec2 position);
FiniteTimeAction* show();
FiniteTimeAction* hide();
FiniteTimeAction* removeSelf(bool cleanUp = true);

FiniteTimeAction* moveTo(float seconds, Vec2 position);
FiniteTimeAction* moveBy(float seconds, Vec2 distance);
FiniteTimeAction* curveTo(float seconds, const Curve& curve); // to absolute points
FiniteTimeAction* scaleTo(float seconds, float scale);
FiniteTimeAction* scaleTo(float seconds, float scaleX, float scaleY);
FiniteTimeAction* scaleBy(float seconds, float factor); // of the scale at the start
FiniteTimeAction* scaleBy(float seconds, float factorX, float factorY);
FiniteTimeAction* rotateTo(float seconds, float degrees);
FiniteTimeAction* rotateTo3D(float seconds, Vec3 degrees);
FiniteTimeAction* rotateBy(float seconds, float degrees);
FiniteTimeAction* fadeIn(float seconds);
FiniteTimeAction* fadeOut(float seconds);
FiniteTimeAction* fadeTo(float seconds, int opacity);
FiniteTimeAction* tintTo(float seconds, Color color);
FiniteTimeAction* blink(float seconds, int times);
FiniteTimeAction* playFrames(Animation* animation);
FiniteTimeAction* tween(float seconds, float from, float to, std::function<void(float)> set);

// Easing wraps any finite action, sequences and groups with calls inside included.
FiniteTimeAction* easeIn(FiniteTimeAction* action, float rate); // t^rate
FiniteTimeAction* easeOut(FiniteTimeAction* action, float rate); // t^(1/rate)
FiniteTimeAction* easeInOut(FiniteTimeAction* action, float rate); // the symmetric power curve
FiniteTimeAction* easeQuinticOut(FiniteTimeAction* action);
FiniteTimeAction* easeBackOut(FiniteTimeAction* action);
FiniteTimeAction* easeElasticOut(FiniteTimeAction* action, float period = 0.3f);
FiniteTimeAction* easeElasticInOut(FiniteTimeAction* action, float period = 0.3f);
FiniteTimeAction* eased(FiniteTimeAction* action, std::function<float(float)> curve);

// The classes that others derive from; they read the start values that the base took.

class MoveTo: public IntervalAction {
public:
    bool init(float duration, Vec2 position);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    Action* clone() const override;

protected:
    Vec2 start;
    Vec2 end;
    Vec2 distance; // from start to end, once started
};

class CurveTo: public IntervalAction {
public:
    bool init(float duration, const Curve& curve);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    Action* clone() const override;

protected:
    Vec2 start;
    Curve curve;
};

class FadeTo: public IntervalAction {
public:
    bool init(float duration, int opacity);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    Action* clone() const override;

protected:
    int startOpacity = 0;
    int endOpacity = 0;
};

// Shows and hides its target in turn and leaves it as visible as it was.
class Blink: public IntervalAction {
public:
    bool init(float duration, int times);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    void stop() override;
    Action* clone() const override;

protected:
    int times = 0;
    bool wasVisible = true;
};

// Shows the frames of an animation on a sprite. When the animation says so, the frame shown
// before the run returns when it stops.
class PlayFrames: public IntervalAction {
public:
    bool init(Animation* animation);
    void startWithTarget(Node* target) override;
    void update(float t) override;
    void stop() override;
    Action* clone() const override;
    FiniteTimeAction* reverse() const override;

protected:
    Ref<Animation> animation;
    Ref<Counted> frameBefore;
    int shownIndex = -1;
};

// Plays any action faster or slower.
class Speed: public Action {
public:
    bool init(Action* action, float factor);
    void startWithTarget(Node* target) override;
    void step(float seconds) override;
    void stop() override;
    bool isDone() override;
    Action* clone() const override;

private:
    Ref<Action> inner;
    float factor = 1;
};

}
