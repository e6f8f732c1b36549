/*
 * Plays a light once over the title: its sprite starts hidden on the run's first frame, shows
 * after the delay, plays its frames and removes itself, so the caller has nothing to clean up.
 */
#include "titles/common/pots/Flare.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/Actions.h"
#include "stage/Sprite.h"
#include "ui/FillText.h"

void Flare::show(ZDReelsNode& title, stage::Vec2 place, float delay) const
{
    stage::Sprite* const light = titlePicture(title, fillText(frames, {run.first}), place);
    light->setScale(2);
    light->setFlippedX(mirrored);
    light->setVisible(false);
    if (additive)
        light->setBlend(stage::Blend::Additive);
    title.addChild(light, z);
    light->runAction(stage::sequence({stage::wait(delay), stage::show(),
                                      titleAnimation(title, frames, run), stage::removeSelf()}));
}
