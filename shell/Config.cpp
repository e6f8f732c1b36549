/*
 * Keeps the device's options in memory and moves them to and from a file in the documents folder.
 * Reading and writing go through a ValueMap, which an edition can extend by overriding the
 * protected methods. The switches for sound, music and shares take effect and send an event at
 * once, but reach the file only with writeConfig.
 */
#include "shell/Config.h"

#include "base/Lookup.h"
#include "platform/android/CurrentDevice.h"
#include "shell/SoundManager.h"
#include "stage/device/Files.h"

namespace {

const char* const fileName = "options.cfg";
constexpr std::size_t rememberedGames = 10;

}

void Config::readConfig()
{
    const ValueMap file = readDataFrom(fileName);
    if (file.empty())
        setDefaultValues();
    else
        readConfigFrom(file);
}

void Config::writeConfig()
{
    // Starts empty, so a key in the old file that no writeConfigTo sets is gone afterwards.
    ValueMap file;
    writeConfigTo(file);
    writeData(file, fileName);
}

ValueMap Config::readDataFrom(const std::string& name)
{
    const std::string path = udocs(name);
    return stage::files().exists(path) ? stage::files().readMap(path) : ValueMap();
}

bool Config::writeData(const ValueMap& data, const std::string& name)
{
    return stage::files().writeMap(udocs(name), data);
}

void Config::setSfx(bool on)
{
    sfxOn = on;
    SoundManager::getInstance().muteSfx(!on);
    CurrentDevice::forceDispatchEvent("Config.sfx");
}

void Config::setMusic(bool on)
{
    musicOn = on;
    SoundManager::getInstance().muteMusic(!on);
    CurrentDevice::forceDispatchEvent("Config.music");
}

void Config::setShareStories(bool on)
{
    sharesStories = on;
    CurrentDevice::forceDispatchEvent("Config.shareStories");
}

void Config::registerLastPlayedGame(const std::string& shortCode, int bet)
{
    if (bet <= 0)
        return;
    // Moves a machine played before to the end: after A, B, C a spin of A leaves B, C, A.
    std::erase(lastPlayed, shortCode);
    lastPlayed.push_back(shortCode);
    while (lastPlayed.size() > rememberedGames)
        lastPlayed.erase(lastPlayed.begin());
    // Counts stay for machines that have dropped out of the last ten.
    ++spins[shortCode];
    writeConfig();
}

// An empty map makes each option fall back to its default below. The call names Config, so an
// edition's override isn't run from here.
void Config::setDefaultValues() { Config::readConfigFrom({}); }

void Config::readConfigFrom(const ValueMap& file)
{
    optimizeSpace = valueOr(file, "OptimizeSpace", true);
    // Goes through the setter so that the sound follows the file; the event is sent even when
    // nothing changed.
    setSfx(valueOr(file, "SFX", true));
    setMusic(valueOr(file, "Music", true));
    setShareStories(valueOr(file, "ShareStories", false));
    askForMissingFBReadPermissions = valueOr(file, "AskForMissingFBReadPermissions", true);
    spins.clear();
    for (const auto& [shortCode, count] : valueOr(file, "SpinsPerGame", ValueMap()))
        spins[shortCode] = count.asInt();
    lastPlayed.clear();
    for (const Value& shortCode : valueOr(file, "LastPlayedGames", ValueList()))
        lastPlayed.push_back(shortCode.asString());
}

void Config::writeConfigTo(ValueMap& file) const
{
    // The keys must match those in readConfigFrom, or the option returns to its default at the
    // next start.
    file["OptimizeSpace"] = optimizeSpace;
    file["SFX"] = sfxOn;
    file["Music"] = musicOn;
    file["ShareStories"] = sharesStories;
    file["SpinsPerGame"] = ValueMap(spins.begin(), spins.end());
    file["LastPlayedGames"] = ValueList(lastPlayed.begin(), lastPlayed.end());
}
