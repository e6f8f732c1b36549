#pragma once

#include <array>
#include <functional>
#include <vector>

// How fast a reel turns and how it comes to rest: it runs a little past its stop and springs back.
struct ReelPace {
    float lapsPerSecond;
    float overshootTime;
    float bounceTime;

    float tailTime() const { return overshootTime + bounceTime; }
};

// The laps of one reel, without any picture. A reel is a column of cells, one more than its window
// has rows. A cell that leaves the window at the bottom comes in again at the top, where it gets
// its next symbol; in a lap that happens to each cell once.
class ReelLaps {
public:
    static constexpr int mostCells = 9;

    ReelPace pace{};
    int cells = 0;
    int loops = 0; // the laps of a spin

    float spinTime() const { return static_cast<float>(loops) / pace.lapsPerSecond; }
    float duration() const { return spinTime() + pace.tailTime(); }

    // A new spin, from the first lap.
    void start();
    void forgetWraps() { wraps.fill(0); }

    // The part of all laps that is done at t, a fraction of the spin's whole duration; above 1 when
    // the reel runs past its stop. The first time that it turns back it calls `bounces`, which may
    // give it other laps.
    float progressAt(float t, const std::function<void()>& bounces);

    // The rows by which the column has moved.
    float rowsAt(float progress) const { return progress * static_cast<float>(loops * cells); }
    // Where a cell stands then, in rows: 1 is the window's top row, 0 the place above it.
    float placeOf(int cell, float rows) const;
    // Counts what has come in at the top since the last frame, and names these cells.
    const std::vector<int>& wrap(float rows);
    bool isInLastLap(int cell) const { return wraps[cell] >= loops; }
    // The reel has run past its stop: the cell shows what lies above the window.
    bool isPastStop(int cell) const { return wraps[cell] > loops; }

    // True once for each lap.
    bool beginsLap(float rows);
    // Leaves out whole laps. The answer is the time that the rest of the laps takes.
    float skip(int laps);

private:
    std::array<int, mostCells> wraps{};
    std::vector<int> wrapped;
    int lastLap = 0;
    bool bounced = false;
};
