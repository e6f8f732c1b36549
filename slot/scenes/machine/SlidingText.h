#pragma once

#include <string>

// What a display of `width` characters shows while a text moves through it, a character at a time.

// The text comes in from the right; blanks push it on when it is in.
std::string textSlidIn(const std::string& text, int steps, int width);
// What the display showed leaves on the left.
std::string textSlidOut(const std::string& text, int steps, int width);
// The steps in which a text comes in and arrives in the middle. One that is longer than the display
// runs through it to its last character.
int stepsToMiddle(const std::string& text, int width);
