#pragma once

#include "base/Singleton.h"

#include <string>

// The campaigns: offers that run for some days for some players.
class CampaignManager: public AbstractSingleton<CampaignManager> {
public:
    // Adds the current campaign to the start-up pop-ups.
    void registerPopUp() {}

    // Gifts of the backend stand among the names of campaigns with braces around their ids.
    static bool isReengagePromo(const std::string& name)
    {
        return !name.empty() && name.front() == '{' && name.back() == '}';
    }
    static std::string decorateReengagePromo(const std::string& id) { return "{" + id + "}"; }
    static std::string undecorateReengagePromo(const std::string& name)
    {
        return name.size() < 2 ? std::string() : name.substr(1, name.size() - 2);
    }
};

class ZDCampaignManager: public SingletonImpl<ZDCampaignManager, CampaignManager> {};
