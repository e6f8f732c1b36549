#pragma once

// When the player may spin the daily wheel, as numbers alone: once in each day of the device's
// calendar, also in those that a clock change makes shorter or longer. Times are seconds since
// 1970; a player who has never spun has the last time 0.

bool isDailySpinDue(double last, double now);
double secondsUntilDailySpin(double last, double now);
// Whether no day was left out since the last spin.
bool isDailySpinStreakAlive(double last, double now);
