/*
 * Keeps the tree of nodes and carries place, opacity, running state and drawing through it. A
 * parent holds its children in a list sorted by z, while a child has only a plain pointer back,
 * which must be cleared whenever the two part. Entering and leaving go from a node down to its
 * children, and adding or removing a child in a running tree makes the same calls for that child.
 * Actions, timers and events live in parts of their own that are called with the node as their
 * key.
 */
#include "stage/Node.h"

#include "stage/Events.h"
#include "stage/NodeListener.h"
#include "stage/Timers.h"
#include "stage/actions/Action.h"
#include "stage/actions/ActionRunner.h"
#include "stage/drawing/Canvas.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace stage {
namespace {

// One listener serves all nodes. A node made before it was set is heard of only when it ends.
NodeListener nodeListener = nullptr;

struct Direction {
    float sine;
    float cosine;
};

// Exact for right angles, so that upright things stay upright.
Direction directionOf(float degrees)
{
    // The remainder keeps its sign, -450 becoming -90, so each right angle is tested in both
    // forms.
    const float turned = std::fmod(degrees, 360.0f);
    if (turned == 0)
        return {0, 1};
    if (turned == 90 || turned == -270)
        return {1, 0};
    if (turned == 180 || turned == -180)
        return {0, -1};
    if (turned == 270 || turned == -90)
        return {-1, 0};
    const float radians = turned * std::numbers::pi_v<float> / 180;
    return {std::sin(radians), std::cos(radians)};
}

}

void setNodeListener(NodeListener listener) { nodeListener = listener; }

Node::Node()
{
    // At this moment the subclass part of the node doesn't exist yet, so a listener can rely on no
    // more than the address and the base.
    if (nodeListener)
        nodeListener(this, true);
}

Node::~Node()
{
    if (nodeListener)
        nodeListener(this, false);
    // A child with another holder outlives this node and must not point back to it.
    for (const Ref<Node>& child : children)
        child->setParent(nullptr);
}

bool Node::init() { return true; }

// The actions and timers end while the node is still whole: their last calls may use all of it.
void Node::lastHolderLeft()
{
    // The counts spare a node that never used these parts the calls to them.
    if (actionCount > 0)
        stopAllActions();
    if (timerCount > 0)
        unscheduleAll();
    if (updating)
        unscheduleUpdate();
    if (listenerCount > 0)
        events().removeAllOf(this);
}

void Node::setPosition(Vec2 position) { this->position = position; }

void Node::setPositionX(float x) { setPosition({x, position.y}); }
void Node::setPositionY(float y) { setPosition({position.x, y}); }
void Node::setScale(float scale) { setScale(scale, scale); }

void Node::setScale(float x, float y)
{
    scaleX = x;
    scaleY = y;
}

void Node::setRotation(float degrees) { rotation = degrees; }

void Node::setRotation3D(Vec3 degrees)
{
    rotationX = degrees.x;
    rotationY = degrees.y;
    rotation = degrees.z;
}

void Node::setAnchorPoint(Vec2 anchor) { this->anchor = anchor; }
void Node::setContentSize(Size size) { contentSize = size; }

Rect Node::getBoundingBox() const
{
    // The content size is read here too, so it has to be up to date first.
    settle();
    return getNodeToParentTransform().apply(Rect({0, 0}, contentSize));
}

Rect Node::getBoundingBoxOfAll() const
{
    Rect all = getBoundingBox();
    const Transform toParent = getNodeToParentTransform();
    // A child's box is in this node's space, so this node's transform brings it into the parent's,
    // the space of `all`. The recursion does the same at each level below.
    for (const Ref<Node>& child : children)
        all = all.unitedWith(toParent.apply(child->getBoundingBoxOfAll()));
    return all;
}

