#pragma once

#include "platform/android/UserDefaults.h"

#include <string>

// The value kept on the device under a key, in the type of the fallback; the fallback when there
// is none.
template<class T>
T getUserDefaults(const char* key, T fallback)
{
    const Value stored = userDefaults_GetValueForKey(key);
    if (!stored.isNone())
        map_get(ValueMap{{key, stored}}, key, fallback);
    return fallback;
}
