#pragma once

#include "slot/engine/Cells.h"
#include "slot/machine/ColumnSpinAction.h"
#include "stage/Geometry.h"

#include <cstdint>

class SpinActionProtocol;

// Turns one reel of symbols: runs on the reel's first symbol whenever a spin starts, and is kept
// for the next one. All that it shows comes from its owner, who hears when the reel bounces and
// stops.
class SpinAction: public ColumnSpinAction {
public:
    // The reel's number is the action's tag, too.
    virtual bool init(int reel, SpinActionProtocol* owner);

    int getReel() const { return getTag(); }
    // The cells of the column: the window's rows and the hidden one.
    virtual int getWindowHeight();
    int loopCountForOrder(int order) override;

    // Where a cell's symbol stands: the first from the second, for 1 in the window's top row.
    virtual stage::Vec2 getSymbolOffset(Cell cell, float position);
    virtual stage::Vec2 getSymbolStartPos();

protected:
    virtual void setSymbol(std::uint8_t symbol, int reel, int row);

    SpinActionProtocol* protocol = nullptr;

private:
    int visibleRows() override;
    bool allowsToSkip(int count) override;
    void placeCell(int cell, float place) override;
    void showSpinSymbol(int cell) override;
    void showStopSymbol(int cell, int row) override;
    void bounced() override;
    void stopped() override;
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
