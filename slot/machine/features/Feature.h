#pragma once

#include "stage/Geometry.h"

#include <string>

class ButtonSprite;
class ZDHotTip;
class ZDReelsNode;

// Something that a machine advertises with a hot tip, and that may count only from a certain bet
// on: then a second tip asks for a higher bet, and a small button brings that tip back. What a
// feature hasn't built it neither shows nor hides.
class Feature {
public:
    Feature(int id, ZDReelsNode& reels);
    virtual ~Feature() = default;
    // Called once, when the minimum is known: the place for tips of its own.
    virtual void build() {}

    // The pictures are frames of the title's sheet. Set the minimum first: the tip names it.
    virtual void init(stage::Vec2 tipPosition, stage::Vec2 infoPosition,
                      const std::string& titleImage, const std::string& contentImage,
                      const std::string& infoImage);
    virtual void buildRaiseBet(stage::Vec2 position, const std::string& titleImage,
                               const std::string& contentImage);
    virtual void buildInitial(stage::Vec2 position, const std::string& titleImage);
    virtual void buildInfoBtn(stage::Vec2 position, const std::string& image);

    bool isFeatureEnabled() const;
    // As far as the bets go.
    void riseBetToEnableFeature();
    void betChanged(int totalBet); // by the player, who hears whether a prize has grown with it
    void betRaised(int totalBet) { lastTotalBet = totalBet; }

    void showInitialTip(bool show);
    // The info button shows in its place as long as the bet is too low.
    void showRaiseBetHotTip(bool show);
    // By the game, since the bet last changed.
    bool riseBetHotTipShown() const { return raiseBetTipShown; }
    ZDHotTip* getHotTipInitial() const { return initialTip; }
    ZDHotTip* getHotTipRaiseBet() const { return raiseBetTip; }

    int minimumBet = 0; // the total bet from which it counts

protected:
    // Hidden, with the point of its arrow on the position.
    ZDHotTip* addTip(const std::string& name, stage::Vec2 position, float width,
                     float height = -1) const;

    const int id;
    ZDReelsNode& reels;
    // Children of the reels.
    ButtonSprite* infoButton = nullptr;
    ZDHotTip* initialTip = nullptr;
    ZDHotTip* raiseBetTip = nullptr;

private:
    ZDHotTip* addUsualTip(const char* kind, stage::Vec2 position, const std::string& title) const;

    int lastTotalBet = 0;
    bool raiseBetTipShown = false;
};
