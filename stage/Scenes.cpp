#include "stage/Scenes.h"

#include "stage/Canvas.h"
#include "stage/Stage.h"
#include "stage/Transition.h"
#include "stage/View.h"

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

bool Scenes::holds(const Scene* scene) const
{
    return std::find(stack.begin(), stack.end(), scene) != stack.end();
}

void Scenes::setNext(Scene* scene, bool cleansUpLeaving)
{
    next = scene;
    cleansUp = cleansUpLeaving;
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
    auto* transition = dynamic_cast<Transition*>(getTop());
    if (transition && transition == running.get())
        leaving.push_back(std::exchange(stack.back(), transition->incoming));
}

void Scenes::push(Scene* scene)
{
    if (!scene)
        return;
    settleTransition();
    stack.emplace_back(scene);
    setNext(scene, false);
}

void Scenes::replace(Scene* scene)
{
    if (!scene)
        return;
    const Ref<Scene> held(scene);
    if (!stack.empty())
        take();
    stack.emplace_back(scene);
    setNext(scene, true);
}

void Scenes::pop()
{
    if (stack.empty())
        return;
    take();
    if (stack.empty())
        Stage::current().end();
    else
        setNext(getTop(), true);
}

void Scenes::popToFirst()
{
    if (stack.size() < 2)
        return;
    while (stack.size() > 1)
        take();
    setNext(getTop(), true);
}

// Its incoming scene takes its place, and is shown unless something newer is. False when the
// transition has been overtaken.
bool Scenes::endTransition(Transition* transition)
{
    const auto place = std::find(stack.begin(), stack.end(), transition);
    if (place == stack.end())
        return false;
    const bool isTop = place + 1 == stack.end();
    leaving.push_back(std::exchange(*place, transition->incoming));
    if (isTop)
        setNext(getTop(), true);
    return true;
}

void Scenes::setNotificationNode(Node* node)
{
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
    if (!next)
        return;
    const Ref<Scene> from = running;
    const Ref<Scene> to = std::exchange(next, nullptr);
    const std::vector<Ref<Scene>> gone = std::exchange(leaving, {});
    auto* transition = dynamic_cast<Transition*>(to.get());
    if (transition)
        transition->outgoing = from; // it sees it off by itself
    else if (from && from != to) {
        from->onLeave();
        from->onLeft();
    }
    for (const Ref<Scene>& scene : gone) {
        const bool isShown
            = scene == to || (transition && (scene == from || scene == transition->incoming));
        if (!isShown && !holds(scene.get()))
            scene->cleanUp();
    }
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
    next = nullptr;
    if (const Ref<Scene> last = std::exchange(running, nullptr)) {
        last->onLeave();
        last->onLeft();
    }
    while (!stack.empty())
        take();
    for (const Ref<Scene>& scene : std::exchange(leaving, {}))
        scene->cleanUp();
}

}
