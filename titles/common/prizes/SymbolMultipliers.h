#pragma once

#include <cstdint>
#include <map>

class Slot;

// The symbols that multiply any of a slot's prizes by 2 or more, each with the most that it does.
std::map<std::uint8_t, int> multiplyingSymbols(const Slot& slot);
