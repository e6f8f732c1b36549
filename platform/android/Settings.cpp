/*
 * Keeps the build's settings in one map in memory, filled from a text file and asked by name.
 * `readBuildSettings` has to run first, since until then every setting is "".
 */
#include "platform/android/Settings.h"

#include "base/Files.h"
#include "base/Strings.h"

#include <unordered_map>

namespace {

std::unordered_map<std::string, std::string>& settings()
{
    static std::unordered_map<std::string, std::string> byName;
    return byName;
}

}

void readBuildSettings(const std::string& file)
{
    settings().clear();
    // Only the first "=" divides a line, so "a = b=c" gives "a" the value "b=c". Lines without one
    // are skipped, and of two lines with one name the later wins.
    for (const std::string& line : tokenize(readFile(file), "\n"))
        if (const std::size_t equals = line.find('=');
            equals != line.npos && !line.starts_with('#'))
            settings()[std::string(trimmed(line.substr(0, equals)))]
                = trimmed(line.substr(equals + 1));
}

std::string buildSetting(const std::string& name)
{
    const auto setting = settings().find(name);
    return setting == settings().end() ? "" : setting->second;
}

std::string getSystemProperty(const std::string& name) { return buildSetting("property." + name); }
