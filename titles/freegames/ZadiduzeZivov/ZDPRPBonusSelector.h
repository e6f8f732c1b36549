#pragma once

#include "shell/dialogs/ZDDialog.h"

#include <set>

class ZDReelsNode;

// One offer of free games.
struct BonusDisplayInfo {
    int freeGames = 0;
    std::set<int> multipliers;
};

// Shows an offer over each reel, and stays until the player has tapped one.
class ZDPRPBonusSelector: public ZDDialog {
public:
    using Chosen = std::function<void(int offer)>; // from 0

    using ZDDialog::init;
    // There are at least as many offers as reels.
    bool init(ZDReelsNode& title, const std::vector<BonusDisplayInfo>& offers, Chosen chosen);

    void open(stage::Node* parent = nullptr) override;
    void close() override;
    stage::ColorF backgroundColor() const override { return {stage::Color::black, 200}; }
    const char* dialogName() const override { return "ZDPRPBonusSelector"; }

private:
    bool addOffer(ZDReelsNode& title, const BonusDisplayInfo& offer, stage::Vec2 place);
    void addMultipliers(ZDReelsNode& title, const std::set<int>& multipliers, stage::Vec2 place);
    void selected(int offer);

    Chosen chosen; // until the first tap
    int music = 0;
    std::vector<stage::Node*> glows; // children, one for each offer
};
