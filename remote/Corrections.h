#pragma once

#include "remote/GDFile.h"

#include <string>
#include <vector>

// Newer copies of files that the device has. Those of a title wait beside the old ones, also over
// the game's end, and take their places together when the title opens: a new picture with the old
// list of its frames shows wrong symbols, and free games go on by the definition that won them. So
// one that can't be fetched holds the others back, until it is published anew or no longer wanted.
namespace corrections {

// What a title uses of its remote folder. One that comes with the game lists no files, but its
// definition can be corrected, too.
std::vector<std::string> filesOf(const std::string& gameName);
// What the tuning values want newer than it is here.
std::vector<GDFile> missing();
// Whether they name this path, on the device or not: what comes now is a newer copy. So whoever
// publishes a title anew names the files that he adds to it, too.
bool isCorrected(const std::string& path);
// Where the file goes when it arrives.
std::string placeOf(const GDFile& correction);

// Those of a title, by its name, that haven't come yet.
std::vector<GDFile> awaitedFor(const std::string& gameName);
// The title opens: what waits takes its place when nothing is awaited.
void takeFor(const std::string& gameName);
// Of a file by its name on the device.
void forget(const std::string& name);

}
