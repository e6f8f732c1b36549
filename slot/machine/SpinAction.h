#pragma once

#include "slot/engine/Cells.h"
#include "slot/machine/ReelLaps.h"
#include "stage/Action.h"
#include "stage/Geometry.h"

#include <cstdint>

class SpinActionProtocol;

// Turns one reel of symbols: runs on the reel's first symbol whenever a spin starts, and is kept
// for the next one. All that it shows comes from its owner, who hears when the reel bounces and
// stops.
class SpinAction: public stage::IntervalAction {
public:
    // The reel's number is the action's tag, too.
    virtual bool init(int reel, SpinActionProtocol* owner);

    int getReel() const { return getTag(); }
    // The cells of the column: the window's rows and the hidden one.
    virtual int getWindowHeight();
    // The laps of the reel that stops as the first, second, ...
    virtual int loopCountForOrder(int order);
    virtual void setSpinOrder(int order);
    // For the next `setSpinOrder` or `resetLaps`.
    void setLps(float lapsPerSecond) { laps.pace.lapsPerSecond = lapsPerSecond; }

    // The player wants to see the result: at the next lap the others are left out, as far as the
    // owner allows.
    void requestStop() { stopWanted = true; }
    bool stopRequested() const { return stopWanted; }
    // The same at once.
    void stopReels();
    // Gives the running spin new laps from now on, which take the time of so many; `faster` puts
    // half as many again into it.
    void resetLaps(int count, bool faster);
    // Its hidden cell has its last symbol.
    bool showingStopSymbol() const { return showsStopSymbol; }
    // The part of the way that is done at a time from 0 to 1.
    float deltaForTime(float t);

    // Where a cell's symbol stands: the first from the second, for 1 in the window's top row.
    virtual stage::Vec2 getSymbolOffset(Cell cell, float position);
    virtual stage::Vec2 getSymbolStartPos();

    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    bool isDone() override;

protected:
    virtual void setSymbol(std::uint8_t symbol, int reel, int row);
    virtual float eased(float t) const { return t; }

    SpinActionProtocol* protocol = nullptr;
    ReelLaps laps;

private:
    void showNextSymbol(int cell);

    bool stopWanted = false;
    bool stopReported = false;
    bool showsStopSymbol = false;
};

// The reels of this edition: they gather speed, and hardly bounce.
class ZDSpinAction: public SpinAction {
public:
    bool init(int reel, SpinActionProtocol* owner) override;

protected:
    float eased(float t) const override;
};

// Two reels side by side that stop together.
class ZDPairedSpinAction: public ZDSpinAction {
public:
    int loopCountForOrder(int order) override;
};

// A reel that stands still while the others spin.
class NullSpinAction: public SpinAction {
public:
    void update(float t) override;
};
