/*
 * Makes the ready-made actions and holds what they do to their node. Changes of scale, turn and
 * colour, and moves by a distance, share the class `Change`, which a `Property`, a pair of
 * functions to read and write, points at the value. Actions that change a node's value follow one
 * pattern: `init` stores the goal, `startWithTarget` reads the present value, and `update` sets
 * the value for the fraction t of the way. Start values are therefore taken anew in each run, and
 * a clone gets the arguments of `init` but none of the progress. Effects without duration, such as
 * `show` or `place`, are functions wrapped in a `Call`.
 */
#include "stage/actions/Actions.h"

#include "stage/GameThread.h"
#include "stage/Node.h"
#include "stage/actions/Animation.h"
#include "stage/nodes/Sprite.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace stage {
namespace {

// Rounds the distance and not the result, halves away from zero: from 0 to 255 at 0.5 gives 128,
// from 255 to 0 at 0.5 gives 127.
int between(int from, int to, float t)
{
    const auto distance = static_cast<float>(to - from);
    return from + static_cast<int>(std::lround(distance * t));
}

// Has no `update` of its own: only its duration counts, and so its reverse is just a copy.
class Wait: public IntervalAction {
public:
    Action* clone() const override { return copyOf(*this, duration); }
    FiniteTimeAction* reverse() const override { return copyOf(*this, duration); }
};

// Does one thing to its node.
class Call: public InstantAction {
public:
    using Function = std::function<void(Node*)>;

    bool init(Function function)
    {
        this->function = std::move(function);
        return true;
    }
    void update(float) override
    {
        // A failed call does not keep the rest of its sequence from being played.
        if (function)
            runSafely([this] { function(target); });
    }
    Action* clone() const override { return copyOf(*this, function); }

private:
    Function function;
};

// Up to three numbers of a node that can change bit by bit.
struct Property {
    Vec3 (*read)(const Node&);
    void (*write)(Node&, Vec3);
};

constexpr Property placeOnStage{[](const Node& node) {
                                    const Vec2 own = node.Node::getPosition();
                                    return Vec3{own.x, own.y, 0};
                                },
                                [](Node& node, Vec3 place) {
                                    node.setPosition({place.x, place.y});
                                }};

constexpr Property scaleOfAxes{[](const Node& node) {
                                   return Vec3{node.getScaleX(), node.getScaleY(), 0};
                               },
                               [](Node& node, Vec3 scale) { node.setScale(scale.x, scale.y); }};

constexpr Property turn{[](const Node& node) {
                            return Vec3{node.getRotation(), 0, 0};
                        },
                        [](Node& node, Vec3 angle) { node.setRotation(angle.x); }};

constexpr Property turnInSpace{[](const Node& node) { return node.getRotation3D(); },
                               [](Node& node, Vec3 angles) { node.setRotation3D(angles); }};

constexpr Property tint{[](const Node& node) {
                            const Color color = node.getColor();
                            return Vec3{static_cast<float>(color.r), static_cast<float>(color.g),
                                        static_cast<float>(color.b)};
                        },
                        [](Node& node, Vec3 color) {
                            // An easing can hand in a t beyond 1, and the colour then overshoots:
                            // from 200 to 255 at t = 1.1 comes to 260.5. Clamping first keeps the
                            // cast to a byte from wrapping round.
                            const auto part = [](float value) {
                                return static_cast<std::uint8_t>(
                                    std::lround(std::clamp(value, 0.0f, 255.0f)));
                            };
                            node.setColor({part(color.x), part(color.y), part(color.z)});
                        }};

// Brings a property from its value at the start to `factors` times that plus `distance`.
class Change: public IntervalAction {
public:
    bool init(float duration, const Property& property, Vec3 factors, Vec3 distance)
    {
        this->property = &property;
        this->factors = factors;
        this->distance = distance;
        return IntervalAction::init(duration);
    }
    void startWithTarget(Node* target) override
    {
        IntervalAction::startWithTarget(target);
        // The goal is worked out from the value at this moment. With factors 0 and distance 5 it
        // is 5 whatever was there; with factors 1 and distance 5 a node at 10 goes to 15, and a
        // second run takes it on to 20.
        from = property->read(*target);
        to = {from.x * factors.x + distance.x, from.y * factors.y + distance.y,
              from.z * factors.z + distance.z};
    }
    void update(float t) override
    {
        // Writes the goal itself, since `from + (to - from)` in floats can miss it by a rounding
        // error.
        if (t == 1)
            return property->write(*target, to);
        property->write(*target,
                        {from.x + (to.x - from.x) * t, from.y + (to.y - from.y) * t,
                         from.z + (to.z - from.z) * t});
    }
    Action* clone() const override { return copyOf(*this, duration, *property, factors, distance); }
    // Only changes by something have a way back.
    FiniteTimeAction* reverse() const override
    {
        // A factor of 0 forgets the start value, so nothing could lead back, and its inverse would
        // divide by 0.
        if (factors.x == 0 || factors.y == 0 || factors.z == 0)
            return nullptr;
        // Undoes a factor or a distance, not both mixed: factor 2 becomes 0.5, so a scale of 3
        // goes to 6 and back, and a distance of 10 becomes -10. The functions that make a `Change`
        // with a way back fill in just one of the two.
        return copyOf(*this, duration, *property, Vec3{1 / factors.x, 1 / factors.y, 1 / factors.z},
                      Vec3{-distance.x, -distance.y, -distance.z});
    }

private:
    const Property* property = nullptr;
    Vec3 factors;
    Vec3 distance;
    Vec3 from;
    Vec3 to;
};

FiniteTimeAction* changeTo(float seconds, const Property& property, Vec3 end)
{
    return create<Change>(seconds, property, Vec3{}, end);
}

FiniteTimeAction* changeBy(float seconds, const Property& property, Vec3 distance)
{
    return create<Change>(seconds, property, Vec3{1, 1, 1}, distance);
}

class Tween: public IntervalAction {
public:
    bool init(float duration, float from, float to, std::function<void(float)> set)
    {
        this->from = from;
        this->to = to;
        this->set = std::move(set);
        return IntervalAction::init(duration);
    }
    void update(float t) override { set(t == 1 ? to : from + (to - from) * t); }
    Action* clone() const override { return copyOf(*this, duration, from, to, set); }
    FiniteTimeAction* reverse() const override { return copyOf(*this, duration, to, from, set); }

private:
    float from = 0;
    float to = 0;
    std::function<void(float)> set;
};

}

