#include "slot/machine/SpinAction.h"

#include "slot/engine/Slot.h"
#include "slot/machine/SpinActionProtocol.h"
#include "stage/Node.h"

namespace {

constexpr ReelPace plainPace{4, 0.015f, 0.25f};
constexpr ReelPace editionPace{3.4f, 0.01f, 0.01f};
constexpr float fasterLaps = 0.65f;

}

bool SpinAction::init(int reel, SpinActionProtocol* owner)
{
    setTag(reel);
    protocol = owner;
    laps.pace = plainPace;
    laps.cells = getWindowHeight();
    setSpinOrder(reel);
    return laps.cells <= ReelLaps::mostCells;
}

int SpinAction::getWindowHeight() { return protocol->getSlot()->window().height() + 1; }

int SpinAction::loopCountForOrder(int order) { return 2 * order + 2; }

void SpinAction::setSpinOrder(int order)
{
    laps.loops = loopCountForOrder(order);
    setDuration(laps.duration());
}

void SpinAction::stopReels()
{
    const float rest = getDuration() - getElapsed() - laps.pace.tailTime();
    int count = static_cast<int>(rest * laps.pace.lapsPerSecond);
    while (count > 0 && !protocol->allowsToSkipLoops(count, getReel()))
        --count;
    if (count <= 0)
        return;
    stopWanted = false;
    setElapsed(getDuration() - laps.pace.tailTime() - laps.skip(count));
}

void SpinAction::resetLaps(int count, bool faster)
{
    setElapsed(0);
    setDuration(static_cast<float>(count) / laps.pace.lapsPerSecond);
    laps.forgetWraps();
    laps.loops = faster ? static_cast<int>(static_cast<float>(count) / fasterLaps) : count;
}

float SpinAction::deltaForTime(float t)
{
    return laps.progressAt(t, [this] { protocol->reelBounced(this); });
}

stage::Vec2 SpinAction::getSymbolOffset(Cell cell, float position)
{
    const stage::Vec2 step = protocol->getSymbolOffset(getReel());
    return stage::Vec2(step.x * static_cast<float>(cell.first), (1 - position) * step.y)
        + protocol->offsetForReel(getReel());
}

stage::Vec2 SpinAction::getSymbolStartPos() { return protocol->getSymbolStartPos(getReel()); }

void SpinAction::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    laps.start();
    stopWanted = false;
    stopReported = false;
    showsStopSymbol = false;
}

void SpinAction::update(float t)
{
    const int reel = getReel();
    const float rows = laps.rowsAt(deltaForTime(eased(t)));
    for (int cell = 0; cell < laps.cells; ++cell)
        protocol->symbolSpriteAt(reel, cell)
            ->setPosition(getSymbolOffset(cellAt(reel, cell), laps.placeOf(cell, rows))
                          + getSymbolStartPos());

    const std::vector<int>& wrapped = laps.wrap(rows);
    if (laps.beginsLap(rows) && stopWanted)
        stopReels();
    for (const int cell : wrapped)
        showNextSymbol(cell);
}

void SpinAction::showNextSymbol(int cell)
{
    const int reel = getReel();
    if (!laps.isInLastLap(cell)) {
        setSymbol(protocol->visualSpinSymbolAt(cellAt(reel, cell)), reel, cell);
        return;
    }
    const bool hidden = cell >= protocol->visualSymbolHeight(reel);
    const bool comesInAgain = hidden && (showsStopSymbol || laps.isPastStop(cell));
    showsStopSymbol = showsStopSymbol || hidden;
    setSymbol(protocol->visualSymbolAt(cellAt(reel, comesInAgain ? -1 : cell)), reel, cell);
}

bool SpinAction::isDone()
{
    if (!IntervalAction::isDone())
        return false;
    if (!stopReported) {
        stopReported = true;
        protocol->reelStopped(this);
    }
    return true;
}

void SpinAction::setSymbol(std::uint8_t symbol, int reel, int row)
{
    protocol->setSymbol(symbol, reel, row);
}

bool ZDSpinAction::init(int reel, SpinActionProtocol* owner)
{
    if (!SpinAction::init(reel, owner))
        return false;
    laps.pace = editionPace;
    setSpinOrder(reel);
    return true;
}

// A short run-up, then an even speed that makes up for it.
float ZDSpinAction::eased(float t) const
{
    return static_cast<float>(t < 0.1 ? 5.0 * t * t : (19.0 * t - 1) / 18);
}

int ZDPairedSpinAction::loopCountForOrder(int order) { return 2 * (order / 2) + 2; }

void NullSpinAction::update(float) { setElapsed(getDuration()); }
