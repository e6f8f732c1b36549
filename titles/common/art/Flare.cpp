#include "titles/common/art/Flare.h"

#include "slot/machine/ZDReelsNode.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/text/FillText.h"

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
