// Six reels on which coins show credits or a pot: enough of them pay all that they show.

#include "slot/engine/MatchedPrizeTable.h"
#include "stage/nodes/ClipNode.h"
#include "titles/common/Title.h"
#include "titles/common/pots/DigitalPotBox.h"
#include "titles/common/pots/PatternPots.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PairedColumns.h"
#include "titles/common/symbols/PrintedSymbol.h"
#include "titles/common/symbols/SymbolMarks.h"
#include "ui/numbers/LabelFormatters.h"

namespace {

constexpr int potCount = 3;
// In the order of the pot numbers, because updateLabel uses a printed pot's number as index:
// number 1 gives the picture jackpotmajor.
const std::string JackpotNames[potCount] = {"mini", "major", "grand"};
// Ids count from 1, and the wild comes first.
constexpr std::uint8_t firstCoin = 2;

TIP(ZDFWFFeature,
    {.name = "FWF.Feature", .width = {410, 190}, .height = {200, 95}, .y = {60, 30},
     .content = {Column{.items = {Image{.name = "ofeattitle"},
                                  Text{.key = "HOTTIP_FWF_FEATURE", .size = {54, 24.3}}},
                        .y = {110, 52}, .gap = {-2, 2}}}})

PAY_TABLE(ZDVediDarididuPayTableDialog,
          {.anyOf = {{.show = Show::nothing}},
           .countWords = CountWordRows{},
           .rows = {{.symbols = {1}, .text = "PAYTABLE_FWF_WILD", .textScale = 0.9,
                     .onMarker = {.name = "icbase", .scale = 0.4}, .width = 330},
                    {.symbols = {firstCoin}, .text = "PAYTABLE_FWF_FEATURE", .textScale = 0.9,
                     .layout = Arranged::onMarker, .lineMarker = '|', .height = 120}},
           .rowsPerColumn = 8, .rowsPerPage = 16})

CELEBRATION(ZDFWFCelebrationNode,
            {.sound = "fwf_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {110, 46}, .youveWonAbove = {80, 37}, .coinsBelow = {160, 67}})

class ZDFWFSymbolSprite: public PrintedSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "icfont", .formatter = labelFormatterWithSeparator,
                         .maxWidth = {90, 38}, .whileSpinning = SymbolLabel::keptSharp})

protected:
    void updateLabel() override
    {
        PrintedSymbol::updateLabel();
        const PrintedPrize* const prize = getPrize();
        const bool isPot = prize && prize->kind == PrintedPrize::pot;
        // Called on every update, also without a pot, so that a sprite whose symbol changes does
        // not keep an old badge. The names are looked up only for a pot, whose number must lie
        // below potCount.
        jackpotImages.show(*reelsNode, *this,
                           isPot ? "jackpot" + JackpotNames[prize->number()] : "");
    }

private:
    SymbolMarks jackpotImages;
};

class ZDVediDarididuReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", forEachName("I", "icbase"), "pic1", "pic2", "pic3", "pic4",
                              "royala", "royalk", "royalq", "royalj", "royal10", "royal9"},
                  .rows = {.firstUp = {-60, -30}, .furtherApart = {-30, -15}},
                  .tunes = {6, 5, 1, 2, 3},
                  .tips = {tipOf<ZDFWFFeature>},
                  .payTable = payTableOf<ZDVediDarididuPayTableDialog>,
                  .bigWin = celebratedBy<ZDFWFCelebrationNode>,
                  .extraLines = {isCreditPrize}})

    void createSymbols() override
    {
        // The clipping rectangles must be there before they can be ordered. With six columns they
        // get 6 down to 1, so a symbol that is too wide covers its right neighbour and not its
        // left one.
        DeclaredReelsNode::createSymbols();
        for (int reel = 0; reel < visualWindowWidth(); ++reel) // each over those after it
            clippingRectangle(reel)->setLocalZ(visualWindowWidth() - reel);
    }

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        // The sprites and potOf read the same printed member, so a badge that is seen is also the
        // one that can win.
        return stage::create<ZDFWFSymbolSprite>(this, &printed, cellAt(reel, row));
    }

private:
    // The last of the badges on its cells.
    int potOf(const MatchedPrize& prize) const
    {
        // Badges 0, 2, 1 along the cells give pot 1. A prize that is not an instant one wins no
        // pot, whatever its cells show, and the test for an empty list keeps back() from being
        // called on nothing.
        const std::vector<int> shown = printed.potsAt(cellsOf(&prize));
        return isInstantPrize(prize) && !shown.empty() ? shown.back() : -1;
    }

    PairedColumns columns{*this};
    PrintedPrizes printed{*this, {.kinds = {.pots = potCount}}};
    // The box and the jackpots below are built from pots, so it must stay above them.
    Pots pots{*this, {.count = potCount, .totalBetsIn = "PotBases"}};
    DigitalPotBox box{pots, {}};
    // The sign is shared with big wins, but its declared wait for the prizes is replaced by 0 for
    // a pot. Of several prizes with a pot the last one counts, just as the last badge does within
    // a prize.
    PatternPots jackpots{pots, {.celebration = celebrationOf<ZDFWFCelebrationNode>,
                                .delay = Delay::of(0), .ofSeveral = PatternPotsDesign::last,
                                .potOf = [this](const MatchedPrize& prize) { return potOf(prize); },
                                .paysBase = true}};
};
IN_CATALOGUE(ZDVediDarididuReelsNode)

}
