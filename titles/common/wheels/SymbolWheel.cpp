/*
 * Runs a light over the four segments of a small wheel, and keeps such wheels in step with the
 * symbol that carries them. setSymbol stores the symbol's segment in `target`, and chase reads it
 * when the action is built, so a later change doesn't redirect a running light. dimInTurn and
 * chase only build actions; nothing changes until the caller runs them.
 */
#include "titles/common/wheels/SymbolWheel.h"

#include "stage/actions/Actions.h"
#include "titles/common/art/TitlePictures.h"

#include <algorithm>

using namespace stage;

namespace {

constexpr int blinks = 3;

}

bool SymbolWheel::init(ZDReelsNode* reels)
{
    reelsNode = reels;
    return Node::init();
}

void SymbolWheel::resetGlows()
{
    for (int segment = 0; segment < segments; ++segment)
        light(segment, false);
}

std::optional<int> SymbolWheel::segmentFrom(std::uint8_t first, std::uint8_t id)
{
    // The subtraction is done in int, so an id below `first` turns negative instead of wrapping:
    // from 5, id 3 gives -2 and no segment, id 8 gives 3.
    const int segment = id - first;
    return segment >= 0 && segment < segments ? std::optional(segment) : std::nullopt;
}

FiniteTimeAction* SymbolWheel::dimInTurn()
{
    ActionList steps;
    for (int segment = 0; segment < segments; ++segment)
        steps.insert(steps.end(), {call([this, segment] { light(segment, false); }), wait(0.1f)});
    return on(this, sequence(steps));
}

FiniteTimeAction* SymbolWheel::chase(const LightChase& way, int laps)
{
    const auto switched = [this](int segment, bool lit) {
        return call([this, segment, lit] { light(segment, lit); });
    };
    const auto flash = [&](int segment, float seconds) {
        const std::string sound = way.sounds.empty() ? "" : way.sounds[segment];
        return sequence({switched(segment, true), titleSoundAction(*reelsNode, sound),
                         wait(seconds), switched(segment, false)});
    };
    ActionList steps;
    // Stops one segment short, since the first blink is the arrival: 3 laps to segment 2 make 14
    // steps, the last on 13 % 4 = 1.
    for (int passed = 0; passed < laps * segments + target; ++passed)
        steps.push_back(flash(passed % segments, way.step));
    if (way.arrived)
        steps.push_back(call(way.arrived));
    for (int blink = 0; blink < blinks; ++blink)
        steps.insert(steps.end(), {flash(target, way.blinkOn), wait(way.blinkOff)});
    // Each blink ends dark, so a light that is to stay must be switched on again.
    steps.push_back(switched(target, way.staysLit));
    return on(this, sequence(steps));
}

void WheelSymbol::addWheel(SymbolWheel* wheel)
{
    wheel->setVisible(false);
    addChild(wheel);
    wheels.push_back(wheel);
}

SymbolWheel* WheelSymbol::shownWheel() const
{
    const auto shown = std::ranges::find_if(wheels, &SymbolWheel::isVisible);
    return shown == wheels.end() ? nullptr : *shown;
}

void WheelSymbol::setSymbol(std::uint8_t id)
{
    ZDSymbolSprite::setSymbol(id);
    for (SymbolWheel* wheel : wheels) {
        const std::optional<int> segment = wheel->segmentOf(id);
        wheel->symbol = id;
        // A wheel that doesn't carry this symbol gets 0, which means nothing while it is hidden.
        wheel->target = segment.value_or(0);
        wheel->setVisible(segment && !blurred);
    }
}

void WheelSymbol::cleanSymbol()
{
    ZDSymbolSprite::cleanSymbol();
    for (SymbolWheel* wheel : wheels)
        wheel->setVisible(false);
}
