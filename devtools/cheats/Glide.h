#pragma once

#include <functional>

namespace stage {
class FiniteTimeAction;
}

// Carries something on over a distance, ever slower: the function is handed the way bit by bit.
stage::FiniteTimeAction* glide(float distance, float seconds, std::function<void(float)> moveBy);
// The seconds that it takes when a finger has thrown it.
float throwTime(float distance);
