/*
 * Places four copies of one beam picture, two to each side, and sets each swinging about its foot
 * with its own direction, width and pace. `addLightBeams` supplies position and colour, and hands
 * over to `makeSearchlight`, which other screens can call for beams of their own.
 */
#include "slot/scenes/Searchlights.h"

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "ui/Design.h"

using namespace stage;
using namespace design;

void addLightBeams(Node* parent, TextureManager* sheet, Color color)
{
    // From the middle of the layout: in its sizes, and then further outwards in a tablet's points.
    constexpr struct {
        Vec2 share;
        float outwards;
    } feet[]
        = {{{-0.5f, 0.6f}, -20}, {{-0.5f, 0.55f}, -24}, {{0.5f, 0.55f}, 24}, {{0.5f, 0.6f}, 20}};
    Builder screen(parent, sheet, {{}, layoutSize()});
    // The order of `feet` must match that of `lights` below, since the running number picks the
    // entry there.
    for (int number = 0; const auto& [share, outwards] : feet) {
        Sprite* const beam = screen.add(Picture{.frame = "zd_s_lightbeam.png",
                                                .share = share,
                                                .at = halved(outwards, 0),
                                                .anchor = bottom,
                                                .stretch = {2, 1.5f}});
        beam->setColor(color);
        makeSearchlight(beam, number++, 180, 1.6f);
    }
}

void makeSearchlight(Sprite* beam, int number, float turnedBy, float reach)
{
    constexpr struct {
        float direction, sweep, seconds;
    } lights[] = {{-45, 22, 1.5f}, {-25, -25, 1.7f}, {45, -23, 1.6f}, {25, 26, 1.8f}};
    // `number` must be from 0 to 3; it isn't checked.
    const auto [direction, sweep, seconds] = lights[number];
    beam->setBlend(Blend::Additive);
    beam->setRotation(direction + turnedBy);
    // The two turns cancel out, so the beam doesn't drift however long it runs. Number 0 with 180
    // and 1.6 starts at 135 degrees and swings 22 * 1.6 = 35.2 degrees in 1.5 seconds, then back.
    beam->runAction(repeatForever(sequence({easeInOut(rotateBy(seconds, reach * sweep), 2),
                                            easeInOut(rotateBy(seconds, -reach * sweep), 2)})));
}
