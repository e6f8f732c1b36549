/*
 * Turns one key into the forms it may have on this device, from the general to the special, so
 * that a reader who lets later hits overwrite earlier ones keeps the most special.
 */
#include "remote/DeviceValues.h"

#include "base/Strings.h"
#include "platform/android/CurrentDevice.h"

std::vector<std::string> deviceForms(const std::string& key)
{
    std::vector<std::string> suffixes{""};
    if (CurrentDevice::isRunningOniPad()) {
        suffixes.emplace_back("-ipad");
        if (CurrentDevice::retinaDisplay())
            suffixes.emplace_back("-ipad-hd");
    } else {
        suffixes.emplace_back("-wd");
        if (CurrentDevice::isRunningOniPhoneX())
            suffixes.emplace_back("-x");
    }
    for (std::string& suffix : suffixes)
        suffix = stringByReplacingOccurrencesOfString(key, "%s", suffix);
    return suffixes;
}
