#pragma once

#include "base/Value.h"

#include <stdexcept>

// Keys of a machine's definition that must be there and must hold a map, or a list.

inline const ValueMap& requiredMap(const ValueMap& map, const std::string& key)
{
    const Value& value = required(map, key);
    if (value.kind() != Value::Kind::Map)
        throw std::out_of_range("\"" + key + "\" must be a dictionary");
    return value.asMap();
}

inline const ValueList& requiredList(const ValueMap& map, const std::string& key)
{
    const Value& value = required(map, key);
    if (value.kind() != Value::Kind::List)
        throw std::out_of_range("\"" + key + "\" must be an array");
    return value.asList();
}

// Passes on a number that a definition must not set below 0: bets, weights and multipliers that
// would pay the player for losing, or charge for winning.
inline int notNegative(int number, const std::string& key)
{
    if (number < 0)
        throw std::out_of_range("\"" + key + "\" can't be below 0");
    return number;
}
