/*
 * Walks and measures node trees, moves nodes to other anchors and parents without a visible jump,
 * and builds clips, delays, polls and curves. Walks go down through the children, while the
 * questions about visibility and scale climb the parents. A poll is a node of its own: each look
 * schedules the next one as a delayed action, so it runs only while the tree it hangs in does.
 */
#include "ui/Nodes.h"

#include "stage/Events.h"
#include "stage/Scenes.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Particles.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"

#include <cmath>
#include <numbers>
#include <utility>

void applyToHierarchy(stage::Node* node, const std::function<void(stage::Node*)>& function)
{
    function(node);
    // The list is copied after the call, so children that the function gives its own node are
    // visited too. The copy holds references: a child removed meanwhile stays alive for its turn.
    for (const auto children = node->getChildren(); const stage::Ref<stage::Node>& child : children)
        applyToHierarchy(child.get(), function);
}

void stopRunning(stage::Node* node)
{
    applyToHierarchy(node, [](stage::Node* each) { each->pause(); });
}

void resumeRunning(stage::Node* node)
{
    applyToHierarchy(node, [](stage::Node* each) { each->resume(); });
}

bool hierarchicallyVisible(const stage::Node* node)
{
    for (; node; node = node->getParent())
        if (!node->isVisible())
            return false;
    return true;
}

float worldScaleX(const stage::Node* node)
{
    // A plain product up to the root, with rotation left out: 0.5 inside a parent of 2 gives 1.
    float scale = 1;
    for (; node; node = node->getParent())
        scale *= node->getScaleX();
    return scale;
}

float worldScaleY(const stage::Node* node)
{
    float scale = 1;
    for (; node; node = node->getParent())
        scale *= node->getScaleY();
    return scale;
}

stage::Vec2 worldPosition(const stage::Node* node)
{
    const stage::Node* const parent = node->getParent();
    // Without a parent the position comes back as it is, with no margin taken off.
    if (!parent)
        return node->getPosition();
    // World space begins at the screen's edge and the layout one margin further in: with a margin
    // of 62.5, a world x of 100 becomes 37.5.
    return parent->toWorld(node->getPosition()) - stage::Vec2{sideMargin(), 0};
}

void changeAnchorPoint(stage::Node* node, stage::Vec2 anchor)
{
    // The position moves by the share of the box that the anchor moves: from 0 to 0.5 on a box 100
    // wide is 50 to the right.
    const stage::Size size = node->getBoundingBox().size;
    const stage::Vec2 change = anchor - node->getAnchorPoint();
    node->setPosition(node->getPosition()
                      + stage::Vec2{size.width * change.x, size.height * change.y});
    node->setAnchorPoint(anchor);
}

void changeAnchorPointToPos(stage::Node* node, stage::Vec2 point)
{
    const stage::Rect box = node->getBoundingBox();
    // An empty box would mean a division by zero, so such a node keeps its anchor. For a box from
    // x 20 with a width of 80, the point 60 gives an anchor of 0.5.
    if (!box.isEmpty())
        changeAnchorPoint(
            node,
            {(point.x - box.minX()) / box.size.width, (point.y - box.minY()) / box.size.height});
}

void changeParent(stage::Node* node, stage::Node* newParent)
{
    // The old parent may own the last reference, and the node must outlive the moment between the
    // two parents.
    const stage::Ref<stage::Node> held = node;
    // Has to be read before the removal, while the old parent is still there to convert it. The
    // node needs a parent here.
    const stage::Vec2 inWorld = node->getParent()->toWorld(node->getPosition());
    node->removeFromParent();
    node->setPosition(newParent->toNode(inWorld));
    newParent->addChild(node);
}

stage::RectClip* clippedNode(stage::Node* node, const stage::Rect& rect)
{
    auto* const clip = stage::create<stage::RectClip>(rect);
    clip->addChild(node);
    return clip;
}

stage::Sprite* setClippingRegion(stage::ShapeClip* clip, const stage::Rect& rect)
{
    auto* const shape = stage::create<stage::Sprite>();
    // The texture rectangle only gives the shape its size. With the anchor in the corner, the
    // position is the rectangle's origin.
    shape->setTextureRect({{0, 0}, rect.size});
    shape->setAnchorPoint({0, 0});
    shape->setPosition(rect.origin);
    clip->setShape(shape);
    return shape;
}

stage::FiniteTimeAction* actionWithDelay(stage::FiniteTimeAction* action, float seconds)
{
    return stage::sequence({stage::wait(seconds), action});
}

