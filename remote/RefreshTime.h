#pragma once

#include <algorithm>

// The seconds between two looks at something, from a downloaded file. Whatever it says, they are a
// second apart: closer ones would stop the game of every player.
inline float refreshTime(float tuned) { return std::max(tuned, 1.0f); }
