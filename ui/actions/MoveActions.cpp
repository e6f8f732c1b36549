/*
 * Moves nodes along paths: floating, trails across the screen, swaying, jumps, waves and a curve
 * that draws itself. Most take the place where the node stands at the start and work out each
 * position from that and t, so nothing adds up from frame to frame. Swaying is driven by the
 * seconds passed instead and keeps a phase of its own. Lengths follow the layout in use, by pick()
 * or layoutSize().
 */
#include "ui/actions/MoveActions.h"

#include "base/Random.h"
#include "stage/Scenes.h"
#include "stage/nodes/DrawNode.h"
#include "ui/Layout.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

constexpr float pi = std::numbers::pi_v<float>;

}

bool FloatAction::init(float duration, float height)
{
    // A height of 0 asks for the default, 10 on a tablet and 5 on a phone. A clone gets the
    // resolved height.
    this->height = height == 0 ? pick(10.0f, 5.0f) : height;
    return IntervalAction::init(duration);
}

void FloatAction::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    // Called by the name of the class, so an override in the target's own class isn't used.
    baseY = target->Node::getPosition().y;
}

void FloatAction::update(float t)
{
    // A height of 10 gives 10 up at t = 0.25 and 10 down at 0.75. The sine of 2 pi isn't exactly 0
    // in floats, so the end is set to the base itself.
    const float risen = t == 1 ? 0 : height * std::sin(2 * pi * t);
    // x is read anew each time, so another action may move the node sideways meanwhile.
    target->setPosition(target->Node::getPosition().x, baseY + risen);
}

stage::Action* FloatAction::clone() const { return stage::copyOf(*this, duration, height); }

void TrailAction::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    origin = target->Node::getPosition();
}

void TrailAction::moveTo(float x, float y)
{
    const stage::Size screen = layoutSize();
    // x and y are shares of the layout, added to the place at the start: 0.5 and 0.5 on 568 x 320
    // add 284 and 160.
    target->setPosition(origin + stage::Vec2{x * screen.width, y * screen.height});
}

void Trail1Action::update(float t)
{
    // Two loops on the way from {0, 0.25} to {1.2, 1.25}, in shares of the layout.
    moveTo(1.2f * t + 0.25f * std::sin(4 * pi * t), t + 0.25f * std::cos(4 * pi * (t - 0.5f)));
}

stage::Action* Trail1Action::clone() const { return stage::copyOf(*this, duration); }

void Trail2Action::update(float t)
{
    // Goes the other way, from about {1, 1.33} down to {-0.2, 0.33}.
    moveTo(1 - 1.2f * t - std::sin(4 * pi * t) / 3, 1 - t + std::cos(4 * pi * (t - 0.5f)) / 3);
}

stage::Action* Trail2Action::clone() const { return stage::copyOf(*this, duration); }

void Trail3Action::update(float t)
{
    // Crosses from right to left, x from 1 to 0, while y swings three and a half times around 0.5.
    moveTo(1 - t - 0.25f * std::sin(pi * t) + 0.125f * std::sin(2 * pi * t),
           0.5f + std::sin(7 * pi * t) / 3 + std::cos(7 * pi * t) / 6);
}

stage::Action* Trail3Action::clone() const { return stage::copyOf(*this, duration); }

void ButtonMoveAction::startWithTarget(stage::Node* target)
{
    Action::startWithTarget(target);
    phase = 0;
    // An offset of pi turns the sine over, so about half of the nodes begin downwards and don't
    // move in step.
    phaseOffset = randf(0, 1) < 0.5f ? 0 : pi;
    baseY = target->Node::getPosition().y;
    setRndAmplitud();
}

void ButtonMoveAction::setRndAmplitud()
{
    amplitude = randf(4, 13) * pick(2.0f, 1.0f);
    speed = randf(0.9f, 1.1f);
}

void ButtonMoveAction::step(float seconds)
{
    phase += seconds * speed;
    // A phase of 2 is one whole wave. Height and speed change only there, where the sine is near
    // 0, so the node doesn't jump. Subtracting keeps the rest: 2.03 goes on at 0.03.
    if (phase > 2) {
        phase -= 2;
        setRndAmplitud();
    }
    target->setPosition(target->Node::getPosition().x,
                        baseY + amplitude * std::sin(phase * pi + phaseOffset));
}

