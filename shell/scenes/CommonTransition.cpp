/*
 * Gives transitions a content layer shifted by the side margin, and fades between lobby and
 * machines through black in 0.75 seconds. initWithDuration makes the layer, so it has to succeed
 * before anything is added.
 */
#include "shell/scenes/CommonTransition.h"

#include "shell/scenes/CustomDirector.h"
#include "stage/Events.h"
#include "ui/Layout.h"

namespace {

constexpr float fadeSeconds = 0.75f;

}

bool CommonTransition::initWithDuration(float seconds, stage::Scene* incoming)
{
    if (!Transition::initWithDuration(seconds, incoming))
        return false;
    contentLayer = stage::create<stage::Node>();
    contentLayer->setCascadeOpacity(true);
    contentLayer->setPosition(sideMargin(), 0);
    Transition::addChild(contentLayer, 0);
    return true;
}

void CommonTransition::addChild(stage::Node* child, int z)
{
    if (sideMargin() > 0)
        contentLayer->addChild(child, z);
    else
        Transition::addChild(child, z);
}

bool GameTransition::init(stage::Scene* incoming)
{
    if (!FadeTransition::init(fadeSeconds, incoming, stage::Color::black))
        return false;
    // Comes after the base's init, so that a transition that can't be made leaves input as it was.
    stage::events().setEnabled(false);
    return true;
}

void GameTransition::popSceneWithTransition()
{
    // The factory gets the scene that the pop has uncovered, which is the one to fade to.
    CustomDirector::popSceneWithTransition([](stage::Scene* revealed) {
        return stage::create<stage::FadeTransition>(fadeSeconds, revealed);
    });
}
