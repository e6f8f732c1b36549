#pragma once

#include "base/Value.h"

#include <string>
#include <vector>

// The keys under which a value for this device may stand, the most special one last: "%s" in the
// key becomes "", then "-ipad" and "-ipad-hd" on a tablet, "-wd" and, on a tall one, "-x" on a
// phone.
std::vector<std::string> deviceForms(const std::string& key);

// The value of the most special key that a map has.
template<class T>
T map_dget(const ValueMap& map, const std::string& key, T value = {})
{
    for (const std::string& form : deviceForms(key))
        map_get(map, form, value);
    return value;
}
