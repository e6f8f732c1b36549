#pragma once

#include "slot/machine/features/BetBanners.h"
#include "slot/machine/features/Feature.h"

#include <map>
#include <memory>

// A machine's features by their ids, from 0. They take turns in showing their tips.
class Features {
public:
    explicit Features(ZDReelsNode& reels): banners(reels), reels(reels) {}

    // Has the reels build the feature when there is none of that id yet.
    void setMinBetForFeature(int totalBet, int id);
    Feature* getFeature(int id) const; // null for an unknown one
    bool isFeatureEnabled(int id) const;
    void minBetForFeatureBetChanged(int totalBet);
    void betRaised(int totalBet);

    // One more result: a tip is due at the first, and then after every 25, once one wins nothing.
    void checkAndShowInitialTip();
    void hideAllInitialTips();
    // Also the one that the tournament's panel shows to newcomers: a bonus needs the place.
    void hideAllTips();

    BetBanners banners;

private:
    bool canShowInitialTip() const;

    ZDReelsNode& reels;
    std::map<int, std::unique_ptr<Feature>> byId;
    int nextTip = 0;
    int resultsUntilTip = 0;
};
