#pragma once

#include <vector>

class ButtonSprite;

// What the game waits for the player to press before it goes on: the answer to the dialog on top,
// the spin button for a wheel, the items of a pick. None in the lobby and at a machine that rests;
// never those of the bars, the tournament's panel and the tips.
std::vector<ButtonSprite*> offeredButtons();
