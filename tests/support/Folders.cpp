#include "tests/support/Folders.h"

std::string contentFolder() { return CONTENT; }

std::string testOutputFolder() { return OUTPUT; }
