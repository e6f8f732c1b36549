#pragma once

// For tests: every source of chance in the program starts anew, so that a play comes out the same
// again with its wheels and pickers.
void seedEveryDraw(int seed);