stage::Action* ButtonMoveAction::clone() const { return stage::copyOf(*this); }

float jumpHeight(stage::Vec2 from, stage::Vec2 to, float factor)
{
    // What is missing from the middle between both ends up to the wanted share of the layout's
    // height. For a height of 320, a factor of 0.9 and ends at 100 and 60, that is 288 - 80 = 208.
    // The minimum keeps a jump visible between high places.
    return std::max(layoutSize().height * factor - (from.y + to.y) / 2, pick(150.0f, 75.0f));
}

bool JumpAction::init(float duration, stage::Vec2 end, float heightFactor)
{
    this->heightFactor = heightFactor;
    return MoveTo::init(duration, end);
}

void JumpAction::startWithTarget(stage::Node* target)
{
    MoveTo::startWithTarget(target);
    // Has to follow the base's start, which sets the point where the jump begins.
    height = jumpHeight(start, end, heightFactor);
}

void JumpAction::update(float t)
{
    // The sine is 0 at both ends and 1 in the middle, so the height comes on top of the straight
    // way.
    target->setPosition(start + distance * t + stage::Vec2{0, height * std::sin(pi * t)});
}

stage::Action* JumpAction::clone() const
{
    return stage::copyOf(*this, duration, end, heightFactor);
}

bool SinusoidalMoveAction::init(float duration, stage::Vec2 end, float amplitude, float frequency)
{
    this->amplitude = amplitude;
    this->frequency = frequency;
    return MoveTo::init(duration, end);
}

void SinusoidalMoveAction::update(float t)
{
    const stage::Vec2 place = start + distance * t;
    // The frequency counts half waves: 1 is one hump, 2 goes up and then down. A whole number ends
    // on the line; 0.5 ends a full amplitude above the end.
    target->setPosition3D({place.x, place.y + amplitude * std::sin(pi * t * frequency), 0});
}

stage::Action* SinusoidalMoveAction::clone() const
{
    return stage::copyOf(*this, duration, end, amplitude, frequency);
}

DebugBezierTo::~DebugBezierTo() = default;

DebugBezierTo* DebugBezierTo::create(float duration, const stage::Curve& curve)
{
    auto* action = stage::create<DebugBezierTo>(duration, curve);
    action->drawNode = stage::create<stage::DrawNode>();
    action->drawNode->setTag(666);
    // The drawing joins the scene at creation, before the action starts. Without a running scene
    // only the action holds it.
    if (stage::Scene* scene = stage::scenes().getRunning())
        scene->addChild(action->drawNode.get(), 1111);
    return action;
}

void DebugBezierTo::startWithTarget(stage::Node* target)
{
    CurveTo::startWithTarget(target);
    const stage::Node* space = target->getParent();
    const auto drawHandle = [&](stage::Vec2 from, stage::Vec2 control, stage::ColorF color) {
        // The curve is in the space of the target's parent and the drawing hangs in the scene, so
        // points go through world space.
        const auto toWorld
            = [space](stage::Vec2 point) { return space ? space->toWorld(point) : point; };
        stage::ColorF pale = color;
        pale.a = 0.6f;
        drawNode->drawSegment(toWorld(from), toWorld(control), 2, pale);
        drawNode->drawDot(toWorld(control), 4, color);
    };
    drawHandle(start, curve.control1, {1, 0.3f, 0});
    drawHandle(curve.end, curve.control2, {0, 0.3f, 1});
}

void DebugBezierTo::update(float t)
{
    CurveTo::update(t);
    const stage::Node* space = target->getParent();
    const stage::Vec2 place = target->Node::getPosition();
    // Dots stay where they are drawn, so they mark the way taken and lie further apart where the
    // node is faster.
    drawNode->drawDot(space ? space->toWorld(place) : place, 2, {0, 1, 0});
}

stage::Action* DebugBezierTo::clone() const
{
    DebugBezierTo* copy = stage::copyOf(*this, duration, curve);
    // The clone draws on the same node, so no second one is added to the scene.
    copy->drawNode = drawNode;
    return copy;
}
