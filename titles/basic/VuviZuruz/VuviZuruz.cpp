// Now and then all reels, or all but one, glow and spin as one: they stop on the same symbols.

#include "base/Strings.h"
#include "slot/engine/Slot.h"
#include "slot/machine/SpinAction.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/Title.h"
#include "titles/common/reels/GlowBorders.h"
#include "titles/common/reels/Stops.h"
#include "ui/symbols/SymbolNode.h"

#include <cmath>

namespace {

using namespace stage;

// What the weights of the definition stand for; any further one is `allReels` too.
enum Mirroring { noReel, allButOne, allReels };
// Shared by all mirrored reels so that they turn alike; a free reel gets 0.
constexpr int mirroredOrder = 3; // eight laps

TIP(ZDJQFeature0,
    {.name = "JQ.Feature0", .width = {446, 210}, .y = {55, 20},
     .title = "otitlefeature", .titleAt = {{0, -4}, {0, -5}},
     .content = {Text{.key = "HOTTIP_JQ_FEATURE", .at = {{0, 94}, {0, 47}}, .lineStep = {34, 17}}}})

PAY_TABLE(ZDVuviZuruzPayTableDialog, {})

CELEBRATION(ZDJQCelebrationNode,
            {.sound = "jq_total_bonus_win.caf", .titleDown = {130, 53}, .labelUp = {-20, -13},
             .youveWonAbove = {55, 26}, .coinsBelow = {170, 82}, .baseScale = 1.1f})

class ZDVuviZuruzReelsNode: public DeclaredReelsNode<> {
public:
    // Each symbol is followed by its look on a mirrored reel.
    TITLE_DESIGN({.symbols = {"wild", "wildfeat", "7green", "7greenfeat", "7red", "7redfeat",
                              "7yellow", "7yellowfeat", "pic1", "pic1feat", "pic2", "pic2feat"},
                  .tunes = {2, 3, 5},
                  .tips = {tipOf<ZDJQFeature0>},
                  .payTable = payTableOf<ZDVuviZuruzPayTableDialog>,
                  .bigWin = celebratedBy<ZDJQCelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        DeclaredReelsNode::readDefinition(definition);
        for (const std::string& entry : definition.list("MirroredReelsWeights")) {
            const double weight = utils::atof(entry);
            // Weights that are negative or not finite count as 0, so entries of 70, -5 and inf
            // become 70, 0 and 0.
            mirroredReelsWeights.push_back(std::isfinite(weight) ? std::max(weight, 0.0) : 0);
        }
        // This also holds for an empty list. The single weight 1 then belongs to `noReel`, and no
        // play is mirrored.
        if (std::ranges::none_of(mirroredReelsWeights, [](double weight) { return weight > 0; }))
            mirroredReelsWeights = {1};
    }

    void drawWithTournament() override
    {
        DeclaredReelsNode::drawWithTournament();
        for (int reel = 0; reel < visualWindowWidth(); ++reel) {
            Sprite* const glow = titlePicture(
                *this, "jq_a_featreel_01.png",
                {posForReel(reel).x + reelWidth / 2 - reelMargin, reelsBaseY + reelMargin},
                {0.5f, 0});
            // Stretches the glow to the height of the reels; the lower bound of 1 avoids a
            // division by zero for a picture without height.
            glow->setScale(reelsAreaSize.height / std::max(glow->getContentSize().height, 1.0f));
            glow->setOpacity(0);
            addToSymbolLayer(glow);
            // Added in reel order, because `lightsOf` uses the reel as the index.
            mirrorGlows.push_back(glow);
        }
    }

    void willPlay() override
    {
        // Mirroring is cleared here and not when the reels stop, so the stopped symbols keep their
        // mirrored look until the next play.
        mirrored.reset();
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            for (Node* light : lightsOf(reel)) {
                // The glow's animation repeats for ever and a fade may still be running; both must
                // end before the opacity is set, or a fade would overwrite it.
                light->stopAllActions();
                light->setOpacity(0);
            }
        // The drawn index is the kind of mirroring: 0 mirrors nothing, 1 leaves one random reel
        // free, 2 or more mirrors all. The -1 matches no reel, so none is left free.
        if (const int mirroring = drawByWeight(mirroredReelsWeights); mirroring != noReel)
            mirrorAllBut(mirroring == allButOne ? drawBelow(visualWindowWidth()) : -1);
    }

    void setSpinOrder() override
    {
        if (mirrored.none())
            return DeclaredReelsNode::setSpinOrder();
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            getSpinAction(reel)->setSpinOrder(isReelMirrored(reel) ? mirroredOrder : 0);
    }

    void selectStartSpinPositions() override
    {
        // The inherited choice comes first, as it sets the position that the mirrored reels then
        // copy from the source reel.
        DeclaredReelsNode::selectStartSpinPositions();
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            if (isReelMirrored(reel))
                column(reel).spinPosition = column(sourceReel).spinPosition;
    }

    std::uint8_t visualSymbolAt(Cell cell) override
    {
        // The flag adds 0 or 1. As each look follows its symbol in the list, a green seven, 3,
        // becomes 4 on a mirrored reel and stays 3 elsewhere.
        return DeclaredReelsNode::visualSymbolAt(cell) + isReelMirrored(cell.first);
    }

    std::uint8_t visualSpinSymbolAt(Cell cell) override
    {
        // The same shift for the symbols that pass while the reel turns, so the look doesn't
        // change when it stops.
        return DeclaredReelsNode::visualSpinSymbolAt(cell) + isReelMirrored(cell.first);
    }

    void setSymbol(std::uint8_t symbol, int reel, int row) override
    {
        DeclaredReelsNode::setSymbol(symbol, reel, row);
        // Comes after the inherited call, so a symbol set during the spin ends up sharp on a
        // mirrored reel.
        if (isReelMirrored(reel))
            getSymbolNodeAt(reel, row)->setBlurred(false);
    }

    void allReelsStopped() override
    {
        DeclaredReelsNode::allReelsStopped();
        // Only the lights go out; `mirrored` stays set, and the glow's animation runs on unseen
        // until `willPlay` stops it.
        for (int reel = 0; reel < visualWindowWidth(); ++reel)
            if (isReelMirrored(reel))
                for (Node* light : lightsOf(reel))
                    light->runAction(sequence({wait(0.1f), fadeOut(0.2f)}));
    }

private:
    bool isReelMirrored(int reel) const { return mirrored[reel]; }
    std::array<Node*, 2> lightsOf(int reel) const
    {
        return {mirrorFrames.at(reel), mirrorGlows[reel]};
    }

    // Draws ordinary stops, then gives every reel but the free one the stop of the source reel.
    // With three reels and stops 12, 7 and 30, a free reel 0 makes them 12, 7, 7, and a free reel
    // 1 makes them 12, 7, 12. The reels stay marked for the spin order, start positions and
    // symbols that are asked for later.
    void mirrorAllBut(int freeReel)
    {
        std::vector<int> stops = drawStops(*this);
        // The source must be a mirrored reel itself, so it moves to 1 when reel 0 is the free one.
        sourceReel = freeReel == 0 ? 1 : 0;
        for (int reel = 0; reel < visualWindowWidth(); ++reel) {
            if (reel == freeReel)
                continue;
            mirrored.set(reel);
            stops[reel] = stops[sourceReel];
            playTitleSound(*this, "jq_feature.caf");
            mirrorFrames.at(reel)->setVisible(true);
            mirrorFrames.at(reel)->runAction(fadeIn(0.3f));
            mirrorGlows[reel]->runAction(fadeIn(0.25f));
            mirrorGlows[reel]->runAction(repeatForever(
                titleAnimation(*this, "jq_a_featreel_%02d.png", {.last = 15, .perSecond = 24})));
        }
        getSlot()->forceReelPosition(stops);
        lockStopButton();
    }

    std::vector<double> mirroredReelsWeights;
    std::bitset<mostReels> mirrored; // until the next play
    // Means something only while a bit of `mirrored` is set.
    int sourceReel = 0;
    GlowBorders mirrorFrames{*this, "featreel"};
    std::vector<Sprite*> mirrorGlows; // in the symbol layer
};
IN_CATALOGUE(ZDVuviZuruzReelsNode)

}
