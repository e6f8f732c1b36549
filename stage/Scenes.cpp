/*
 * Keeps a stack of scenes and moves the stage from one to the next. Pushing, replacing and popping
 * only rearrange the stack and note that a change is asked for; the hooks of the scenes run later,
 * in `changeIfAsked`. Scenes taken off wait in `leaving`, which keeps them alive until they have
 * stopped running and can be cleaned up. A transition stands on the stack like a scene until its
 * incoming scene replaces it.
 */
#include "stage/Scenes.h"

#include "stage/Stage.h"
#include "stage/Transition.h"
#include "stage/device/View.h"
#include "stage/drawing/Canvas.h"

#include <algorithm>
#include <utility>

namespace stage {

bool Scene::init()
{
    setContentSize(view().getDesignSize());
    return Node::init();
}

Scenes& scenes() { return *Stage::current().scenesPart; }

Scenes::Scenes() = default;
Scenes::~Scenes() = default;

// On the stack, or what a transition there leads to.
bool Scenes::holds(const Scene* scene) const
{
    return std::any_of(stack.begin(), stack.end(), [scene](const Ref<Scene>& stacked) {
        const auto* transition = dynamic_cast<const Transition*>(stacked.get());
        return stacked == scene || (transition && transition->incoming == scene);
    });
}

// Takes the top scene off the stack.
void Scenes::take()
{
    leaving.push_back(std::move(stack.back()));
    stack.pop_back();
}

// A transition that is overtaken is over: what it was leading to stands in its place.
void Scenes::settleTransition()
{
    // With A below a transition to B, the stack becomes A, B and the transition waits in
    // `leaving`.
    if (auto* transition = dynamic_cast<Transition*>(getTop()))
        leaving.push_back(std::exchange(stack.back(), transition->incoming));
}

void Scenes::push(Scene* scene)
{
    if (!scene)
        return;
    settleTransition();
    stack.emplace_back(scene);
    changeAsked = true;
}

void Scenes::replace(Scene* scene)
{
    if (!scene)
        return;
    const Ref<Scene> held(scene);
    settleTransition();
    if (!stack.empty())
        take();
    stack.emplace_back(scene);
    changeAsked = true;
}

void Scenes::pop()
{
    if (stack.empty())
        return;
    // Settled first, so that a pop during a transition to B takes B off as well and doesn't bring
    // it up.
    settleTransition();
    take();
    changeAsked = true;
    if (stack.empty())
        Stage::current().end();
}

void Scenes::popToFirst()
{
    // A single entry stays as it is, even if it is a transition under way.
    if (stack.size() < 2)
        return;
    settleTransition();
    while (stack.size() > 1)
        take();
    changeAsked = true;
}

// Its incoming scene takes its place.
void Scenes::endTransition(Transition* transition)
{
    if (getTop() != transition)
        return; // it has been overtaken
    settleTransition();
    changeAsked = true;
}

void Scenes::setNotificationNode(Node* node)
{
    // The old node is held until its hooks have run, and setting the same node again calls none.
    const Ref<Node> before = std::exchange(notificationNode, Ref<Node>(node));
    if (before == node)
        return;
    if (before) {
        before->onLeave();
        before->onLeft();
        before->cleanUp();
    }
    if (node) {
        node->onEnter();
        node->onEntered();
    }
}

void Scenes::changeIfAsked()
{
    const Ref<Scene> to = getNext();
    // Cleared before any hook runs, so a change that a hook asks for isn't lost.
    changeAsked = false;
    if (!to)
        return;
    const Ref<Scene> from = running;
    if (auto* transition = dynamic_cast<Transition*>(to.get())) {
        transition->outgoing = from; // it sees it off by itself
    } else if (from && from != to) {
        from->onLeave();
        from->onLeft();
    }
    // The loop walks the old list while scenes that still run go into the new one for another try.
    // A scene that was taken off but is on the stack again must keep its actions and timers, so it
    // is passed over.
    for (const Ref<Scene>& scene : std::exchange(leaving, {})) {
        if (holds(scene.get()))
            continue;
        if (scene->isRunning())
            leaving.push_back(scene); // until the transition has seen it off
        else
            scene->cleanUp();
    }
    // Tested only after the loop, because a push followed by a pop leaves the running scene the
    // same but still has a scene to clean up.
    if (from == to)
        return;
    running = to;
    // Out of a transition the scene has entered already.
    if (!to->isRunning())
        to->onEnter();
    to->onEntered();
}

void Scenes::draw(Canvas& canvas)
{
    if (running)
        running->visit(canvas);
    canvas.beginLayer();
    if (notificationNode)
        notificationNode->visit(canvas);
}

void Scenes::clear()
{
    setNotificationNode(nullptr);
    while (!stack.empty())
        take();
    // The running scene has to leave before the clean-up below, and `running` is already null when
    // its hooks are called.
    if (const Ref<Scene> last = std::exchange(running, nullptr)) {
        last->onLeave();
        last->onLeft();
    }
    for (const Ref<Scene>& scene : std::exchange(leaving, {}))
        scene->cleanUp();
}

}
