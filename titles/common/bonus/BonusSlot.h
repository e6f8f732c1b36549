#pragma once

#include <cstdint>

class PrizePattern;
class Reel;
class Slot;

// For bonus games that draw on a slot which never becomes the machine's current one.

// Plays it once for nothing and answers its win, which the caller owes: no coin moves here. Free
// spins that it wins stay in its outcome.
std::int64_t playUnpaid(Slot& slot);

// One to pass by in a cell that turns; it decides nothing.
std::uint8_t anySymbolOf(const Reel& strip);

// The first pattern with the symbol, of the last prize set that has one; null for none. Patterns
// that award free spins or a bonus don't count.
const PrizePattern* payingPatternOf(const Slot& slot, std::uint8_t symbol);
// What that pattern pays for the fewest matches, at the present bet; 0 without one.
std::int64_t leastPayOf(const Slot& slot, std::uint8_t symbol);

// The first argument of the bonus that this symbol starts; 0 when it starts none.
int bonusArgumentOf(const Slot& slot, std::uint8_t symbol);
