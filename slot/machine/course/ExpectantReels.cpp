// What a stopping reel promises: the feature's symbols are announced one after the other, and a
// reel that may complete something big runs longer, in flames.

#include "shell/SoundManager.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/nodes/ClipNode.h"
#include "ui/Layout.h"
#include "ui/particles/RectParticleSystem.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int expectantLaps = 8;
constexpr int laterLaps = 10; // of the reel after it, and 2 more for each further one
constexpr int outlineSteps = 400;
constexpr int tongueSteps = 16; // closer together they would be a cloud
constexpr int announcements = 5;

// Flames are drawn for tablets.
void halve(stage::Varied& length) { length = {length.base / 2, length.variance / 2}; }

const int expectantSnd = SoundManager::newSoundId("Menu", "zd_reel_expectante.caf");
// Four more follow, each higher than the one before.
const int firstSymbolSnd = SoundManager::newSoundId("Menu", "zd_bonus_symb_hit_01.caf");

}

bool ZDReelsNode::shouldPreannouncePrize(int reel)
{
    if (minFeatureCount <= 0
        || !hasSymbolOnReel([this](std::uint8_t symbol) { return isFeatureSymbol(symbol); }, reel))
        return false;
    int possible = featureSymbolsSeen;
    for (int each = 0; each < visualWindowWidth(); ++each)
        if (isSpinningReel(each))
            possible += columns[each].mostBonusSymbols;
    return possible >= minFeatureCount;
}

int ZDReelsNode::preannounceSnd(int count)
{
    return firstSymbolSnd + std::min(count, announcements - 1);
}

void ZDReelsNode::showExpectantReel(int reel)
{
    SoundManager::getInstance().play(expectantSnd);
    startExpectantReelParticles(reel);
    resetLaps(expectantLaps, reel, true);
    for (int later = reel + 1; later < visualWindowWidth(); ++later)
        resetLaps(laterLaps + 2 * (later - reel - 1), later, false);
}

void ZDReelsNode::resetLaps(int laps, int reel, bool faster)
{
    getSpinAction(reel)->resetLaps(laps, faster);
}

void ZDReelsNode::addExpectantParticlesForReel(int reel)
{
    const stage::Rect window = clippingRectangle(reel)->getClippingRegion();
    // Two flames chase each other around the window.
    for (const int firstStep : {0, outlineSteps / 2}) {
        auto* const flame = stage::create<RectParticleSystem>(getExpectantParticlesPlist());
        if (!flame)
            return;
        flame->rect = {{window.minX(), window.maxY()}, window.size};
        flame->steps = outlineSteps;
        flame->step = firstStep;
        flame->stride = tongueSteps;
        if (!isTabletLayout()) {
            halve(flame->settings.startSize);
            halve(flame->settings.endSize);
            halve(flame->settings.speed);
        }
        addChild(flame);
        flame->stop();
        columns[reel].flames.push_back(flame);
    }
}

void ZDReelsNode::setFlamesColor(int reel, stage::ColorF start)
{
    const auto lighter = [](float part) { return (part + 1) / 2; };
    // The colours are those of a fire whose tongues lie on one another, and shine the brighter for
    // it; here each burns alone.
    const float brightest = std::max({start.r, start.g, start.b, 0.1f});
    start = {start.r / brightest, start.g / brightest, start.b / brightest,
             1 - std::pow(1 - start.a, 3.0f)};
    for (stage::Particles* flame : columns[reel].flames) {
        flame->settings.startColor = start;
        // Its tips are brighter, and told from paper and from the night.
        flame->settings.endColor
            = {lighter(start.r), lighter(start.g), lighter(start.b), lighter(start.a)};
    }
}

void ZDReelsNode::startExpectantReelParticles(int reel)
{
    for (stage::Particles* flame : columns[reel].flames)
        flame->restart();
}

void ZDReelsNode::stopExpectantReelParticles(int reel)
{
    for (stage::Particles* flame : columns[reel].flames)
        flame->stop();
}
