#pragma once

#include <string>

// What a build is told from outside: hosts, ids, credentials, and what the device says of itself.
// One text file, a "name = value" on each line, "#" before a comment. Never log what stands there.
void readBuildSettings(const std::string& file);

// "" when it is missing.
std::string buildSetting(const std::string& name);

// Such as "ro.product.model".
std::string getSystemProperty(const std::string& name);
