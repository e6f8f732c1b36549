#pragma once

#include <cstdint>
#include <map>
#include <string>

class Slot;

// The symbols that multiply any of a slot's prizes by 2 or more, each with the most that it does.
std::map<std::uint8_t, int> multiplyingSymbols(const Slot& slot);

// "x10", and "x 2" as wide.
std::string multiplierInTwoPlaces(std::int64_t multiplier);