FiniteTimeAction* wait(float seconds) { return create<Wait>(seconds); }

FiniteTimeAction* call(std::function<void()> function)
{
    // The wrapper itself is never empty, so `Call::update` cannot see that the function inside is;
    // hence the test here.
    return create<Call>([function = std::move(function)](Node*) {
        if (function)
            function();
    });
}

FiniteTimeAction* callWithNode(std::function<void(Node*)> function)
{
    return create<Call>(std::move(function));
}

FiniteTimeAction* place(Vec2 position)
{
    return callWithNode([position](Node* node) { node->setPosition(position); });
}

FiniteTimeAction* show()
{
    return callWithNode([](Node* node) { node->setVisible(true); });
}

FiniteTimeAction* hide()
{
    return callWithNode([](Node* node) { node->setVisible(false); });
}

FiniteTimeAction* removeSelf(bool cleanUp)
{
    return callWithNode([cleanUp](Node* node) { node->removeFromParent(cleanUp); });
}

FiniteTimeAction* moveTo(float seconds, Vec2 position) { return create<MoveTo>(seconds, position); }

FiniteTimeAction* moveBy(float seconds, Vec2 distance)
{
    return changeBy(seconds, placeOnStage, {distance.x, distance.y, 0});
}

FiniteTimeAction* curveTo(float seconds, const Curve& curve)
{
    return create<CurveTo>(seconds, curve);
}

FiniteTimeAction* scaleTo(float seconds, float scale) { return scaleTo(seconds, scale, scale); }

FiniteTimeAction* scaleTo(float seconds, float scaleX, float scaleY)
{
    return changeTo(seconds, scaleOfAxes, {scaleX, scaleY, 0});
}

FiniteTimeAction* scaleBy(float seconds, float factor) { return scaleBy(seconds, factor, factor); }

FiniteTimeAction* scaleBy(float seconds, float factorX, float factorY)
{
    // The third factor is 1 although only two axes are scaled: a 0 there would make `reverse`
    // return null. A factor of 0 for x or y does so too.
    return create<Change>(seconds, scaleOfAxes, Vec3{factorX, factorY, 1}, Vec3{});
}

FiniteTimeAction* rotateTo(float seconds, float degrees)
{
    return changeTo(seconds, turn, {degrees, 0, 0});
}

FiniteTimeAction* rotateTo3D(float seconds, Vec3 degrees)
{
    return changeTo(seconds, turnInSpace, degrees);
}

FiniteTimeAction* rotateBy(float seconds, float degrees)
{
    return changeBy(seconds, turn, {degrees, 0, 0});
}

FiniteTimeAction* fadeIn(float seconds) { return fadeTo(seconds, 255); }
FiniteTimeAction* fadeOut(float seconds) { return fadeTo(seconds, 0); }
FiniteTimeAction* fadeTo(float seconds, int opacity) { return create<FadeTo>(seconds, opacity); }

FiniteTimeAction* tintTo(float seconds, Color color)
{
    return changeTo(
        seconds, tint,
        {static_cast<float>(color.r), static_cast<float>(color.g), static_cast<float>(color.b)});
}

FiniteTimeAction* blink(float seconds, int times) { return create<Blink>(seconds, times); }
FiniteTimeAction* playFrames(Animation* animation) { return create<PlayFrames>(animation); }

