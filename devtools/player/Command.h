#pragma once

#include <string>
#include <vector>

// The program `player`: checks and plays the definitions that the arguments name, and prints what
// it finds. The exit status: a failure when one has mistakes or can't be played.
int runPlayer(const std::vector<std::string>& arguments);
