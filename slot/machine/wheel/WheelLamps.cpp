/*
 * Places lamps on a ring and runs an endless fade on each, in delayed waves. A lamp's index is the
 * order in which it was added, and both the waves and the choice in blink go by it.
 */
#include "slot/machine/wheel/WheelLamps.h"

#include "slot/machine/wheel/WheelParts.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/Nodes.h"

using namespace stage;

void WheelLamps::addRing(Node* parent, TextureManager* sheet, const std::string& frame,
                         const Ring& ring)
{
    const float between
        = ring.angleBetween != 0 ? ring.angleBetween : 360 / static_cast<float>(ring.count);
    for (int i = 0; i < ring.count; ++i) {
        const float angle = ring.firstAngle + between * static_cast<float>(i);
        add(addPicture(parent, sheet, frame, ring.centre + posForAngle(angle, ring.radius)));
    }
}

void WheelLamps::add(Node* lamp)
{
    lamp->setOpacity(0);
    lamps.push_back(lamp);
}

void WheelLamps::blink(const Pattern& pattern, const std::function<bool(int)>& takesPart) const
{
    // The fades repeat forever, so the old ones have to stop before new ones start on the same
    // lamps.
    switchOff();
    for (int i = 0; i < std::ssize(lamps); ++i) {
        if (takesPart && !takesPart(i))
            continue;
        // With 2 waves of 4 neighbours, lamps 0 to 3 start at once, 4 to 7 one delay later, and 8
        // to 11 at once again.
        const int wave = i / pattern.neighbours % pattern.waves;
        lamps[i]->runAction(
            sequence({wait(static_cast<float>(wave) * pattern.waveDelay),
                      repeatForever(sequence({fadeIn(pattern.fadeIn), wait(pattern.lit),
                                              fadeOut(pattern.fadeOut), wait(pattern.dark)}))}));
    }
}

void WheelLamps::switchOff() const
{
    for (Node* lamp : lamps) {
        lamp->stopAllActions();
        lamp->setOpacity(0);
    }
}
