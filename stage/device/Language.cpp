/*
 * Keeps the device's language, found by matching a locale's leading code against a table.
 */
#include "stage/device/Language.h"

#include "base/Strings.h"

#include <algorithm>
#include <iterator>

namespace stage {
namespace {

constexpr const char* codes[]
    = {"en", "zh", "fr", "it", "de", "es", "nl", "ru", "ko", "ja", "hu"}; // in the enum's order

Language deviceLanguage = Language::English;

}

void setDeviceLanguage(const std::string& locale)
{
    const std::string code = toLower(locale.substr(0, locale.find_first_of("_-.@")));
    // A code that isn't listed gives the end, index 11, which is Language::Other.
    deviceLanguage = static_cast<Language>(std::ranges::find(codes, code) - std::begin(codes));
}

Language getDeviceLanguage() { return deviceLanguage; }

}
