// Presents on the centre row open and fly into a sack, which is won when its meter is full.

#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/celebrations/FountainCelebration.h"
#include "titles/pots/VizevIzavivorov/CoinMeterReelsNode.h"

namespace {

// Supplies the pictures, timings and celebration for a machine whose play is run by
// CoinMeterReelsNode. The reels class hands its design to that base and fills in two steps:
// showLanded opens a present on its cell, and createPotCelebration makes the dialog for a won pot.
// The dialog adds a sack that rises with a fountain of coins in it. Symbol 6 in the pay table is
// the present, the sixth name in the title's list.
PAY_TABLE(ZDDivozozOdevozPayTableDialog,
          {.rows = {{.symbols = {6}, .text = "PAYTABLE_ZERERED_FEATURE", .symbolsScale = 0.8}}})

class ZDRRCelebrationNode: public FountainCelebration {
public:
    const char* dialogName() const override { return "ZDRRCelebrationNode"; }

    FountainDesign design() const override
    {
        return {.sound = "rr_featuremusic.caf", .glowColor = {0, 255, 0},
                .digits = "rr_s_f1numbers.png", .letterSpacing = {-44, -22},
                .separatorsNarrower = {22, 11}};
    }

    void addProp(const ZDReelsNode& title, stage::Node* parent) override
    {
        constexpr float riseTime = 0.4f;
        const float rise = pick(276.0f, 107.5f);
        // All parts hang on this one node, so a single action lifts and lowers them together.
        auto* const sack = stage::create<stage::Node>();
        sack->setPosition(pick(276.5f, 174.5f), 0);
        sack->runAction(riseAndSink(rise, riseTime));
        parent->addChild(sack);
        const auto part = [&](const char* picture, Place risen) {
            // Places are given as they are in the sack's parent after the rise, upwards from its
            // zero, and the rise is taken off here. On a tablet the front's upper edge is given as
            // 235.5, starts at 235.5 - 276 = -40.5 and ends at 235.5.
            return titlePicture(title, picture, risen.get() - stage::Vec2(0, rise), {0, 1});
        };
        stage::Sprite* const coins = part("coins/rr_a_potcoins_01.png", {{66.5, 326.5}, {25, 129}});
        stage::Sprite* const front = part("bagtop", {{9, 235.5}, {3.25, 89.75}});
        // The fountain is placed by the front's box, so the front has to be made before it, though
        // it is added later.
        const stage::Rect mouth = front->getBoundingBox();

        // The parts are added from back to front: the fountain and the coins come between the
        // sack's back and its front, so that they seem to be inside.
        sack->addChild(titlePicture(title, "bagback", {}, {0, 1}));
        addFountain(sack, {mouth.center().x, mouth.minY() - pick(50.0f, 25.0f)}, riseTime);
        sack->addChild(coins);
        sack->addChild(front);
        sack->addChild(part("pompomshadow", {{14.5, 220.5}, {5, 84}}));
        sack->addChild(part("pompom", {{-59, 213.5}, {-25, 81}}));
        // The coins stay on their first frame for the 0.4 seconds of the rise, then play 15 frames
        // in one second.
        coins->runAction(stage::sequence(
            {stage::wait(riseTime), titleAnimation(title, "coins/rr_a_potcoins_%02d.png",
                                                   {.last = 15, .perSecond = 15})}));
    }
};

class ZDDivozozOdevozReelsNode: public CoinMeterReelsNode {
public:
    // The place in this list, counted from 1, is the symbol's number; moving the present would
    // also change the pay table's 6.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "bar2", "bar1", "present"},
                  .tunes = {1, 3},
                  .payTable = payTableOf<ZDDivozozOdevozPayTableDialog>})

    ZDDivozozOdevozReelsNode()
        : CoinMeterReelsNode({.bounceFrames = "1/rr_a_bag1_%02d.png",
                              .idleFrames = "2/rr_a_bag2_%02d.png",
                              .y = {54, 22.68}, .opening = 0.68f, .tipAt = 0.5f, .infoAt = 0.22f,
                              .tipTitle = "merrychristmas",
                              .coin = "present", .coinMoved = {.tablet = {3.5, 25.5}},
                              .coinInterval = 0.4f, .fastBounce = 52.5f,
                              .bar = {.y = {51, 21.18}, .length = {338, 150},
                                      .titleInset = {27.25, 11}, .bubblesRipen = false},
                              .banners = {.raised = "rr_b_biggerj_u.png",
                                          .lowered = "rr_b_smallerj_u.png",
                                          .raisedFlyer = "rr_b_biggerj_d.png",
                                          .loweredFlyer = "rr_b_smallerj_d.png",
                                          .sound = "rr_jackpotbanner_in_out.caf"}})
    {
    }

    void showLanded(stage::Sprite* present, int reel) override
    {
        // The opening present would otherwise have the closed symbol behind it. Half the window's
        // height, rounded down, is the centre row: row 1 of 3. resetCoinSprite shows the symbol
        // again when the present takes off.
        symbolSpriteAt(reel, visualWindowHeight() / 2)->setVisible(false); // until it flies
        present->runAction(
            titleAnimation(*this, "rr_a_present_%02d.png", {.last = 19, .perSecond = 15}));
    }

    Dialog* createPotCelebration(std::int64_t prize, const std::function<void()>& end) override
    {
        // The end callback is handed on to the dialog, through which the base class learns that
        // the celebration is over.
        return stage::create<ZDRRCelebrationNode>(*this, prize, end);
    }
};
IN_CATALOGUE(ZDDivozozOdevozReelsNode)

}
