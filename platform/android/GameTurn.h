#pragma once

#include <functional>

// Runs one turn of the game's thread so that it and the Java side get along: what the turn leaves
// behind of Java's objects is freed, and the activity neither comes nor goes meanwhile. It is the
// stage's turn guard.
void runGameTurn(const std::function<void()>& turn);

// For the answers that Java may also give on the game's own thread, inside a call of the game's:
// runs the work at once there, else in a later turn. No failure gets out into Java.
void answerOnGameThread(const std::function<void()>& work);
