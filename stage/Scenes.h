#pragma once

#include "stage/Counted.h"
#include "stage/Node.h"

#include <vector>

namespace stage {

class Transition;

// A screen: the root of what is shown. Its size is that of the design area.
class Scene: public Node {
public:
    bool init() override;
};

// The running scene, those waiting below it, and the change from one to the next.
//
// Every operation only names the next scene. The change itself comes later in the same frame,
// after all callbacks, and until then the running scene is the old one; several changes in one
// frame are one change to the last target. Scenes that are replaced or popped are cleaned up when
// they have left, covered ones are not.
class Scenes {
public:
    Scenes();
    ~Scenes();

    void run(Scene* first) { push(first); }
    void replace(Scene* scene);
    void push(Scene* scene);
    // Popping the last one ends the app.
    void pop();
    void popToFirst();

    // Null before the first.
    Scene* getRunning() const { return running.get(); }
    // What the stack holds now, the change to come included.
    Scene* getTop() const { return stack.empty() ? nullptr : stack.back().get(); }
    const std::vector<Ref<Scene>>& getStack() const { return stack; }
    // What the next change leads to; null when none is asked for.
    Scene* getNext() const { return changeAsked ? getTop() : nullptr; }

    // One node above every scene, kept across changes; it counts as running from now on.
    void setNotificationNode(Node* node);
    Node* getNotificationNode() const { return notificationNode.get(); }

    // The stage calls it after all callbacks of a frame.
    void changeIfAsked();
    void draw(Canvas& canvas);
    // Everything leaves and is cleaned up.
    void clear();

private:
    friend class Transition;
    bool holds(const Scene* scene) const;
    void take();
    void settleTransition();
    void endTransition(Transition* transition);

    std::vector<Ref<Scene>> stack;
    std::vector<Ref<Scene>> leaving; // off the stack, cleaned up once they have left
    Ref<Scene> running;
    Ref<Node> notificationNode;
    bool changeAsked = false;
};

Scenes& scenes();

}
