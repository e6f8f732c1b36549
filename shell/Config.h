#pragma once

#include "base/Singleton.h"
#include "base/Value.h"

#include <map>
#include <string>
#include <vector>

// The options that belong to the device, not to the player: sounds, shares, which machines were
// played here. They stand in "options.cfg"; whoever changes one writes the file when the change
// should stay.
class Config: public AbstractSingleton<Config> {
public:
    void readConfig();
    void writeConfig();
    // Any such file of this device, by its name. A missing one reads as empty; one that is written
    // is the old one or the new one, whatever happens meanwhile.
    static ValueMap readDataFrom(const std::string& name);
    static bool writeData(const ValueMap& data, const std::string& name);

    bool sfx() const { return sfxOn; }
    void setSfx(bool on);
    bool music() const { return musicOn; }
    void setMusic(bool on);
    bool shareStories() const { return sharesStories; }
    void setShareStories(bool on);
    bool optimizeSpace = true;
    bool askForMissingFBReadPermissions = true;
    // The app's version for which the player wants no push notifications; for this run only.
    std::string noNotificationsForVersion;

    // A paid spin of a machine, by its short code; free spins (bet 0) don't count.
    void registerLastPlayedGame(const std::string& shortCode, int bet);
    const std::map<std::string, int>& spinsPerGame() const { return spins; }
    // The last ten machines, oldest first.
    const std::vector<std::string>& lastPlayedGames() const { return lastPlayed; }

protected:
    // What an edition adds to the file; its versions run these first.
    virtual void readConfigFrom(const ValueMap& file);
    virtual void setDefaultValues();
    virtual void writeConfigTo(ValueMap& file) const;

private:
    bool sfxOn = true;
    bool musicOn = true;
    bool sharesStories = false;
    std::map<std::string, int> spins;
    std::vector<std::string> lastPlayed;
};
