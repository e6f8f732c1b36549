#include "base/Log.h"

#include <cstdio>
#include <string>

void logLine(std::string_view text)
{
    // In one write, so that lines of several threads don't mix.
    const std::string line = std::string(text) + "\n";
    std::fwrite(line.data(), 1, line.size(), stderr);
}
