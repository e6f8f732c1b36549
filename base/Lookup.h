#pragma once

#include "base/Value.h"

#include <string>
#include <vector>

// The entry of a list, or the fallback where the list is too short.
template<class T>
T entryOr(const std::vector<T>& list, int index, T fallback)
{
    return index >= 0 && index < std::ssize(list) ? list[static_cast<std::size_t>(index)]
                                                  : fallback;
}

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
