#pragma once

#include <string>
#include <string_view>

// A whole file; empty when it can't be read.
std::string readFile(const std::string& path);

// Writes a whole file under a temporary name and moves it into place, so that a crash on the way
// leaves the old content. False when that failed.
bool writeFile(const std::string& path, std::string_view content);
