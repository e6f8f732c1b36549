#pragma once

#include <string>

// A file on the device was replaced: whoever asks for it next gets the new one. Who uses what was
// loaded of the old one keeps it.
void forgetLoaded(const std::string& path);
