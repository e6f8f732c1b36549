/*
 * Turns the time of a spin into the way of a column, the places of its cells and the moments when
 * they need new symbols. After start, each frame takes its rows from progressAt and then calls
 * wrap, whose counts per cell decide when the last lap has come and how much skip leaves. Loops
 * and laps per second must be above 0, as times are divided by them.
 */
#include "slot/machine/ReelLaps.h"

void ReelLaps::start()
{
    forgetWraps();
    lastLap = 0;
    bounced = false;
}

float ReelLaps::progressAt(float t, const std::function<void()>& bounces)
{
    // Ten laps at 4 a second with an overshoot of 0.015 turn back after 2.515 seconds, at 1.006,
    // and reach 1 again when the bounce time is over.
    const float progress = t * duration() / spinTime();
    if (progress < 1 + pace.overshootTime / spinTime())
        return progress;
    if (!bounced) {
        bounced = true;
        bounces();
    }
    const float sinceTurn = t * duration() - spinTime() - pace.overshootTime;
    return 1 + pace.overshootTime / spinTime() * (1 - sinceTurn / pace.bounceTime);
}

float ReelLaps::placeOf(int cell, float rows) const
{
    const auto column = static_cast<float>(cells);
    // With 4 cells, cell 0 stands at 6 after 5 rows, which comes round to 2.
    const float place = rows + static_cast<float>(cell) + 1;
    return place > column ? place - column * static_cast<float>(static_cast<int>(place / column))
                          : place;
}

const std::vector<int>& ReelLaps::wrap(float rows)
{
    wrapped.clear();
    for (int cell = 0; cell < cells; ++cell) {
        const auto passed
            = static_cast<int>((rows + static_cast<float>(cell) + 1) / static_cast<float>(cells));
        // Springing back can lower `passed`; the count stays, so that no cell comes in twice.
        if (wraps[cell] >= passed)
            continue;
        // More than one lap when the game stood still for a while.
        wraps[cell] = passed;
        wrapped.push_back(cell);
    }
    return wrapped;
}

bool ReelLaps::beginsLap(float rows)
{
    const int lap = static_cast<int>(rows / static_cast<float>(cells));
    if (lap == lastLap)
        return false;
    lastLap = lap;
    return true;
}

float ReelLaps::skip(int laps)
{
    for (int cell = 0; cell < cells; ++cell)
        wraps[cell] += laps;
    // Cell 0 is the last to come in during a lap, so its count stands for the laps done.
    return static_cast<float>(loops - wraps[0]) / pace.lapsPerSecond;
}
