#pragma once

#include "base/Value.h"

#include <string>

class ZDReelsNode;

// One entry of what a title keeps from run to run. A missing one is nothing, which reads as 0.
Value storedValue(const ZDReelsNode& title, const std::string& key);
// Saves, and leaves the other entries alone.
void storeValue(ZDReelsNode& title, const std::string& key, Value value);
