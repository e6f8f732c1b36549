/*
 * Connects a turning column to one reel of the machine. The base class calls the small overrides
 * here to place, fill and finish cells, and nearly all of them pass the question on to the owner
 * with the reel's number added. So init must run first: without it there is no owner to ask. The
 * later classes change only pace, easing, lap count or the running itself.
 */
#include "slot/machine/SpinAction.h"

#include "slot/engine/Slot.h"
#include "slot/machine/SpinActionProtocol.h"
#include "stage/Node.h"

namespace {

constexpr ReelPace editionPace{3.4f, 0.01f, 0.01f};

}

bool SpinAction::init(int reel, SpinActionProtocol* owner)
{
    // The tag has to be set before setSpinOrder, and the owner before getWindowHeight, which asks
    // him for the slot. False comes back when the column has more cells than ReelLaps can hold.
    setTag(reel);
    protocol = owner;
    laps.pace = plainPace;
    laps.cells = getWindowHeight();
    setSpinOrder(reel);
    return laps.cells <= ReelLaps::mostCells;
}

int SpinAction::getWindowHeight() { return protocol->getSlot()->window().height() + 1; }

int SpinAction::loopCountForOrder(int order) { return 2 * order + 2; }

stage::Vec2 SpinAction::getSymbolOffset(Cell cell, float position)
{
    const stage::Vec2 step = protocol->getSymbolOffset(getReel());
    // Position 1 adds no height, 0 adds one whole row step and -1 adds two.
    return stage::Vec2(step.x * static_cast<float>(cell.first), (1 - position) * step.y)
        + protocol->offsetForReel(getReel());
}

stage::Vec2 SpinAction::getSymbolStartPos() { return protocol->getSymbolStartPos(getReel()); }

int SpinAction::visibleRows() { return protocol->visualSymbolHeight(getReel()); }

bool SpinAction::allowsToSkip(int count) { return protocol->allowsToSkipLoops(count, getReel()); }

void SpinAction::placeCell(int cell, float place)
{
    protocol->symbolSpriteAt(getReel(), cell)
        ->setPosition(getSymbolOffset(cellAt(getReel(), cell), place) + getSymbolStartPos());
}

void SpinAction::showSpinSymbol(int cell)
{
    setSymbol(protocol->visualSpinSymbolAt(cellAt(getReel(), cell)), getReel(), cell);
}

void SpinAction::showStopSymbol(int cell, int row)
{
    setSymbol(protocol->visualSymbolAt(cellAt(getReel(), row)), getReel(), cell);
}

void SpinAction::bounced() { protocol->reelBounced(this); }

void SpinAction::stopped() { protocol->reelStopped(this); }

void SpinAction::setSymbol(std::uint8_t symbol, int reel, int row)
{
    protocol->setSymbol(symbol, reel, row);
}

bool ZDSpinAction::init(int reel, SpinActionProtocol* owner)
{
    if (!SpinAction::init(reel, owner))
        return false;
    laps.pace = editionPace;
    // The base init has already set the order, but with the plain pace.
    setSpinOrder(reel);
    return true;
}

// A short run-up, then an even speed that makes up for it.
float ZDSpinAction::eased(float t) const
{
    // Both branches give 0.05 at t = 0.1, so the reel does not jump there, and the second one
    // reaches exactly 1 at t = 1.
    return static_cast<float>(t < 0.1 ? 5.0 * t * t : (19.0 * t - 1) / 18);
}

// The integer division gives neighbours the same count: orders 0 and 1 get 2 laps, 2 and 3 get 4.
int ZDPairedSpinAction::loopCountForOrder(int order) { return 2 * (order / 2) + 2; }

// The whole duration counts as elapsed at the first update, and no cell is moved.
void NullSpinAction::update(float) { setElapsed(getDuration()); }
