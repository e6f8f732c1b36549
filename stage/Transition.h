#pragma once

#include "stage/Scenes.h"

namespace stage {

// The way from one scene to the next, itself the running scene while it lasts. It shows the
// outgoing and the incoming scene as their visible flags say, its own children above them.
//
// Set as the next scene by `replace` or `push`. When it enters, input goes off and the incoming
// scene enters; at the end the outgoing one leaves, the incoming one becomes the running scene
// and input is on again, whatever it was before. A pushed transition leaves the outgoing scene on
// the stack, visible again when it is revealed.
class Transition: public Scene {
public:
    virtual bool initWithDuration(float seconds, Scene* incoming);

    Scene* getIncoming() const { return incoming.get(); }
    Scene* getOutgoing() const { return outgoing.get(); }
    float getDuration() const { return duration; }

    void onEnter() override;
    void onLeft() override;
    void cleanUp() override;
    void visit(Canvas& canvas) override;

protected:
    // The two steps that a subclass plays when it likes.
    void hideOutgoingShowIncoming();
    void finish();

private:
    friend class Scenes;
    Ref<Scene> incoming;
    Ref<Scene> outgoing;
    float duration = 0;
};

// Through a colour: the outgoing scene in the first half, the incoming one in the second.
class FadeTransition: public Transition {
public:
    using Transition::init;
    bool init(float seconds, Scene* incoming, Color through = Color::black);
    void onEnter() override;

private:
    Color through;
};

}
