/*
 * Lays a ring of dark bulbs and a second ring of lit ones exactly over it, then animates only the
 * opacity of the lit ones. A timer calls updateLights, which asks brightness for each bulb.
 * Brightness depends on nothing but the bulb's index, their number and the time, so no state is
 * carried from one step to the next.
 */
#include "slot/scenes/lobby/MarqueeLights.h"

#include "base/Dates.h"
#include "stage/nodes/Sprite.h"
#include "ui/Nodes.h"
#include "ui/pictures/Images.h"

#include <cmath>

namespace {

constexpr double waveStep = 0.025;
constexpr double blinkStep = 0.15;
constexpr int secondsOfEach = 10;
constexpr int waves = 4;

std::vector<stage::Vec2> placesOn(const MarqueeLights::Ring& ring)
{
    std::vector<stage::Vec2> places;
    const auto add = [&](int column, int row) {
        const stage::Size size = ring.around.size;
        places.push_back(
            ring.around.origin
            + stage::Vec2(size.width * static_cast<float>(column) / static_cast<float>(ring.across),
                          size.height * static_cast<float>(row) / static_cast<float>(ring.down)));
    };
    // Each edge leaves its last corner to the next edge, so no corner gets two bulbs: 4 across and
    // 2 down give 12. The wave follows the order of this list.
    for (int column = 0; column < ring.across; ++column)
        add(column, ring.down);
    for (int row = ring.down; row > 0; --row)
        add(ring.across, row);
    for (int column = ring.across; column > 0; --column)
        add(column, 0);
    for (int row = 0; row < ring.down; ++row)
        add(0, row);
    return places;
}

}

bool MarqueeLights::init(TextureManager* sheet, const Ring& ring)
{
    if (!Node::init())
        return false;
    // All dark bulbs lie below all lit ones, so that each kind is drawn in one go.
    const auto addBulbs = [&](const char* frame, stage::Blend blend) {
        std::vector<stage::Node*> bulbs;
        stage::SpriteFrame* const picture
            = bindFrame(sheet->getManagerFor(frame), sheet->getReaderFor(frame), frame);
        for (const stage::Vec2 place : placesOn(ring))
            if (auto* const bulb = stage::create<stage::Sprite>(picture)) {
                bulb->setPosition(place);
                bulb->setBlend(blend);
                addChild(bulb);
                bulbs.push_back(bulb);
            }
        return bulbs;
    };
    addBulbs("zd_b_thumblight_u.png", stage::Blend::Normal);
    // Only the lit bulbs are kept; the dark ones never change and show through as the lit ones
    // fade.
    lights = addBulbs("zd_b_thumblight_o.png", ring.glow);
    updateLights();
    schedule(
        "MarqueeLights::UpdateLights", [this](float) { updateLights(); }, waveStep);
    return true;
}

int MarqueeLights::brightness(int bulb, int bulbs, double seconds)
{
    const auto steps = [seconds](double step) { return static_cast<std::int64_t>(seconds / step); };
    // Even spans of ten seconds run the wave, odd ones blink: at 10.1 seconds the blink step is
    // 67, so the odd bulbs are lit.
    if (steps(secondsOfEach) % 2 == 1)
        return bulb % 2 == steps(blinkStep) % 2 ? 255 : 0;
    // There must be at least four bulbs, or length is 0 and the remainder below divides by zero.
    const int length = bulbs / waves;
    // With 40 bulbs length is 10. At wave step 52 bulb 12 is 0 behind and has 255, bulb 11 is 1
    // behind and has 229, and bulb 13 is 9 behind and has 25.
    const auto behind = static_cast<int>(std::abs((steps(waveStep) - bulb) % length));
    return 255 * (length - behind) / length;
}

void MarqueeLights::updateLights()
{
    // One start time for all rings is what keeps them in step.
    static const double start = currentDate();
    // A hidden ring can skip its updates, as the next visible one computes everything from the
    // time.
    if (!hierarchicallyVisible(this))
        return;
    const double seconds = std::abs(currentDate() - start);
    const auto count = static_cast<int>(lights.size());
    for (int bulb = 0; stage::Node* light : lights)
        light->setOpacity(brightness(bulb++, count, seconds));
}
