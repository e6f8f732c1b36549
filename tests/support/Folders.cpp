/*
 * Makes strings of the build's two paths; downloads lie inside the content.
 */
#include "tests/support/Folders.h"

std::string contentFolder() { return CONTENT; }

std::string downloadsFolder() { return contentFolder() + "/downloads"; }

std::string testOutputFolder() { return OUTPUT; }
