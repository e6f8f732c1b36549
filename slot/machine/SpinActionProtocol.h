#pragma once

#include "slot/engine/Cells.h"
#include "stage/Geometry.h"

#include <cstdint>

namespace stage {
class Node;
}

class Slot;
class SpinAction;

// What a turning reel asks of its owner, and what it tells him. Rows count from 0 at the top of the
// window; the row below the last one is the column's hidden extra cell, row -1 the place above.
class SpinActionProtocol {
public:
    // At rest.
    virtual void reelStopped(SpinAction* action) = 0;
    virtual stage::Node* symbolSpriteAt(int reel, int row) = 0;
    // The drawn symbol of a cell, where the reel stops.
    virtual std::uint8_t visualSymbolAt(Cell cell) = 0;
    // Any symbol, for a cell that rushes by.
    virtual std::uint8_t visualSpinSymbolAt(Cell cell) = 0;
    virtual int visualSymbolHeight(int reel) = 0; // rows in view
    virtual void setSymbol(std::uint8_t symbol, int reel, int row) = 0;
    virtual stage::Vec2 offsetForReel(int reel) = 0; // moves a whole reel
    virtual Slot* getSlot() const = 0;
    // From reel to reel in x, from row to row in y.
    virtual stage::Vec2 getSymbolOffset(int reel) const = 0;
    virtual stage::Vec2 getSymbolStartPos(int reel) const = 0; // of the top row
    // At its stop, which it overshoots a little.
    virtual void reelBounced(SpinAction*) {}
    // Whether the player's stop may leave out so many laps.
    virtual bool allowsToSkipLoops(int, int /*reel*/) { return false; }

protected:
    ~SpinActionProtocol() = default;
};
