#pragma once

#include "titles/common/reels/Stops.h"

namespace stage {
class FiniteTimeAction;
}

class ZDReelsNode;

// For the `getWoFMatchedAction` of a title with the standard wheel.

stage::FiniteTimeAction* wheelMessage(ZDReelsNode& title);
// The message, while the wheel's symbol in this row of the middle reel pulses.
stage::FiniteTimeAction* announceWheel(ZDReelsNode& title, int row = centreRow);
