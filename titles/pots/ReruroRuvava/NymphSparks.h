#pragma once

#include "slot/engine/Cells.h"
#include "stage/actions/Actions.h"

class ZDReelsNode;

constexpr std::uint8_t Nymph1 = 2, Nymph2 = 3, Nymph3 = 4;

// Each of these cells shows a nymph: she glitters in her colour, and her sparks loop to the meter.
stage::FiniteTimeAction* nymphSparksAction(ZDReelsNode& title, const std::vector<Cell>& cells,
                                           stage::Vec2 meter);
