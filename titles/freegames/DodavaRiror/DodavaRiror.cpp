// Wilds that carry coins: three or more in view pay their sum, unless the spin wins the free games.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PrintedSymbol.h"

namespace {

// Adds a line of its own for coins won at once, and prints prizes on the symbols.
// gatherMatchedPaylines collects the cells of the instant prizes after the base class has gathered
// its lines, and adds them under instantWinLineIndex only when no bonus prize matched. If one did,
// getMatchedPrizeAction joins the same cells to the award line instead. The member printed is
// handed to the sprites, and is set to void the sum in the same case.
constexpr std::uint8_t anyWild = 1; // they share one picture
constexpr int instantWinLineIndex = ZDReelsNode::ownLine(1);

TIP(ZDJGPFeature,
    {.name = "JGP.Feature", .width = {400, 170}, .height = {180, 85},
     .content = {Column{.items = {Text{.key = "HOTTIP_JGP_BONUS",
                                       .onMarkers = {{.name = "scatter", .scale = 0.6}}},
                                  Image{.name = "otitlefg"}},
                        .y = {116, 54}}}})

PAY_TABLE(ZDDodavaRirorPayTableDialog,
          {.wilds = {.startingWith = {"I"}},
           .singles = {{.when = {.firstIsWild = true}, .show = Show::nothing}},
           .anyOf = {{.when = {.firstIsWild = true}, .show = Show::nothing}},
           .rows = {{.symbols = {anyWild}, .text = "PAYTABLE_JGP_WILD", .centredOnPage = true,
                     .place = 0},
                    {.place = 5},
                    {.symbols = bonusSymbol, .text = "PAYTABLE_JGP_FREEGAMES"}},
           .columnDivider = {.scale = {1, 2}}})

CELEBRATION(ZDJGPCelebrationNode,
            {.sound = "jgp_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {134, 56}, .labelUp = {-4, 0},
             .youveWonAbove = {70, 30}, .coinsBelow = {140, 60}})

PRINTED_SYMBOL(ZDJGPSymbolSprite,
               {.font = "icfont", .formatter = sizeFormatter(), .share = {0.5f, 0.33f},
                .maxWidth = {100, 44}, .whileSpinning = SymbolLabel::keptSharp})

class ZDDodavaRirorReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {forEachName("I", "wild"), "pic1", "pic2", "pic3", "pic4", "pic5",
                              "scatter"},
                  .tunes = {6, 1, 3, 2, 5},
                  .tips = {tipOf<ZDJGPFeature>},
                  .payTable = payTableOf<ZDDodavaRirorPayTableDialog>,
                  .bigWin = celebratedBy<ZDJGPCelebrationNode>,
                  .extraLines = {isBonusPrize, ExtraLines::firstAfterLines}})

    FREE_GAMES_DESIGN({.startMessage = {withAward}, .moreMessage = {withAward},
                       .award = isBonusPrize,
                       .look = {.background = true, .borders = true, .mainBorders = "main",
                                .in = withAward, .out = afterLastPrizes},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDJGPCelebrationNode>})

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        // The sprite gets the address of the shared printed prizes, a member of this node,
        // together with its own cell.
        return stage::create<ZDJGPSymbolSprite>(this, &printed, cellAt(reel, row));
    }

    void gatherMatchedPaylines() override
    {
        // Comes first, so that the own line is added to what the base class has gathered.
        FreeGamesReelsNode::gatherMatchedPaylines();
        const std::vector<Cell> instant = cellsOfPrizes(*this, isInstantPrize);
        // With no instant prize there are no cells and no line. With one beside a bonus prize the
        // line is left out, and its cells pulse with the award.
        if (!instant.empty() && matchedPrizes(*this, isBonusPrize).empty())
            matchedPaylines.addMatching(instantWinLineIndex, instant);
    }

    // The wilds that the bonus has cost their win pulse with its scatters.
    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        if (!freeGames.isAwardLine(line))
            return FreeGamesReelsNode::getMatchedPrizeAction(line);
        std::vector<Cell> cells = cellsOfPrizes(*this, isInstantPrize);
        // The scatters go in front of the wilds: three of each give one pulse of six cells.
        // Without an instant prize the list is just the line's own cells.
        cells.insert(cells.begin(), line.cells.begin(), line.cells.end());
        return getMatchedActionForOneLine({line.line, cells});
    }

private:
    // The voided sum has to agree with gatherMatchedPaylines, which leaves the instant line out
    // beside a bonus.
    PrintedPrizes printed{*this, {.blanksAreDrawn = true, .bonusVoidsSum = true}};
};
IN_CATALOGUE(ZDDodavaRirorReelsNode)

}
