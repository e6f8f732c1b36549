/*
 * Picks the skin whose time has come and finds its downloaded pictures. readConfig builds the list
 * from the tuning values and runs again when a tuning file arrives; until its first call the list
 * is empty. Lookups ask currentSkin anew, so a change of season shows without a reload.
 */
#include "shell/SkinManager.h"

#include "base/Dates.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "remote/StorageNames.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "ui/sheets/AssetNames.h"

#include <cmath>

namespace {

// 365.2425 days of 86400 seconds.
constexpr double averageYear = 31556952;

// A downloaded file's path, or "" when it isn't there (yet).
std::string downloaded(const std::string& name)
{
    const std::string path = udocs(name);
    // An empty name is ruled out so that the documents folder itself can't pass for a file.
    return !name.empty() && stage::files().exists(path) ? path : "";
}

SkinManager::SkinCfg readSkin(const ValueMap& properties)
{
    SkinManager::SkinCfg skin;
    // Kept whole, so that readCfgImgProperty can look up keys that have no field here.
    skin.properties = properties;
    map_get(properties, "StartDateTime", skin.start);
    map_get(properties, "EndDateTime", skin.end);
    map_get(properties, "Folder", skin.folder);
    map_get(properties, "Name", skin.name);
    map_get(properties, "LaunchScreen", skin.launchScreen);
    map_get(properties, "TapParticle", skin.tapParticle);
    return skin;
}

}

SkinManager::SkinManager()
    : fileDownloaded(stage::events().listen("GD_FILE_DOWNLOADED_NOTIFICATION", [this](void* data) {
          const auto& file = *static_cast<const ValueMap*>(data);
          if (isTuningFile(required(file, "FileName").asString()))
              readConfig();
      }))
{
}

SkinManager::~SkinManager() { stage::events().remove(fileDownloaded.get()); }

void SkinManager::readConfig()
{
    // This ends the life of the skins that currentSkin has pointed to; don't keep its result
    // across a reload.
    list.clear();
    const double now = currentDate();
    for (const Value& properties : Defaults::getInstance().skins()) {
        SkinCfg skin = readSkin(properties.asMap());
        if (skin.end < now) {
            // Rounded up to whole years, which puts the end at or after now: a skin that ended 1.5
            // years ago moves by 2 and ends in half a year. Start and end move together, so its
            // length stays.
            const double years = std::ceil((now - skin.end) / averageYear) * averageYear;
            skin.start += years;
            skin.end += years;
        }
        list.push_back(std::move(skin));
    }
}

const SkinManager::SkinCfg* SkinManager::currentSkin() const
{
    const double now = currentDate();
    // Where times overlap, the earlier entry in the list wins.
    for (const SkinCfg& skin : list)
        if (skin.isCurrentAt(now))
            return &skin;
    return nullptr;
}

std::string SkinManager::launchScreenImage() const
{
    return readCfgImgProperty("LaunchScreen", "Default.png");
}

std::string SkinManager::tapParticle() const
{
    const SkinCfg* skin = currentSkin();
    return skin ? downloaded(skin->tapParticle) : "";
}

std::string SkinManager::readCfgImgProperty(const char* key, const std::string& fallback) const
{
    std::string name;
    if (const SkinCfg* skin = currentSkin())
        map_get(skin->properties, key, name);
    // A picture that is named but not downloaded yet counts as none, and the fallback is used.
    const std::string own = name.empty() ? "" : downloaded(Hdname(name));
    if (!own.empty())
        return own;
    return fallback.empty() ? "" : Hdname(fallback);
}