Transform Node::getNodeToParentTransform() const
{
    settle();
    // A picture turned about a lying axis gets flatter, that is all.
    const float x = scaleX * (rotationY == 0 ? 1 : directionOf(rotationY).cosine);
    const float y = scaleY * (rotationX == 0 ? 1 : directionOf(rotationX).cosine);
    const auto [sine, cosine] = directionOf(rotation);
    // A positive angle turns clockwise with y upwards: at 90 degrees sine is 1 and cosine 0, so
    // (1, 0) goes to (0, -1).
    Transform transform{x * cosine, -x * sine, y * sine, y * cosine, 0, 0};
    // Without a shift so far, this is where the anchor lands; the shift then moves it onto the
    // position. For size 100 x 50, anchor (0.5, 0.5), scale 2 and position (10, 10) the pivot is
    // (100, 50) and the shift (-90, -40).
    const Vec2 pivot
        = transform.apply(Vec2{anchor.x * contentSize.width, anchor.y * contentSize.height});
    transform.tx = position.x - pivot.x;
    transform.ty = position.y - pivot.y;
    return transform;
}

Transform Node::getNodeToWorldTransform() const
{
    Transform transform = getNodeToParentTransform();
    // The product applies its right side first, so each higher parent goes on the left.
    for (const Node* above = parent; above; above = above->parent)
        transform = above->getNodeToParentTransform() * transform;
    return transform;
}

void Node::setVisible(bool visible) { this->visible = visible; }
void Node::setOpacity(int opacity) { this->opacity = std::clamp(opacity, 0, 255); }

int Node::getShownOpacity() const
{
    if (!parent || !parent->cascadesOpacity)
        return opacity;
    // Whole numbers, rounded down: 128 under a parent that shows 128 gives 16384 / 255 = 64. The
    // first parent that doesn't pass its opacity on ends the chain.
    return opacity * parent->getShownOpacity() / 255;
}

void Node::setColor(Color color) { this->color = color; }

void Node::addChild(Node* child, int z)
{
    if (!child)
        return;
    // The old parent may be the only holder, so this keeps the child alive between the two lists.
    const Ref<Node> added(child);
    if (child->parent)
        child->removeFromParent(false);
    // The z must be set before the insertion, which sorts by it.
    child->localZ = z;
    insertInOrder(added);
    child->setParent(this);
    if (running)
        child->onEnter();
    // `onEnter` can run code that takes this node or the child away again, so both are asked anew.
    // While the scene is still in transition, the child's `onEntered` comes later through this
    // node's.
    if (running && entered && child->running)
        child->onEntered();
}

void Node::addChild(Node* child, int z, const std::string& name)
{
    if (child)
        child->setName(name);
    addChild(child, z);
}

void Node::insertInOrder(Ref<Node> child)
{
    // The upper bound lies behind all equals: a new 0 among 0, 0, 1 goes to index 2. This needs a
    // list that is already sorted, so a z may change only together with the node's place.
    const auto place
        = std::upper_bound(children.begin(), children.end(), child->localZ,
                           [](int z, const Ref<Node>& other) { return z < other->localZ; });
    children.insert(place, std::move(child));
}

Node* Node::getChildByName(const std::string& name) const
{
    for (const Ref<Node>& child : children)
        if (child->name == name)
            return child.get();
    return nullptr;
}

void Node::removeFromParent(bool cleanUp)
{
    if (parent)
        parent->removeChild(this, cleanUp);
}

void Node::removeChild(Node* child, bool cleanUp)
{
    const auto place = std::find(children.begin(), children.end(), child);
    if (place == children.end())
        return;
    // Erasing may drop the last other holder, and `letGo` still needs the child.
    const Ref<Node> going = *place;
    children.erase(place);
    letGo(going, cleanUp);
}

void Node::removeAllChildren(bool cleanUp)
{
    // The list is emptied first, so children that a leaving hook adds go into the new list and
    // stay.
    const auto going = std::exchange(children, {});
    for (const Ref<Node>& child : going)
        letGo(child, cleanUp);
}

void Node::letGo(const Ref<Node>& child, bool cleanUp)
{
    // The parent is cleared last, so the leaving hooks and the clean-up can still reach it.
    if (child->running) {
        child->onLeave();
        child->onLeft();
    }
    if (cleanUp)
        child->cleanUp();
    child->setParent(nullptr);
}

