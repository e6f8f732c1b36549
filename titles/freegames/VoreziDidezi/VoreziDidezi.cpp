// A wild on the first reel lights the others, and all of them nudge the best prize onto the line.

#include "slot/engine/PrizePattern.h"
#include "slot/engine/Slot.h"
#include "stage/actions/Actions.h"
#include "stage/nodes/ClipNode.h"
#include "stage/nodes/Sprite.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/reels/Nudge.h"
#include "titles/common/symbols/BadgedSymbol.h"

#include <algorithm>

namespace {

// Nudges the reels so that a prize lands on the centre row when the first reel shows a wild.
// calculateNudgeAmounts looks for the wild, picks the prize and sets each reel's shift; it must
// run before the first reel bounces, since reelBounced reads firstReelHasWild to light the glows
// behind the other reels. allReelsStopped puts them out before the inherited nudge goes on. The
// reels node owns the nudge and otherwise holds declarations and makes the badged symbols.
const WhichSymbols WildSymbols{.startingWith = {"W"}};
constexpr float glowSeconds = 0.2f;

TIP(ZDNASFeature,
    {.name = "NAS.Feature", .width = {440, 200},
     .title = "otitlefeat", .titleAt = {{0, -5}, {0, -5}},
     .content = {Text{.key = "HOTTIP_NAS_FEATURE", .size = {54, 24.3}, .at = {{0, 66}, {0, 33}}}}})

PAY_TABLE(ZDVoreziDideziPayTableDialog,
          {.anyOf = {{.when = {.atLeast = 4}, .show = Show::firstSymbol}},
           .multipliers = noMultiplierRows,
           .rows = {{.symbols = {1}, .text = "PAYTABLE_NAS_MULTIPLIER", .scale = 0.9},
                    {.text = "PAYTABLE_NAS_FEATURE", .scale = 0.9}}})

CELEBRATION(ZDNASCelebrationNode,
            {.sound = "zd_big_win.caf", .delay = Delay::afterPrizes(3), .titleDown = {88, 38},
             .youveWonAbove = {80, 33}, .coinsBelow = {160, 77}, .coins = "pcoin"})

BADGED_SYMBOL(ZDNASSymbol,
              {.value = numberAfter("Wx"), .picture = "multipx",
               .share = {0, 0}, .at = {{96, 28}, {40, 11}}, .keptSharp = true})

class NASWithNudge: public Nudge {
public:
    explicit NASWithNudge(ZDReelsNode& reels): Nudge(reels, {.sound = "nas_nudge.m4a"}) {}

    void draw() override
    {
        Nudge::draw();
        for (int reel = 1; reel < reels.visualWindowWidth(); ++reel) {
            stage::RectClip* const clip = reels.clippingRectangle(reel);
            stage::Sprite* const glow
                = titlePicture(reels, "greelexpecting", clip->getClippingRegion().center());
            glow->setOpacity(0);
            clip->addChild(reelGlows.emplace_back(glow), -1);
        }
    }

    void reelBounced(int reel) override
    {
        if (reel == 0 && firstReelHasWild)
            fadeGlowsTo(255);
    }

    void allReelsStopped(const Done& stopped) override
    {
        fadeGlowsTo(0);
        Nudge::allReelsStopped(stopped);
    }

private:
    using Symbols = std::vector<std::uint8_t>;

    bool calculateNudgeAmounts() override
    {
        const Symbols wilds = WildSymbols.of(reels);
        firstReelHasWild = lowestRowWith(wilds, 0).has_value();
        // firstReelHasWild is already set here, so the glows light up even if no prize is found or
        // no reel has to move.
        const PrizePattern* const target = firstReelHasWild ? bestPattern() : nullptr;
        if (!target)
            return false;
        // With a centreRow of 1, a symbol found on row 0 gives 1 and one on row 2 gives -1. A reel
        // without the symbol falls back on centreRow, so its amount is 0 and it stays.
        for (int reel = 0; reel < std::ssize(nudgeAmounts); ++reel)
            nudgeAmounts[reel] = centreRow
                - lowestRowWith(reel == 0 ? wilds : target->symbols(), reel).value_or(centreRow);
        return anyReelMoves();
    }

    // The first of those that pay most for three, and that two further reels show.
    const PrizePattern* bestPattern() const
    {
        const PrizePattern* best = nullptr;
        std::int64_t most = 0;
        for (const PrizePattern* pattern : patternsOf(*getSlot())) {
            const std::int64_t value = payFor(*getSlot(), *pattern, 3);
            // Of values 20, 50 and 50 the first 50 is kept, as a later one must pay more; a
            // pattern that pays nothing can't beat the initial 0. Two further reels and the wild
            // on the first make up the three that were priced.
            if (pattern->kind() != PrizePattern::Scatter && value > most
                && furtherReelsWith(pattern->symbols()) >= 2) {
                best = pattern;
                most = value;
            }
        }
        return best;
    }

    int furtherReelsWith(const Symbols& symbols) const
    {
        int count = 0;
        // has_value adds 0 or 1, so a reel that shows the symbols twice still counts once.
        for (int reel = 1; reel < getSlot()->window().width(); ++reel)
            count += lowestRowWith(symbols, reel).has_value();
        return count;
    }

    std::optional<int> lowestRowWith(const Symbols& symbols, int reel) const
    {
        // Rows are searched from rowTo back to rowFrom, both included, so among several matches
        // the one with the highest number wins.
        for (int row = rowTo; row >= rowFrom; --row)
            if (std::ranges::count(symbols, symbolAt(reels, reel, row)) > 0)
                return row;
        return {};
    }

    void fadeGlowsTo(int opacity)
    {
        for (stage::Node* glow : reelGlows) {
            // A fade still under way would otherwise go on beside the new one and pull at the same
            // opacity.
            glow->stopAllActions();
            glow->runAction(stage::fadeTo(glowSeconds, opacity));
        }
    }

    bool firstReelHasWild = false;
    std::vector<stage::Node*> reelGlows; // behind the symbols of all reels but the first
};

class ZDVoreziDideziReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {forEachName("W", "wild"), "7cyan", "7red", "bar2", "bar1", "bonus"},
                  .tunes = {6, 1, 3, 2, 5},
                  .tips = {tipOf<ZDNASFeature>},
                  .payTable = payTableOf<ZDVoreziDideziPayTableDialog>,
                  .bigWin = celebratedBy<ZDNASCelebrationNode>,
                  .extraLines = {isBonusOrScatterPrize}})

    FREE_GAMES_DESIGN({.bigWinsInGames = false,
                       .celebration = celebrationOf<ZDNASCelebrationNode>})

    SymbolNode* createSymbolNode(int, int) override { return stage::create<ZDNASSymbol>(this); }

private:
    NASWithNudge nudge{*this};
};
IN_CATALOGUE(ZDVoreziDideziReelsNode)

}
