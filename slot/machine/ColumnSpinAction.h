#pragma once

#include "slot/machine/ReelLaps.h"
#include "stage/actions/Action.h"

// Turns a column of symbols for some laps, lets it run a little past its stop and spring back.
// Reels and single cells derive from it and say what the column is made of.
class ColumnSpinAction: public stage::IntervalAction {
public:
    // The laps of the column that stops as the first, second, ...
    virtual int loopCountForOrder(int order) = 0;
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

    void startWithTarget(stage::Node* target) override;
    void update(float t) override;
    bool isDone() override;

protected:
    static constexpr ReelPace plainPace{4, 0.015f, 0.25f};

    virtual float eased(float t) const { return t; }
    virtual int visibleRows() { return laps.cells - 1; }
    virtual bool allowsToSkip(int /*laps*/) { return true; }
    // 1 is the top row, 0 the place above it.
    virtual void placeCell(int cell, float place) = 0;
    virtual void showSpinSymbol(int cell) = 0;
    // What the stop has in that row; -1 is the place above the top row.
    virtual void showStopSymbol(int cell, int row) = 0;
    virtual void bounced() = 0;
    virtual void stopped() = 0; // once for a spin

    ReelLaps laps;

private:
    void showNextSymbol(int cell);

    bool stopWanted = false;
    bool stopReported = false;
    bool showsStopSymbol = false;
};
