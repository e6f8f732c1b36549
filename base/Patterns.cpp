#include "base/Patterns.h"

#include "base/Log.h"

// GCC 12 takes the library's own state machine for uninitialised when it is sanitised.
#ifndef __clang__
#pragma GCC diagnostic ignored "-Wmaybe-uninitialized"
#endif
#include <regex>

bool matchesPattern(const std::string& text, const std::string& pattern)
{
    constexpr std::size_t longest = 1000;
    if (text.size() > longest)
        return false;
    try {
        return std::regex_match(text, std::regex(pattern));
    } catch (const std::regex_error& problem) {
        logLine("Not a pattern: " + pattern + " (" + problem.what() + ")");
        return false;
    }
}
