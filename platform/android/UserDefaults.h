#pragma once

#include "base/Value.h"

#include <string>

// The game's small memory on the device: values by key, in memory during the run and in one file
// from one `userDefaults_Synchronize` to the next start. The flags have no meaning here.
Value userDefaults_GetValueForKey(const std::string& key, bool flag = false);
void userDefaults_SetValueForKey(const std::string& key, const Value& value, bool flag = false);
// When the file can't be written it posts "USER_DEFAULTS_NOT_SAVED", and the next call tries again.
void userDefaults_Synchronize();
bool userDefaults_LastSaveFailed();

// Changes that belong together: while one of these lives nothing is written, and then the file gets
// all of them at once. Whenever the game is killed, the next start finds all or none.
class UserDefaultsTogether {
public:
    UserDefaultsTogether();
    ~UserDefaultsTogether();
    UserDefaultsTogether(const UserDefaultsTogether&) = delete;
    UserDefaultsTogether& operator=(const UserDefaultsTogether&) = delete;
};

// Reads the file the first time it is called; the operations above do so themselves.
void checkUserDefaultsInitialization();
std::string getUserDefaultsFilename();
// For tests: as if the game had just started.
void forgetUserDefaults();

// There is no such service on this platform.
void iCloud_Synchronize();
ValueMap iCloud_GetData();
void iCloud_SetData(const ValueMap& data);
