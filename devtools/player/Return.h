#pragma once

#include "devtools/player/Machine.h"

#include <optional>

// What a machine gives back of the bets.
struct Return {
    // 0.95 for 95 percent.
    double share = 0;
    // How far off the share usually is; 0 when it was worked out.
    double deviation = 0;
    double hitRate = 0;
    // How many bonus games of the title's own come to a paid play. The share leaves them out.
    double ownBonusRate = 0;
};

// Plays so many paid rounds; whoever runs out of credits is given more. Throws std::runtime_error
// when no credits are enough.
Return measuredReturn(
    Machine& machine, long rounds, const Machine::Watch& watch = [](Slot&) {});

// Goes through every stop of the reels, and nothing is left to chance. Nothing when there are more
// than `mostStops`, or when the win depends on more than the stops. Throws
// std::runtime_error when a cascade never ends.
std::optional<Return> exactReturn(Machine& machine, double mostStops);

// Forces every combination of stops in turn, and has the function spin; it is told how likely these
// stops are among all. False, and nothing happens, when there are more than `mostStops`.
bool forEveryStop(Slot& slot, double mostStops, const std::function<void(double weight)>& spin);
