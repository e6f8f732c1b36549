#pragma once

#include <string>

class Slot;

// The last play of a slot for people to read: the rows of its window, the prizes with their lines
// and cells, and what became of the credits.
std::string reportPlay(Slot& slot);
