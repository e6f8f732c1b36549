#pragma once

#include "remote/GDFile.h"

#include <string>
#include <vector>

// Newer copies of files that the device has. Those of a title wait beside the old ones, also over
// the game's end, and take their places together when the title opens: a new picture with the old
// list of its frames shows wrong symbols, and free games go on by the definition that won them.
namespace corrections {

// What the tuning values want newer than it is here.
std::vector<GDFile> missing();
// Where the file goes when it arrives.
std::string placeOf(const GDFile& correction);

// Of a title by its name, when none of them is missing.
void takeFor(const std::string& gameName);
// Of a file by its name on the device.
void forget(const std::string& name);

}
