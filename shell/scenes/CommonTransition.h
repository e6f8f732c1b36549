#pragma once

#include "shell/scenes/SceneProtocol.h"
#include "stage/Transition.h"

// The base of the transitions that draw something of their own between two scenes.
class CommonTransition: public stage::Transition, public SceneProtocol {
public:
    bool initWithDuration(float seconds, stage::Scene* incoming) override;
    int sceneKindMask() const override { return transitionKind; }

    // What is added stands in the middle of a tall phone, like a scene's content.
    void addChild(stage::Node* child, int z) override;
    using Transition::addChild;

private:
    stage::Node* contentLayer = nullptr; // a child
};

// The way between the lobby and the machines: through black. Input is off from the moment it is
// made until the new scene stands.
class GameTransition: public stage::FadeTransition, public SceneProtocol {
public:
    bool init(stage::Scene* incoming);
    int sceneKindMask() const override { return transitionKind; }

    // Leaves the running scene for the one below it, through black.
    static void popSceneWithTransition();
};
