/*
 * Lays a node over a scene that catches taps and lets one movable area respond. init builds the
 * buttons and the overlay picture, show hangs the node into the scene given to init, and onEnter
 * fades the picture in.
 */
#include "shell/Onboarding.h"

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/Layout.h"
#include "ui/buttons/Buttons.h"
#include "ui/buttons/InvisibleButton.h"

namespace {

constexpr int sceneZ = 9; // below dialogs

}

bool Onboarding::init(stage::Node* scene)
{
    if (!Node::init())
        return false;
    this->scene = scene;
    const stage::Rect covered = screenArea();
    // This button does nothing on purpose: it covers the screen and takes the taps meant for the
    // scene below.
    AddInvisibleBtn(
        this, [](ButtonSprite*) {}, covered, noSound);
    // Starts with an empty rectangle, so setClickableArea must be called before it can be hit.
    clickableArea = AddInvisibleBtn(
        this, [this](ButtonSprite*) { clickableAreaTapped(); }, {}, noSound);
    overlay = stage::create<stage::RenderTexture>(covered.size.width, covered.size.height);
    // The sprite shows the render texture itself, so what a subclass paints into the overlay
    // appears without another step.
    overlaySprite = stage::create<stage::Sprite>(overlay->getTexture());
    overlaySprite->setPosition(covered.center());
    addChild(overlaySprite, -1);
    return true;
}

void Onboarding::onEnter()
{
    Node::onEnter();
    overlaySprite->setOpacity(0);
    overlaySprite->runAction(stage::fadeIn(0.3f));
}

void Onboarding::show() { scene->addChild(this, sceneZ); }

void Onboarding::setClickableArea(const stage::Rect& area)
{
    clickableArea->setPosition(area.origin);
    clickableArea->setContentSize(area.size);
}
