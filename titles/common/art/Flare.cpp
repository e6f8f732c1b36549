/*
 * Plays short animated lights over the reels that clean up after themselves.
 */
#include "titles/common/art/Flare.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/text/FillText.h"

void playOnce(stage::Node* picture, stage::FiniteTimeAction* frames, float delay)
{
    using namespace stage;
    // The picture is already in the scene during the delay, so it must start hidden.
    picture->setVisible(false);
    picture->runAction(sequence({wait(delay), show(), frames, removeSelf()}));
}

void Flare::show(ZDReelsNode& title, stage::Vec2 place, float delay) const
{
    // Starts from the run's first frame, so the light has its picture before the animation begins.
    stage::Sprite* const light = titlePicture(title, fillText(frames, {run.first}), place);
    light->setScale(2);
    light->setFlippedX(mirrored);
    if (additive)
        light->setBlend(stage::Blend::Additive);
    title.addChild(light, z);
    playOnce(light, titleAnimation(title, frames, run), delay);
}
