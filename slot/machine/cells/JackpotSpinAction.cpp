/*
 * Fits the column spin of the base class to a single cell: speed, lap counts and the hooks that
 * place and fill the sprites come from here. The hooks pass on to the protocol, which hands out
 * the sprites and picks the symbols. So init has to store the protocol before setWindowSize asks
 * it for the index.
 */
#include "slot/machine/cells/JackpotSpinAction.h"

#include "base/Random.h"
#include "slot/machine/cells/JackpotSpinActionProtocol.h"
#include "stage/Node.h"
#include "ui/Sounds.h"

#include <algorithm>
#include <cmath>

bool JackpotSpinAction::init(JackpotSpinActionProtocol* owner)
{
    protocol = owner;
    laps.pace = plainPace;
    setLps(randf(4.5f, 4.75f));
    setWindowSize(2);
    return true;
}

int JackpotSpinAction::loopCountForOrder(int order)
{
    static constexpr std::array loops{10, 15, 20, 25, 35, 42, 50, 60, 70, 95};
    // Orders outside the table take its nearest end: 12 gives 95 laps, -1 gives 10.
    return loops[std::clamp(order, 0, static_cast<int>(loops.size()) - 1)];
}

void JackpotSpinAction::setWindowSize(int sprites)
{
    laps.cells = std::min(sprites, ReelLaps::mostCells);
    setSpinOrder(protocol->index());
}

void JackpotSpinAction::placeCell(int cell, float place)
{
    // With a height of 100, place 0 is at y = 100, place 1 at 0 and place 2 at -100.
    protocol->symbolAt(cell)->setPositionY((1 - place) * protocol->symbolSize().height);
}

void JackpotSpinAction::showSpinSymbol(int cell)
{
    protocol->setSymbol(cell, protocol->visualSpinSymbolAt(cell));
}

void JackpotSpinAction::showStopSymbol(int cell, int row)
{
    protocol->setSymbol(cell, protocol->visualSymbolAt(row));
}

void JackpotSpinAction::bounced() { protocol->bounced(); }

void JackpotSpinAction::stopped() { protocol->stopped(); }

bool HRRSpinAction::init(JackpotSpinActionProtocol* owner, int accelerateSound, float speedFactor)
{
    if (!JackpotSpinAction::init(owner))
        return false;
    sound = accelerateSound;
    setLps(laps.pace.lapsPerSecond * speedFactor);
    setSpinOrder(owner->index());
    return true;
}

int HRRSpinAction::loopCountForOrder(int order)
{
    // Order 0 gives 1.4, rounded to 1 lap; order 3 gives 5.6, rounded to 6.
    return static_cast<int>(std::lround((2 * order + 2) * 0.7));
}

void HRRSpinAction::accelerate()
{
    resetLaps(13, true);
    playSound(sound);
}