void delayParticleSystemStart(stage::Particles* system, float seconds)
{
    system->stop();
    // The restart is an action of the system itself, so it comes only while the system still runs
    // its actions.
    system->runAction(actionWithDelay(stage::call([system] { system->restart(); }), seconds));
}

namespace {

// Looks for a condition as a child of the node that waits, and so hears when that leaves the
// screen: input never stays off for a wait that stands still.
class Polling: public stage::Node {
public:
    bool init(std::function<bool()> condition, std::function<void()> action, bool disablesInput)
    {
        this->condition = std::move(condition);
        this->action = std::move(action);
        this->disablesInput = disablesInput;
        return Node::init();
    }

    // One look: either ends the poll or plans the next look. The first is called directly, so a
    // condition that holds already runs the action before the caller goes on. Time is counted in
    // whole intervals: a limit of 0.25 leaves 0.25, 0.15, 0.05 and -0.05, so the action comes at
    // the fourth look, after about 0.3 seconds.
    void look(stage::Node* waiter, float timeLeft)
    {
        constexpr float interval = 0.1f;
        pauseInput();
        if (condition() || timeLeft <= 0) {
            // Leaving the parent may drop the last reference to this node, and its action is still
            // to be called.
            stage::holdForThisFrame(this);
            // Input is back on and the poll is out of the tree before the action runs, so the
            // action may start another poll that turns input off without this one turning it on
            // again.
            resumeInput();
            removeFromParent();
            action();
            return;
        }
        if (!getParent())
            waiter->addChild(this);
        // Under a waiter that isn't on the screen the next look may be long in coming, so input is
        // given back until then; that look turns it off anew.
        if (!isRunning())
            resumeInput();
        runAction(actionWithDelay(
            stage::call([this, waiter, timeLeft] { look(waiter, timeLeft - interval); }),
            interval));
    }

    void onLeft() override
    {
        Node::onLeft();
        resumeInput();
    }

    void cleanUp() override
    {
        Node::cleanUp();
        resumeInput();
    }

private:
    void pauseInput()
    {
        pausing = disablesInput;
        if (pausing)
            stage::events().setEnabled(false);
    }

    void resumeInput()
    {
        // The flag is cleared as it is read. Ending, leaving and cleaning up may all come here for
        // one pause, and only the first turns input on.
        if (std::exchange(pausing, false))
            stage::events().setEnabled(true);
    }

    std::function<bool()> condition;
    std::function<void()> action;
    bool disablesInput = false;
    // True while this poll has input turned off, so that it gives back only what it took.
    bool pausing = false;
};

}

void runWhenConditionHolds(const std::function<bool()>& condition,
                           const std::function<void()>& action, stage::Node* node,
                           bool disableInput, float timeLimit)
{
    stage::create<Polling>(condition, action, disableInput)
        ->look(node ? node : stage::scenes().getRunning(), timeLimit);
}

stage::Vec2 posForAngle(float degrees, float radius)
{
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    // Sine for x and cosine for y put 0 degrees at the top: 90 degrees with radius 10 is {10, 0}.
    return {radius * std::sin(angle), radius * std::cos(angle)};
}

namespace {

// A quarter of the way to the end, along it and upwards from it.
struct Quarter {
    stage::Vec2 along;
    stage::Vec2 up;

    Quarter(stage::Vec2 start, stage::Vec2 end): along((end - start) / 4)
    {
        // Turns the quarter by 90 degrees, to the left when going right and to the right
        // otherwise, so that y never points down. From {0, 0} to {100, 0}, `along` is {25, 0} and
        // `up` is {0, 25}.
        up = end.x > start.x ? stage::Vec2{-along.y, along.x} : stage::Vec2{along.y, -along.x};
    }
};

}

stage::Curve oneCurvePath(stage::Vec2 start, stage::Vec2 end, bool flip)
{
    const Quarter quarter(start, end);
    const stage::Vec2 side = flip ? -quarter.up : quarter.up;
    // Two control points and the end; the start is left to whoever moves along the curve. From {0,
    // 0} to {100, 0} the controls are {25, 25} and {75, 25}.
    return {start + quarter.along + side, start + quarter.along * 3 + side, end};
}

stage::Curve twoCurvesPath(stage::Vec2 start, stage::Vec2 end, float bend)
{
    const Quarter quarter(start, end);
    // The controls lie on opposite sides of the line: for the same way and a bend of 1, {25, 25}
    // and {75, -25}. A negative bend swaps the sides.
    return {start + quarter.along + quarter.up * bend,
            start + quarter.along * 3 - quarter.up * bend, end};
}
