#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// A whole file; empty when it can't be read.
std::string readFile(const std::string& path);

// Puts a file that was written under another name in the place of the old one. All of it is on the
// disk before that: whenever the device loses its power, the old file is there or the new one.
// False when that failed; nothing has changed then.
bool moveIntoPlace(const std::string& from, const std::string& to);

// When a file was last changed, in seconds since 1970.
void setModificationDate(const std::string& path, std::int64_t seconds);

// Writes a whole file, for its owner's eyes alone, under a temporary name and moves it into place,
// so that a crash on the way leaves the old content. False when that failed; `errno` tells why.
bool writeFile(const std::string& path, std::string_view content);
