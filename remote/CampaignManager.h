#pragma once

#include "base/Singleton.h"

#include <cstdint>
#include <string>

// The campaigns: offers that run for some days for some players.
class CampaignManager: public AbstractSingleton<CampaignManager> {
public:
    // Adds the current campaign to the start-up pop-ups.
    void registerPopUp() {}

    // The campaign that gives a product this many coins in place of its usual ones; "" for none.
    std::string campaignAffectingProduct(const std::string&, std::int64_t) { return {}; }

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