void Node::setLocalZ(int z)
{
    localZ = z;
    if (!parent)
        return;
    auto& siblings = parent->children;
    const auto place = std::find(siblings.begin(), siblings.end(), this);
    if (place == siblings.end())
        return;
    // Only the place in the list changes; the node doesn't leave or enter, and its parent stays.
    const Ref<Node> held = *place;
    siblings.erase(place);
    parent->insertInOrder(held);
}

void Node::onEnter()
{
    // Set before the children are visited, so that a child added meanwhile finds a running parent
    // in `addChild`.
    running = true;
    resume();
    // A copy, as children may come and go on the way; those that come enter by themselves.
    for (const auto copy = children; const Ref<Node>& child : copy)
        if (child->parent == this && !child->running)
            child->onEnter();
}

void Node::onEntered()
{
    entered = true;
    // A hook of one child may have removed a later one, or removed and added it again so that it
    // has entered already; the tests skip both.
    for (const auto copy = children; const Ref<Node>& child : copy)
        if (child->parent == this && child->running && !child->entered)
            child->onEntered();
}

void Node::onLeave()
{
    // `running` stays true until `onLeft`, so between the two calls the node still counts as
    // running.
    entered = false;
    for (const auto copy = children; const Ref<Node>& child : copy)
        if (child->parent == this && child->running)
            child->onLeave();
}

void Node::onLeft()
{
    running = false;
    for (const auto copy = children; const Ref<Node>& child : copy)
        if (child->parent == this && child->running)
            child->onLeft();
}

void Node::cleanUp()
{
    // Event listeners are not touched here; they stay until the last holder lets go.
    stopAllActions();
    unscheduleAll();
    unscheduleUpdate();
    for (const auto copy = children; const Ref<Node>& child : copy)
        child->cleanUp();
}

Action* Node::runAction(Action* action)
{
    if (action)
        actions().add(action, this);
    return action;
}

void Node::stopAction(Action* action) { actions().remove(action); }
void Node::stopActionsByTag(int tag) { actions().removeByTag(this, tag); }
void Node::stopAllActions() { actions().removeAll(this); }
Action* Node::getActionByTag(int tag) const { return actions().find(this, tag); }
int Node::getRunningActionCount() const { return actionCount; }

void Node::schedule(const std::string& key, std::function<void(float)> tick, float interval,
                    int repeats, float delay)
{
    timers().add(this, this, key, std::move(tick), interval, repeats, delay);
}

void Node::scheduleOnce(const std::string& key, float seconds, std::function<void()> call)
{
    // The wait is passed as the interval, with 0 repeats and no delay.
    schedule(
        key, [call = std::move(call)](float) { call(); }, seconds, 0);
}

bool Node::isScheduled(const std::string& key) const { return timers().isPending(this, key); }
void Node::unschedule(const std::string& key) { timers().cancel(this, key); }
void Node::unscheduleAll() { timers().cancelAll(this); }
void Node::scheduleUpdate() { timers().setUpdating(this, true); }
void Node::unscheduleUpdate() { timers().setUpdating(this, false); }
void Node::update(float) {}

void Node::pause()
{
    // Nothing here goes on to the children, which have to be paused one by one.
    actions().setPaused(this, true);
    timersPaused = true;
}

void Node::resume()
{
    actions().setPaused(this, false);
    timersPaused = false;
}

void Node::draw(Canvas&) {}

void Node::visit(Canvas& canvas)
{
    // Returning before the children hides the whole subtree, and before `enter` keeps it paired
    // with `leave`.
    if (!visible)
        return;
    canvas.enter(*this);
    std::size_t next = 0;
    // Children with a negative z come before the node's own picture and so lie behind it. As the
    // list is sorted, the second loop goes on where this one stops.
    for (; next < children.size() && children[next]->localZ < 0; ++next)
        children[next]->visit(canvas);
    draw(canvas);
    for (; next < children.size(); ++next)
        children[next]->visit(canvas);
    canvas.leave();
}

}
