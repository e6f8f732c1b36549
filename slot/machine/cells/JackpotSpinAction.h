#pragma once

#include "slot/machine/ColumnSpinAction.h"

class JackpotSpinActionProtocol;

// Turns a single cell of two sprites, each time at a slightly different speed. It runs on the cell.
class JackpotSpinAction: public ColumnSpinAction {
public:
    bool init(JackpotSpinActionProtocol* owner);

    int loopCountForOrder(int order) override;
    // For a column of more sprites.
    void setWindowSize(int sprites);

private:
    void placeCell(int cell, float place) override;
    void showSpinSymbol(int cell) override;
    void showStopSymbol(int cell, int row) override;
    void bounced() override;
    void stopped() override;

    JackpotSpinActionProtocol* protocol = nullptr;
};

// The cells of bonus games: slower, with few laps, and able to end in a fast burst.
class HRRSpinAction: public JackpotSpinAction {
public:
    bool init(JackpotSpinActionProtocol* owner, int accelerateSound = -1, float speedFactor = 0.7f);

    int loopCountForOrder(int order) override;
    // From now on, 20 laps in the time of 13.
    void accelerate();

private:
    int sound = -1;
};
