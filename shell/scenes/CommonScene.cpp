/*
 * Sends a scene's children into a layer shifted by the side margin, or straight into the scene
 * where there is no margin, and ties the scene to events and the back key while it is entered.
 * init makes the layer, so it has to run before the first addChild. What onEntered registers for
 * the back key, onLeft takes away again.
 */
#include "shell/scenes/CommonScene.h"

#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "shell/ApplicationShell.h"
#include "stage/Timers.h"
#include "ui/Layout.h"

namespace {

constexpr int backKeyPriority = 1;

}

bool CommonScene::init()
{
    if (!Scene::init())
        return false;
    contentLayer = stage::create<stage::Node>();
    contentLayer->setCascadeOpacity(true);
    contentLayer->setPosition(sideMargin(), 0);
    // The base's addChild, since our own would add the layer to itself on a screen with margins.
    Scene::addChild(contentLayer, 0);
    setAnchorPoint({0, 0});
    return true;
}

void CommonScene::addChild(stage::Node* child, int z)
{
    if (contentNode() == this)
        Scene::addChild(child, z);
    else
        contentLayer->addChild(child, z);
}

stage::Node* CommonScene::contentNode() const
{
    return sideMargin() > 0 ? contentLayer : const_cast<CommonScene*>(this);
}

unsigned CommonScene::postCallback(std::function<void()> function, float delay)
{
    // The number is also the timer's key. It is counted up first, so the first one is 1001 and 0
    // stays free to mean that nothing is waiting.
    scheduleOnce(std::to_string(++lastCallback), delay, std::move(function));
    return lastCallback;
}

void CommonScene::cancelCallback(unsigned& number)
{
    if (number)
        unschedule(std::to_string(number));
    number = 0;
}

void CommonScene::onEntered()
{
    Scene::onEntered();
    googleAnalytics_screenView(sceneName());
    scheduleOnce("CommonScene::dispatchEvent", stage::Timers::nextFrame,
                 [this] { CurrentDevice::forceDispatchEvent("SCENE_ENTERED", this); });
    ApplicationShell::getInstance().addBackBtnHandler(
        this, [this] { return backBtnHandler(); }, backKeyPriority);
}

void CommonScene::onLeft()
{
    Scene::onLeft();
    CurrentDevice::forceDispatchEvent("SCENE_EXITED", this);
    ApplicationShell::getInstance().removeBackBtnHandler(this);
}

bool CommonScene::backBtnHandler()
{
    if (!backBtnCallback || stage::scenes().getRunning() != this)
        return false;
    // Calls a copy, because the handler may set another one or leave the scene while it runs.
    const auto handler = backBtnCallback;
    handler();
    return true;
}
