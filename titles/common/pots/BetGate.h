#pragma once

#include "slot/machine/course/Mechanism.h"
#include "stage/Counted.h"
#include "titles/common/art/Measure.h"

#include <string>

namespace stage {
class Node;
}

class Feature;

struct BetGateDesign {
    // They fly across the reels when a change of the bet has made the pot larger or smaller.
    struct Banners {
        Measure y{148, 74};
        // Whole names in the title's sheet; without them the common banners fly.
        std::string raised{};
        std::string lowered{};
        std::string raisedFlyer{};
        std::string loweredFlyer{};
        std::string sound = "zd_jackpotbanner_in_out.caf";
    };

    std::string key = "MinimumBet"; // of the definition: a total bet
    std::vector<int> features{0}; // that count from there; the first one asks for a higher bet
    std::string onSound{}; // "%s" is the short code
    std::string offSound{};
    std::optional<Banners> banners{};

    std::function<void()> opened{}; // by a change of the bet
    std::function<void()> asked{}; // the tip that asks for a higher bet has come up
};

// Something that counts only from a minimum bet on, to which the machine raises the bet when it
// opens. Below it its pictures are grey, and each change of the bet brings the feature's tip that
// asks for more, until the next play.
//
//     BetGate gate{*this, {.onSound = "some_featureoon.caf", .banners = BetGateDesign::Banners{}}};
//
//     gate.greys(box.node());                    // in `drawWithTournament`
//     gate.buildUsualTips(...);                  // unless the title declares its own
class BetGate: public Mechanism {
public:
    BetGate(ZDReelsNode& reels, BetGateDesign design = {});
    ~BetGate() override;

    int minimumBet() const { return minimum; }
    bool isOpen() const;
    Feature& feature() const; // once the reels are drawn
    // The feature's two tips and its button, "info"; pictures have the short names of
    // TitlePictures.h.
    void buildUsualTips(stage::Vec2 tip, stage::Vec2 button, const std::string& title,
                        const std::string& symbol) const;
    // The same on a pot's title, with the button beside it.
    void buildUsualTips(const stage::Node& potTitle, const stage::Node& plate,
                        const std::string& title, const std::string& symbol) const;
    // The node with all pictures and labels below it.
    void greys(stage::Node* node);
    void greys(const std::vector<stage::Node*>& nodes);

    void readDefinition(const Definition& definition) override;
    void draw() override;
    void entered() override;
    void betChanged() override;
    void willPlay() override;

private:
    void buildBanners(const BetGateDesign::Banners& banners);
    void updateLook();

    BetGateDesign design;
    int minimum = 0;
    bool hasEntered = false;
    bool grey = false;
    std::vector<stage::Ref<stage::Node>> greyable;
};

// For the `number` of a tip's text: that of the title's first feature.
std::int64_t minimumBetOf(const ZDReelsNode& title);
