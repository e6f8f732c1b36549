// Coins on the centre row fly into a pot of gold, which is won when its meter is full.

#include "slot/machine/TitleFiles.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/celebrations/FountainCelebration.h"
#include "titles/pots/VizevIzavivorov/CoinMeterReelsNode.h"

namespace {

// Dresses the machine of CoinMeterReelsNode with its own pictures, sounds and celebration. The
// base class runs the play and calls showLanded when a coin lands and createPotCelebration when
// the pot is won. The celebration raises a pot in two parts with a fountain between them. Symbol 6
// in the pay table is the coin, the sixth name in the title's list.
PAY_TABLE(ZDVizevIzavivorovPayTableDialog,
          {.rows = {{.symbols = {6}, .text = "PAYTABLE_LEPRECHAUN_FEATURE", .symbolsScale = 0.8}}})

class ZDLHCelebrationNode: public FountainCelebration {
public:
    const char* dialogName() const override { return "ZDLHCelebrationNode"; }

    FountainDesign design() const override
    {
        return {.sound = "lh_featuremusic.caf", .glowColor = {30, 227, 97},
                .digits = "lp_s_f1numbers.png", .cell = {{96, 136}, {48, 68}},
                .separatorsNarrower = {22, 11}, .shortestRoll = 2, .longestRoll = 5};
    }

    void addProp(const ZDReelsNode& title, stage::Node* parent) override
    {
        const float rise = pick(276.0f, 107.5f);
        const auto addRising = [&](const char* picture, stage::Vec2 topLeft) {
            stage::Sprite* const part = titlePicture(title, picture, topLeft, {0, 1});
            parent->addChild(part);
            // Each part has its own action here, so rise and time must be the same for both or the
            // pot would come apart.
            part->runAction(riseAndSink(rise, 0.6f));
        };
        // The pot's upper edge starts at the parent's zero and is 276 above it after the rise on a
        // tablet.
        addRising("lp_s_f1pot.png", {pick(239.5f, 159.5f), 0});
        // Added between the two parts, so that the fountain is drawn in front of the pot and
        // behind its top.
        addFountain(parent, {layoutSize().width / 2, pick(-50.0f, -25.0f)});
        // The place is given as it is after the rise: the top starts at 215.5 - 276 = -60.5 on a
        // tablet and ends at 215.5.
        addRising("lp_s_f1pottop.png", {pick(285.5f, 180.75f), pick(215.5f, 79.75f) - rise});
    }
};

class ZDVizevIzavivorovReelsNode: public CoinMeterReelsNode {
public:
    // The coin's symbol uses the first frame of the coin's animation, which is also the picture
    // that flies, so a coin over its cell looks just like the symbol.
    TITLE_DESIGN({.symbols = {"wild", "clover", "horseshow", "bar2", "bar1", "lh_a_coin_01.png"},
                  .tunes = {1, 3},
                  .payTable = payTableOf<ZDVizevIzavivorovPayTableDialog>})

    ZDVizevIzavivorovReelsNode()
        : CoinMeterReelsNode({.bounceFrames = "1/lh_a_marmite1_%02d.png",
                              .idleFrames = "2/lh_a_marmite2_%02d.png",
                              .y = {14, 6}, .tipTitle = "potogold",
                              .coin = "lh_a_coin_01.png",
                              .banners = {.raised = "lh_b_biggerj_u.png",
                                          .lowered = "lh_b_smallerj_u.png",
                                          .raisedFlyer = "lh_b_biggerj_u.png",
                                          .loweredFlyer = "lh_b_smallerj_d.png",
                                          .sound = "lh_jackpotbanner_in_out.caf"}})
    {
    }

    std::string gameTextureName() override { return titleSheetNamed("zd_t_vizevizavivorovc"); }

    void showLanded(stage::Sprite* coin, int) override
    {
        // The coin turns once, 9 frames in 0.6 seconds, and vanishes. The symbol below was never
        // hidden and takes its place unnoticed; resetCoinSprite makes the coin opaque again for
        // the flight.
        coin->runAction(stage::sequence(
            {titleAnimation(*this, "lh_a_coin_%02d.png", {.last = 9, .perSecond = 15}),
             stage::fadeOut(0.01f)}));
    }

    Dialog* createPotCelebration(std::int64_t prize, const std::function<void()>& end) override
    {
        return stage::create<ZDLHCelebrationNode>(*this, prize, end);
    }
};
IN_CATALOGUE(ZDVizevIzavivorovReelsNode)

}
