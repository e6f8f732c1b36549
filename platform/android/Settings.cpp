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

std::string trimmed(const std::string& text)
{
    constexpr const char* spaces = " \t\r";
    const std::size_t start = text.find_first_not_of(spaces);
    return start == text.npos ? "" : text.substr(start, text.find_last_not_of(spaces) - start + 1);
}

}

void readBuildSettings(const std::string& file)
{
    settings().clear();
    for (const std::string& line : tokenize(readFile(file), "\n"))
        if (const std::size_t equals = line.find('=');
            equals != line.npos && !line.starts_with('#'))
            settings()[trimmed(line.substr(0, equals))] = trimmed(line.substr(equals + 1));
}

std::string buildSetting(const std::string& name)
{
    const auto setting = settings().find(name);
    return setting == settings().end() ? "" : setting->second;
}

std::string getSystemProperty(const std::string& name) { return buildSetting("property." + name); }
