#pragma once

#include <string>

// Whether the content of a downloaded file can't be used: a picture, a sheet or another property
// list, a font, a sound. Its name tells the kind. Any thread may ask.
bool isDamaged(const std::string& path, const std::string& content);
