#pragma once

#include <string>
#include <utility>

namespace stage {
class Node;
}

// What every screen and every transition between screens answers.
class SceneProtocol {
public:
    // The kinds that the game tells apart, as bits.
    static constexpr int lobbyKind = 1;
    static constexpr int gameKind = 4;
    static constexpr int transitionKind = 0x20;
    static constexpr int logInKind = 0x40;

    virtual ~SceneProtocol() = default;
    // For analytics and the automatic tests.
    const std::string& sceneName() const { return name; }
    void setSceneName(std::string name) { this->name = std::move(name); }
    virtual int sceneKindMask() const = 0;

    // The running scene; null when there is none or it isn't one of ours.
    static SceneProtocol* runningScene();
    // Where dialogs open: null unless a common scene is running, so also during a transition.
    static stage::Node* contentNode();

private:
    std::string name;
};
