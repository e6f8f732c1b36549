#pragma once

#include <string>

// Whether the content of a downloaded file can't be used: a picture, a sheet or another property
// list, a font, a sound; of another kind only an empty one. The file's name tells the kind. Any
// thread may ask.
bool isDamaged(const std::string& name, const std::string& content);
