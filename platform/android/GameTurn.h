#pragma once

#include <functional>

// Runs one turn of the game's thread so that it and the Java side get along: what the turn leaves
// behind of Java's objects is freed, and the activity neither comes nor goes meanwhile. It is the
// stage's turn guard.
void runGameTurn(const std::function<void()>& turn);
