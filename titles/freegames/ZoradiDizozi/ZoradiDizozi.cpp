// Wilds that pay what they show: the total bet, and in the free games the win that started them.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/PayLine.h"
#include "slot/engine/Slot.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/reels/Stops.h"
#include "titles/common/symbols/LabelledSymbol.h"

namespace {

// Puts a credit value on each wild and keeps it in step with the kind of play. In paid plays the
// label is the total bet; once the free games start it is the win that triggered them, which
// bonusStarted stores and setSymbol reads. The same stored win decides whether the end of the
// games is celebrated. Reading the definition fails without a wild, since the other methods take
// the first wild unchecked.
constexpr int firstLineIndex = 10; // its lines count down from here

TIP(ZDGDNFeature,
    {.name = "GDN.Feature", .width = {410, 190}, .title = "otitlefg", .titleAt = {{0, -5}, {0, -5}},
     .content = {Text{.key = "HOTTIP_GDN_FEATURE", .size = {48, 21.6}, .at = {{0, 72}, {0, 34}}}}})

PAY_TABLE(ZDZoradiDizoziPayTableDialog,
          {.singles = {{.when = {.firstIsWild = true}, .show = Show::nothing}},
           .rows = {{.symbols = firstWild, .text = "PAYTABLE_GDN_INSTANT_COINS"},
                    {.symbols = firstWild, .text = "PAYTABLE_GDN_FEATURE", .symbolsScale = 0.6,
                     .layout = Arranged::onMarker, .lineMarker = '|'}}})

CELEBRATION(ZDGDNCelebrationNode,
            {.sound = "gdn_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {110, 46}, .labelUp = {10, 0},
             .youveWonAbove = {80, 33}, .coinsBelow = {140, 67}})

LABELLED_SYMBOL(ZDGDNSymbolSprite,
                {.font = "wildicfont", .formatter = sizeFormatter(), .share = {0.5f, 0.33f},
                 .maxWidth = {120, 50}, .whileSpinning = SymbolLabel::keptSharp})

bool hasWildBeforeLastReel(ZDReelsNode& title, int stopped)
{
    // With three reels this holds only when stopped is 1, with the last reel still to come. The
    // first reel must also show something other than a blank on the centre row, and the centre
    // must be the wild.
    return stopped + 2 == title.visualWindowWidth()
        && symbolAt(title, 0, centreRow) != title.getBlankSymbol()
        && centreSymbol(title) == title.wildSymbols.front();
}

class ZDZoradiDizoziReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "7green", "7yellow", "bar3", "bar2", "bar"},
                  .tunes = {1, 2, 5},
                  .tips = {tipOf<ZDGDNFeature>},
                  .payTable = payTableOf<ZDZoradiDizoziPayTableDialog>,
                  .bigWin = celebratedBy<ZDGDNCelebrationNode>,
                  .flames = {.reels = {2}, .when = hasWildBeforeLastReel}})

    FREE_GAMES_DESIGN({.total = withTrigger, .startMessage = {}, .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDGDNCelebrationNode>})

    void readDefinition(const Definition& definition) override
    {
        FreeGamesReelsNode::readDefinition(definition);
        // Checked after the base class has read the definition; setSymbol and the flames call
        // front() on this list, which must not be empty.
        definition.require(!wildSymbols.empty(), "paytable", "has no prize of a wild");
    }

    // setSymbol casts every wild's sprite to this type, so the two must change together.
    SymbolNode* createSymbolNode(int, int) override
    {
        return stage::create<ZDGDNSymbolSprite>(this);
    }

    void setSymbol(std::uint8_t symbol, int reel, int row) override
    {
        FreeGamesReelsNode::setSymbol(symbol, reel, row);
        // The base class has placed the symbol by now, so the label goes to the new sprite. Any
        // slot other than the main one counts as free games.
        if (symbol == wildSymbols.front())
            static_cast<ZDGDNSymbolSprite*>(symbolSpriteAt(reel, row))
                ->setValue(getSlot() == mainSlot ? mainSlot->totalBet() : bonusTriggerWin);
    }

    void gatherMatchedPaylines() override
    {
        matchedPaylines.reset();
        for (const MatchedPrize* prize : getSlot()->getMatchedPrizes()->prizes())
            if (!isBonusPrize(*prize))
                matchedPaylines.addMatching(firstLineIndex - prize->payLine->index(),
                                            cellsOf(prize));
    }

    void bonusStarted() override
    {
        // Stored before the base class starts the games, so any wild set from then on shows this
        // win and not an earlier one. The design leaves the start message empty, and it is posted
        // below instead, halfway through the prizes: after 2 seconds of a 4 second sequence.
        bonusTriggerWin = visualWonCredits();
        FreeGamesReelsNode::bonusStarted();
        postCallback([this] { showBonusStartedMessage(); }, prizeSequenceDuration() / 2);
    }

private:
    // The total includes the triggering win, so it must be exceeded: 500 after a trigger of 500 is
    // not celebrated, 650 is.
    bool celebratesTotal() override { return freeGames.total() > bonusTriggerWin; }

    std::int64_t bonusTriggerWin = 0;
};
IN_CATALOGUE(ZDZoradiDizoziReelsNode)

}
