/*
 * Adds three pictures that start out transparent and runs two actions on each side by side, a
 * delayed fade and an endless turn.
 */
#include "slot/scenes/bars/TurningGlows.h"

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"

using namespace stage;

void addTurningGlows(design::Builder builder, Vec2 share, float scale, float delay)
{
    for (const int number : {1, 2, 3}) {
        Sprite* const glow
            = builder.add(design::Picture{.frame = fillText("zd_s_dlevelglow%d.png", {number}),
                                          .share = share,
                                          .scale = design::both(scale)});
        glow->setOpacity(0);
        glow->runAction(sequence({wait(delay), fadeIn(0.3f)}));
        // Full turns take 4, 5 and 6 seconds, so the three drift apart.
        glow->runAction(repeatForever(rotateBy(static_cast<float>(number + 3), 360)));
    }
}
