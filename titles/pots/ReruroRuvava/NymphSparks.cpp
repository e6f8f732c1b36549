/*
 * Gives an action that sends sparks from a set of cells to a meter. When it runs, each cell gets
 * two particle systems in its nymph's colour: one stays on the symbol, the other flies along a
 * path that depends on the reel. The flight also times the end, as its last step stops both
 * systems, which then remove themselves.
 */
#include "titles/pots/ReruroRuvava/NymphSparks.h"

#include "slot/machine/ZDReelsNode.h"
#include "titles/common/art/TitleParticles.h"
#include "ui/Layout.h"

using namespace stage;

namespace {

// Shared out among the cells, so that many nymphs cost no more than one: three get 3000 each.
constexpr int travellingSparks = 9000; // of all nymphs together
// Indexed by symbol number less `Nymph1`, so the cells passed in must show one of these three
// nymphs.
const ColorF nymphColors[]
    = {{0.2f, 0.5f, 0.9f, 0.4f}, {0.7f, 0.7f, 0.3f, 0.4f}, {0.9f, 0.1f, 0.1f, 0.4f}};

Particles* sparks(int total, ColorF color, ParticleSettings own)
{
    // As many a second as the total, so with lives of about a second the system stays roughly
    // full. The settings made here replace those in `own`.
    own.emissionRate = static_cast<float>(total);
    own.angle = {0, 360};
    own.startSize = {12, 4};
    own.startColor = color;
    own.startColorVariance = {0, 0, 0, 0.4f};
    own.endColor = {0, 0, 0, 0};
    Particles* const system = titleParticles(total, "zk_s_ball.png", Blend::Additive, own);
    system->removesAtEnd = true;
    return system;
}

Particles* staticParticles(ColorF color, Size symbol)
{
    Particles* const system
        = sparks(750, color, {.life = {1, 0.3f}, .speed = {10, 3}, .radialAcceleration = {10, 3}});
    // Spreads the sparks over the symbol, whose size differs between titles.
    system->settings.positionVariance = {0.5f * symbol.width, 0.4f * symbol.height};
    return system;
}

Particles* travellingParticles(ColorF color, int total)
{
    return sparks(total, color, {.life = {1}, .positionVariance = {6, 6}, .speed = {40, 40},
                                 .radialAcceleration = {120, 40}});
}

// Each reel has loops of its own; null for any beyond the third.
FiniteTimeAction* flight(int reel, Vec2 start, Vec2 end)
{
    // Offsets are written for the tablet and halved on the phone.
    const auto by = [](float x, float y) { return Vec2(x, y) * pick(1.0f, 0.5f); };
    const Vec2 third = start + (end - start) * 0.33f;
    const Vec2 twoThirds = start + (end - start) * 0.66f;
    const Vec2 right = start + by(160, -160);
    const Vec2 left = start + by(-160, -100);
    // Each curve is two control points and an end, and starts where the one before ended. Reel 0,
    // for example, flies to the meter, back to a third of the way, and to the meter again.
    const Curve paths[][3] = {{{start + by(200, 200), end + by(160, 160), end},
                               {end - by(66, 66), third - by(100, 100), third},
                               {third + by(88, 88), end + by(30, 100), end}},
                              {{start + by(160, 160), right + by(160, 160), right},
                               {right - by(100, 100), left - by(60, 100), left},
                               {left + by(60, 100), end + by(60, 60), end}},
                              {{start + by(-100, 300), twoThirds + by(-160, 160), twoThirds},
                               {twoThirds + by(100, -100), third + by(80, -80), third},
                               {third + by(-80, 80), end + by(0, 160), end}}};
    // Checked before `paths` is indexed.
    if (reel >= std::ssize(paths))
        return nullptr;
    const auto& [first, second, last] = paths[reel];
    // One second in all, with shorter and shorter curves, so the sparks seem to speed up.
    return sequence({curveTo(0.5f, first), curveTo(0.35f, second), curveTo(0.15f, last)});
}

void sendSparks(ZDReelsNode& title, Cell cell, Vec2 meter, int total)
{
    const Vec2 start = title.symbolSpriteAt(cell.first, cell.second)->getPosition();
    const ColorF color = nymphColors[title.visualSymbolAt(cell) - Nymph1];
    Particles* const staying = staticParticles(color, title.symbolSize);
    Particles* const travelling = travellingParticles(color, total);
    for (Particles* system : {staying, travelling}) {
        system->setPosition(start);
        title.addChild(system, 2);
    }
    // `staying` is held by a reference because it might be gone by then; `travelling` runs this
    // action itself and is there as long as it does.
    const auto stop = [staying = Ref<Particles>(staying), travelling] {
        travelling->stop();
        staying->stop();
    };
    travelling->runAction(sequence({flight(cell.first, start, meter), wait(0.1f), call(stop)}));
}

}

FiniteTimeAction* nymphSparksAction(ZDReelsNode& title, const std::vector<Cell>& cells, Vec2 meter)
{
    // The cells and the meter are copied since the action runs later; `title` isn't, and has to
    // live until then.
    return call([&title, cells, meter] {
        // The division stands inside the loop, so with no cells it is never reached.
        for (const Cell& cell : cells)
            sendSparks(title, cell, meter, travellingSparks / static_cast<int>(cells.size()));
    });
}
