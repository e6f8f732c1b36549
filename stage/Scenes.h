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
// frame are one change to the last target.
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
    Scene* getNext() const { return next.get(); }
    // Whether the scene that leaves with the next change is cleaned up: replaced and popped ones
    // are, covered ones are not.
    bool cleansUpLeaving() const { return cleansUp; }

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
    bool endTransition(Transition* transition);
    void setNext(Scene* scene, bool cleansUpLeaving);

    std::vector<Ref<Scene>> stack;
    std::vector<Ref<Scene>> leaving; // taken off the stack in this frame, cleaned up at the change
    Ref<Scene> running;
    Ref<Scene> next;
    Ref<Node> notificationNode;
    bool cleansUp = false;
};

Scenes& scenes();

}
