/*
 * Drives a spinning column frame by frame: ReelLaps turns time into rows, the cells are placed,
 * and those that came in at the top get a spin symbol or, in the last lap, one of the stop. A
 * wanted stop waits until a lap begins, when whole laps are skipped in both the counts and the
 * clock.
 */
#include "slot/machine/ColumnSpinAction.h"

namespace {

constexpr float fasterLaps = 0.65f;

}

void ColumnSpinAction::setSpinOrder(int order)
{
    laps.loops = loopCountForOrder(order);
    setDuration(laps.duration());
}

void ColumnSpinAction::stopReels()
{
    // Ten laps at 4 a second, 1.1 seconds gone: 1.4 are left, which hold 5 whole laps. The count
    // goes from 4 to 9 and the clock to 2.25, with one lap still to run.
    const float rest = getDuration() - getElapsed() - laps.pace.tailTime();
    int count = static_cast<int>(rest * laps.pace.lapsPerSecond);
    while (count > 0 && !allowsToSkip(count))
        --count;
    // A requested stop stays set, so that the next lap asks again.
    if (count <= 0)
        return;
    stopWanted = false;
    setElapsed(getDuration() - laps.pace.tailTime() - laps.skip(count));
}

void ColumnSpinAction::resetLaps(int count, bool faster)
{
    setElapsed(0);
    setDuration(static_cast<float>(count) / laps.pace.lapsPerSecond);
    laps.forgetWraps();
    laps.loops = faster ? static_cast<int>(static_cast<float>(count) / fasterLaps) : count;
}

float ColumnSpinAction::deltaForTime(float t)
{
    return laps.progressAt(t, [this] { bounced(); });
}

void ColumnSpinAction::startWithTarget(stage::Node* target)
{
    IntervalAction::startWithTarget(target);
    laps.start();
    stopWanted = false;
    stopReported = false;
    showsStopSymbol = false;
}

void ColumnSpinAction::update(float t)
{
    const float rows = laps.rowsAt(deltaForTime(eased(t)));
    for (int cell = 0; cell < laps.cells; ++cell)
        placeCell(cell, laps.placeOf(cell, rows));

    const std::vector<int>& wrapped = laps.wrap(rows);
    // beginsLap stands first because it must note the lap in each frame. The skip comes before the
    // symbols, which are chosen by the new counts.
    if (laps.beginsLap(rows) && stopWanted)
        stopReels();
    for (const int cell : wrapped)
        showNextSymbol(cell);
}

void ColumnSpinAction::showNextSymbol(int cell)
{
    if (!laps.isInLastLap(cell)) {
        showSpinSymbol(cell);
        return;
    }
    const bool hidden = cell >= visibleRows();
    // The hidden cell comes in twice at the end: first with the symbol below the window, then with
    // the one above it.
    const bool comesInAgain = hidden && (showsStopSymbol || laps.isPastStop(cell));
    showsStopSymbol = showsStopSymbol || hidden;
    showStopSymbol(cell, comesInAgain ? -1 : cell);
}

bool ColumnSpinAction::isDone()
{
    if (!IntervalAction::isDone())
        return false;
    if (!stopReported) {
        // Set before the call, so that stopped() comes once even if isDone is asked again from
        // within it.
        stopReported = true;
        stopped();
    }
    return true;
}
