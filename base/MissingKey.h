#pragma once

#include <stdexcept>
#include <string>

// What a look-up throws when a key that must be there isn't. Its text is the same for all keys.
struct MissingKey: std::out_of_range {
    MissingKey(const char* text, std::string key): out_of_range(text), key(std::move(key)) {}

    std::string key;
};
