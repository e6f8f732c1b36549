#pragma once

#include <cstdint>

class Reel;
class Slot;

// For bonus games that draw on a slot which never becomes the machine's current one.

// Plays it once for nothing and answers its win, which the caller owes: no coin moves here. Free
// spins that it wins stay in its outcome.
std::int64_t playUnpaid(Slot& slot);

// One to pass by in a cell that turns; it decides nothing.
std::uint8_t anySymbolOf(const Reel& strip);
