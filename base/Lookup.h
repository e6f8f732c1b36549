#pragma once

#include "base/Value.h"

#include <string>

// The value under a key, or the fallback where the key is missing; converted as `map_get` does.
template<class T>
T valueOr(const ValueMap& map, const std::string& key, T fallback)
{
    map_get(map, key, fallback);
    return fallback;
}

inline std::string textOf(const ValueMap& map, const std::string& key)
{
    return valueOr(map, key, std::string());
}
