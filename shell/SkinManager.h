#pragma once

#include "base/Singleton.h"
#include "base/Value.h"
#include "stage/Counted.h"

#include <string>
#include <vector>

namespace stage {
class EventListener;
}

// Dresses the game for a season: another loading screen, a particle under the finger. The skins
// come with the tuning values, their pictures by download; without them the game looks as shipped.
class SkinManager: public Singleton<SkinManager> {
public:
    struct SkinCfg {
        double start = 0; // seconds since 1970
        double end = 0;
        std::string folder;
        std::string name;
        std::string launchScreen;
        std::string tapParticle;
        ValueMap properties;

        bool isCurrentAt(double time) const { return start <= time && time <= end; }
    };

    SkinManager();
    ~SkinManager() override;

    // Takes the skins of the tuning values; one that is over comes back every year.
    void readConfig();
    const std::vector<SkinCfg>& skins() const { return list; }
    // The first whose time it is; null when there is none.
    const SkinCfg* currentSkin() const;

    virtual std::string launchScreenImage() const;
    virtual std::string tapParticle() const; // "" for none
    // Any other picture that skins may name under a key.
    std::string readCfgImgProperty(const char* key, const std::string& fallback) const;

private:
    std::vector<SkinCfg> list;
    stage::Ref<stage::EventListener> fileDownloaded;
};