FiniteTimeAction* tween(float seconds, float from, float to, std::function<void(float)> set)
{
    return create<Tween>(seconds, from, to, std::move(set));
}

bool MoveTo::init(float duration, Vec2 position)
{
    end = position;
    return IntervalAction::init(duration);
}

void MoveTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    start = target->Node::getPosition();
    distance = end - start;
}

void MoveTo::update(float t) { target->setPosition(t == 1 ? end : start + distance * t); }
Action* MoveTo::clone() const { return copyOf(*this, duration, end); }

bool CurveTo::init(float duration, const Curve& curve)
{
    this->curve = curve;
    return IntervalAction::init(duration);
}

void CurveTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    start = target->Node::getPosition();
}

void CurveTo::update(float t) { target->setPosition(pointOnCurve(start, curve, t)); }
Action* CurveTo::clone() const { return copyOf(*this, duration, curve); }

bool FadeTo::init(float duration, int opacity)
{
    endOpacity = opacity;
    return IntervalAction::init(duration);
}

void FadeTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    startOpacity = target->getOpacity();
}

void FadeTo::update(float t) { target->setOpacity(between(startOpacity, endOpacity, t)); }
Action* FadeTo::clone() const { return copyOf(*this, duration, endOpacity); }

bool Blink::init(float duration, int times)
{
    this->times = times;
    return IntervalAction::init(duration);
}

void Blink::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    // Taken before the first `update` can hide the node, since both the end and an early `stop`
    // return to it.
    wasVisible = target->isVisible();
}

// Each blink is hidden first and shown in its second half.
void Blink::update(float t)
{
    // The fraction after the point tells the half: with 2 blinks, t = 0.3 gives 0.6, shown, and t
    // = 0.6 gives 1.2, hidden.
    const float blinks = t * static_cast<float>(times);
    target->setVisible(t >= 1 ? wasVisible : blinks - std::floor(blinks) >= 0.5f);
}

void Blink::stop()
{
    // Needed for a stop in mid-blink, which would otherwise leave the node hidden; without a
    // target there is nothing to put back.
    if (target)
        target->setVisible(wasVisible);
    IntervalAction::stop();
}

Action* Blink::clone() const { return copyOf(*this, duration, times); }

bool PlayFrames::init(Animation* animation)
{
    this->animation = animation;
    return animation && IntervalAction::init(animation->getDuration());
}

void PlayFrames::startWithTarget(Node* target)
{
    // The animation's pace and loops may have changed since the last run.
    setDuration(animation->getDuration());
    IntervalAction::startWithTarget(target);
    // No frame has the index -1, so the first `update` sets a frame even if it is frame 0.
    shownIndex = -1;
    frameBefore = nullptr;
    if (auto* sprite = dynamic_cast<Sprite*>(target); sprite && animation->restoresFrame)
        frameBefore = sprite->getSpriteFrame();
}

void PlayFrames::update(float t)
{
    const auto& frames = animation->getFrames();
    auto* sprite = dynamic_cast<Sprite*>(target);
    // Without frames the remainder below would divide by 0; on a node that is no sprite the time
    // just passes.
    if (frames.empty() || !sprite)
        return;
    const auto count = static_cast<int>(frames.size());
    const float shown = t * static_cast<float>(count) * static_cast<float>(animation->getLoops());
    // With 4 frames and 2 loops, t = 0.6 gives 4.8, so index 4 % 4 = 0, the first frame of the
    // second loop. At the end 8 % 4 would jump back to the first frame, hence the last one is
    // named outright.
    const int index = t >= 1 ? count - 1 : static_cast<int>(shown) % count;
    if (index == shownIndex)
        return;
    shownIndex = index;
    sprite->setSpriteFrame(frames[static_cast<std::size_t>(index)].get());
}

void PlayFrames::stop()
{
    // The cast of a null target gives null, so a stop without a target sets no frame. What is
    // stored came from `getSpriteFrame`, which is why the cast back from `Counted` holds.
    if (auto* sprite = dynamic_cast<Sprite*>(target); sprite && frameBefore)
        sprite->setSpriteFrame(static_cast<SpriteFrame*>(frameBefore.get()));
    frameBefore = nullptr;
    IntervalAction::stop();
}

// The copy plays the same Animation object, so later changes to its frames or loops reach both.
Action* PlayFrames::clone() const { return copyOf(*this, animation.get()); }

FiniteTimeAction* PlayFrames::reverse() const
{
    // A copy of the list, since the animation may be shared and must keep its order. Frames A B C
    // become C B A in a new animation with the same pace and loops.
    auto frames = animation->getFrames();
    std::reverse(frames.begin(), frames.end());
    auto* backwards = create<Animation>(std::move(frames), animation->getSecondsPerFrame(),
                                        animation->getLoops());
    backwards->restoresFrame = animation->restoresFrame;
    return copyOf(*this, backwards);
}

}
