/*
 * Holds the player's values in one map, which is read from a property list on first use and
 * written back as a whole. Setting a value changes only memory; `userDefaults_Synchronize` writes
 * the file unless nothing has changed or a `UserDefaultsTogether` is alive. All functions share
 * the one `store`.
 */
#include "platform/android/UserDefaults.h"

#include "base/Log.h"
#include "base/Paths.h"
#include "base/PropertyList.h"
#include "platform/android/CurrentDevice.h"
#include "stage/device/Files.h"

#include <cerrno>
#include <cstring>
#include <utility>

namespace {

constexpr const char* packageName = "net.pellwyn.zumoradovel";

struct Store {
    ValueMap values;
    bool isLoaded = false;
    // Still false after loading, so the first synchronize of a run writes even without a change.
    bool isClean = false; // the file holds what the values are
    bool lastSaveFailed = false;
    int waiters = 0; // changes that aren't complete yet
};

Store store;

}

std::string getUserDefaultsFilename()
{
    return stage::files().getWritablePath() + "Library/Preferences/" + packageName + ".plist";
}

void checkUserDefaultsInitialization()
{
    if (store.isLoaded)
        return;
    const stage::Files& files = stage::files();
    const std::string file = getUserDefaultsFilename();
    // An empty map can come from an empty list or from a file that couldn't be understood;
    // comparing with the text of an empty list tells them apart.
    if (files.exists(file)) {
        store.values = files.readMap(file);
        // The next write must not destroy what somebody may still be able to mend.
        if (store.values.empty() && files.read(file) != propertylist::write({}))
            files.rename(file, file + ".damaged");
    }
    store.isLoaded = true;
}

Value userDefaults_GetValueForKey(const std::string& key, bool)
{
    checkUserDefaultsInitialization();
    // Stays a default `Value` when the key is missing.
    Value value;
    map_get(store.values, key, value);
    return value;
}

void userDefaults_SetValueForKey(const std::string& key, const Value& value, bool)
{
    checkUserDefaultsInitialization();
    store.values[key] = value;
    store.isClean = false;
}

void userDefaults_Synchronize()
{
    checkUserDefaultsInitialization();
    if (store.isClean || store.waiters > 0)
        return;
    const std::string file = getUserDefaultsFilename();
    mkDir(stringByDeletingLastPathComponent(file));
    store.isClean = stage::files().writeMap(file, store.values);
    // Only the first failure in a row is logged, but the event is sent after each. A call that
    // returned early above leaves `lastSaveFailed` as the last real attempt set it.
    const bool failedBefore = std::exchange(store.lastSaveFailed, !store.isClean);
    if (store.isClean)
        return;
    if (const char* reason = std::strerror(errno); !failedBefore)
        logLine("The player's data can't be written to " + file + ": " + reason);
    CurrentDevice::forceDispatchEvent("USER_DEFAULTS_NOT_SAVED");
}

bool userDefaults_LastSaveFailed() { return store.lastSaveFailed; }

UserDefaultsTogether::UserDefaultsTogether() { ++store.waiters; }

UserDefaultsTogether::~UserDefaultsTogether()
{
    // They may be nested: with two alive the inner one brings the count to 1 and nothing is
    // written, and the outer one then writes.
    --store.waiters;
    userDefaults_Synchronize();
}

// This sets `waiters` to 0 as well, so no `UserDefaultsTogether` may be alive: its end would bring
// the count to -1.
void forgetUserDefaults() { store = {}; }

void iCloud_Synchronize() {}

ValueMap iCloud_GetData() { return {}; }

void iCloud_SetData(const ValueMap&) {}
