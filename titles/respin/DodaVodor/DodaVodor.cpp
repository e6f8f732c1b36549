// The feature symbol in the centre gives one respin that is sure to win.

#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/respins/HeldReels.h"

namespace {

// Gives one respin when the feature symbol stands in the centre, and chooses its stops so that a
// prize from a list in the definition comes up. linesGathered holds the centre and, if possible,
// one outer reel; on the respin, placeStops looks for stops of a free reel that win with the
// others. When that respin's lines are gathered, linesGathered lets the reels go. The title asks
// the same object whether a respin is running, for its delay and its win display.
constexpr std::uint8_t featureSymbol = 1;
// One past the eight named symbols, so it has no picture of its own.
constexpr std::uint8_t blank = 9;
constexpr int leftReel = 0;
constexpr int rightReel = 2;
// A line number of the title's own, by which lineAction recognises the feature.
constexpr int featureLine = ZDReelsNode::ownLine(31);
constexpr float respinDelay = 0.5f;

PAY_TABLE(ZDDodaVodorPayTableDialog,
          {.wilds = {.ids = {featureSymbol}, .startingWith = {"W"}},
           .anyOfLayout = {.zigzags = {{.atLeast = 4, .atMost = 4, .step = 11.5f,
                                        .first = -10, .second = 15}}},
           .multipliers = {.row = {.text = "PAYTABLE_SYMBOL_IS_WILD_AND_MULTIPLIES_SHORT",
                                   .symbolScale = 0.3}},
           .rows = {{.symbols = {featureSymbol}, .text = "PAYTABLE_DODAVODOR"}}})

class SafeRespin: public HeldReels {
public:
    explicit SafeRespin(ZDReelsNode& reels): HeldReels(reels, {}) {}

    void readDefinition(const Definition& definition) override
    {
        // The outer reels are addressed by fixed numbers, so a narrower window is refused before
        // it is used.
        definition.require(reels.visualWindowWidth() > rightReel, "window", "needs three reels");
        safePrizes = definition.weightedSymbols("DodaVodorSymbols", '#');
        reels.blankSymbol = blank;
    }

    void linesGathered(MatchedPaylines& lines) override
    {
        // A respin ends here whatever its centre shows. The feature symbol is still held there, so
        // without the first test each respin would give another.
        if (respinning() || centreSymbol(reels) != featureSymbol)
            return release();
        awardRespins(reelsToHold());
        // Adds the centre cell as a line, so the feature symbol is shown like a win although it
        // pays on no pay line here.
        lines.addMatching(featureLine, {cellAt(centreReel, centreRow)});
    }

    Action* lineAction(const MatchedPaylines::MP& line, Action* shown) override
    {
        if (line.line != featureLine)
            return shown;
        return stage::sequence({titleSoundAction(reels, "sp_featuresymbol.caf"), shown});
    }

private:
    // The centre, and one outer reel that has a symbol on the line.
    Reels reelsToHold() const
    {
        // A blank cannot be part of a win, so only outer reels with a symbol qualify. If both do,
        // one is drawn at random; if neither does, the centre is held alone.
        std::vector<int> filled;
        for (const int reel : {leftReel, rightReel})
            if (symbolAt(reels, reel, centreRow) != blank)
                filled.push_back(reel);
        if (filled.empty())
            return {centreReel};
        return {centreReel, filled[drawBelow(filled.size())]};
    }

    // With an outer reel held, the other one is searched. With the centre alone, a random outer
    // reel is searched, and the remaining one first gets a symbol drawn from the safe prizes.
    void placeStops(std::vector<int>& stops) override
    {
        int searched = isLocked(rightReel) ? leftReel : rightReel;
        if (lockedReels().size() == 1) {
            searched = drawChance(0.5) ? rightReel : leftReel;
            // The outer reels are 0 and 2, so the sum less the searched one gives the other. Its
            // stop must be set before winningStops runs, which tests all the stops together.
            const int other = leftReel + rightReel - searched;
            if (const int stop = findSymbolPos(safePrizes.draw(), other); stop >= 0)
                stops[other] = stop;
        }
        // Without a winning stop the reel keeps the one it was given.
        if (const Weighted<int> winning = winningStops(searched, stops); winning.size() > 0)
            stops[searched] = winning.draw();
    }

    // One for each of the safe prizes that wins on this reel.
    Weighted<int> winningStops(int reel, std::vector<int> stops) const
    {
        Weighted<int> winning;
        for (int prize = 0; prize < safePrizes.size(); ++prize) {
            // The stops are a copy, so trying one prize after another leaves the caller's
            // unchanged. Each winning stop keeps its prize's weight: if weights 5 and 2 win and 3
            // does not, the first is drawn 5 times in 7.
            stops[reel] = findSymbolPos(safePrizes.values[prize], reel);
            if (stops[reel] < 0 || safePrizes.weights[prize] <= 0
                || reelsWinningAt(reels, stops).empty())
                continue;
            winning.values.push_back(stops[reel]);
            winning.weights.push_back(safePrizes.weights[prize]);
        }
        return winning;
    }

    int findSymbolPos(std::uint8_t symbol, int reel) const
    {
        const Reel& strip = reels.getSlot()->reelAt(reel);
        // Looks for the symbol on the centre row, starting at a random place, so that a symbol
        // found several times on the strip does not stop at the same spot each time. Callers take
        // a negative result as not found.
        return stopShowing(strip, symbol, reels.visualWindowHeight() / 2, drawBelow(strip.length()));
    }

    Weighted<std::uint8_t> safePrizes;
};

class ZDDodaVodorReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"feature", "7", "bar3", "bar2", "bar", "wildx3", "wildx2", "wild"},
                  .tunes = {3},
                  .payTable = payTableOf<ZDDodaVodorPayTableDialog>})

    float getPlayDelay() override { return respin.respinning() ? respinDelay : 0; }

    // The respin shows only its own win.
    void repeatBet(bool resetWin) override
    {
        DeclaredReelsNode::repeatBet(resetWin || respin.respinning());
    }

private:
    SafeRespin respin{*this};
};
IN_CATALOGUE(ZDDodaVodorReelsNode)

}
