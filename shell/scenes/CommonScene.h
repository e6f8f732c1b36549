#pragma once

#include "shell/scenes/SceneProtocol.h"
#include "stage/Scenes.h"

#include <functional>
#include <string>
#include <vector>

class AutomaticTest;

namespace stage {
class Program;
class Texture;
}

// A test that a screen offers to the automatic tester.
struct TestData {
    std::function<AutomaticTest*()> make;
    std::string name;
    std::string description;
};

// The base of every full screen. Its content is laid out for the layout's size and stands in the
// middle of a tall phone; it can take the back key while it is the running scene, and tells the
// game when it is entered ("SCENE_ENTERED") and left ("SCENE_EXITED"), with itself as the event's
// `CommonScene*`.
class CommonScene: public stage::Scene, public SceneProtocol {
public:
    bool init() override;
    int sceneKindMask() const override { return 0; }
    virtual std::vector<TestData> getAvailableTests() { return {}; }

    // What is added goes into the content, wherever that stands.
    void addChild(stage::Node* child, int z) override;
    using Scene::addChild;
    stage::Node* contentNode() const;

    // What the back key does while this scene runs.
    void setBackBtnHandler(std::function<void()> handler) { backBtnCallback = std::move(handler); }

    // Calls the function once after some seconds. The number cancels it, and reads 0 afterwards.
    unsigned postCallback(std::function<void()> function, float delay);
    void cancelCallback(unsigned& number);

    void onEntered() override;
    void onLeft() override;

    // Goes on with a background at both sides of a tall phone, where the layout ends: blurred, and
    // darker towards the edges by the gradient picture. The position is that of the background on
    // the node. Other devices need nothing.
    static void addBackgroundGradients(stage::Node* node, stage::Texture* background,
                                       const std::string& gradient, int z, stage::Vec2 position);
    // How much the middle pixel and its neighbours at each side count in a blur.
    static std::vector<float> calculateGaussianWeights(int count);
    // Blurs in one direction; `pixelSize` is that of a step, as a part of the texture.
    static stage::Program* getBlurShader(stage::Vec2 pixelSize, stage::Vec2 direction, int radius,
                                         const std::vector<float>& weights);

private:
    bool backBtnHandler();

    stage::Node* contentLayer = nullptr; // a child
    std::function<void()> backBtnCallback;
    unsigned lastCallback = 1000;
};

// The base of the slot machines' screen.
class GameScene: public CommonScene {
public:
    int sceneKindMask() const override { return gameKind; }
    virtual void entering() {}
    virtual void leaving() {}
    // The game has gone back to the lobby for good.
    virtual void removedFromGame() { removed = true; }

protected:
    bool removed = false;
};
