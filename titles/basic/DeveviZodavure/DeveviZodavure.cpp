// Presents carry coins that are drawn anew for every spin. A line of them pays their sum.

#include "stage/actions/Actions.h"
#include "titles/common/Title.h"
#include "titles/common/prizes/PrintedPrizes.h"
#include "titles/common/symbols/PrintedSymbol.h"

namespace {

// The reels node creates a ZDSSUymbolSprite for each cell and hands each of them its one
// PrintedPrizes, from which their amounts come. When a matched line has an instant prize,
// getMatchedPrizeAction fades in the arrows on its cells one after another and then runs
// getMatchedActionForOneLine; other lines go straight to the base class. setSymbol puts the arrows
// out again when a sprite gets its next symbol. The pay table, tip and celebration are tied to the
// title by TITLE_DESIGN.
const WhichSymbols ICSymbols{.startingWith = {"I"}};
constexpr Place arrowOnPresent{.tablet = {25, 95}, .phone = {11, 42}};
constexpr Place arrowOnOthers{.tablet = {98, 96}, .phone = {41.5f, 40.5f}};
constexpr float arrowStep = 0.1f; // from one lighting up to the next
constexpr float arrowFade = 0.2f;

TIP(ZDSSUFeature,
    {.name = "SSU.Feature", .width = {450, 210},
     .title = "otitle", .titleAt = {{0, -80}, {0, -45}},
     .content = {Image{.name = "oimg", .at = {{0, 163}, {0, 83}}},
                 Text{.key = "HOTTIP_SSU_FEATURE", .size = {54, 24.3}, .at = {{0, 105}, {0, 53}}}}})

class ZDDeveviZodavurePayTableDialog: public DeclaredPayTable {
public:
    PAY_TABLE_DESIGN({.rows = {{.place = 3}}})

private:
    // Only the presents are more than three.
    Row* createPayTableRowForAny(const Symbols& symbols, std::int64_t value, int count) override
    {
        if (symbols.size() <= 3)
            return DeclaredPayTable::createPayTableRowForAny(symbols, value, count);
        // The presents share one row, made for the count of three; other counts give null. It
        // leaves value out, as the coins differ from spin to spin and no fixed amount would be
        // true.
        if (count != 3)
            return nullptr;
        return makeRow({.pictures = {{.name = "winsanta", .scale = 0.5},
                                     {.name = "helpsymcoins", .scale = 0.5}},
                        .text = "PAYTABLE_SSU_INSTANT_CREDITS", .textScale = 0.9,
                        .layout = paytable::Arranged::overText, .height = 90});
    }
};

CELEBRATION(ZDSSUCelebrationNode,
            {.sound = "ssu_instant_win.caf", .titleDown = {145, 58}, .labelUp = {-20, -10},
             .youveWonAbove = {50, 23}, .coinsBelow = {170, 77}})

class ZDSSUymbolSprite: public PrintedSymbol {
public:
    SYMBOL_LABEL_DESIGN({.font = "instantwinfont", .formatter = sizeFormatter(),
                         .share = {0, 0}, .at = {{94, 95}, {41, 39}}, .maxWidth = {120, 52},
                         .whileSpinning = SymbolLabel::keptSharp})

    bool init(ZDReelsNode* reels, const PrintedPrizes* prizes, Cell cell)
    {
        // setSymbol uses arrow without a null check, so it must not run on this sprite before init
        // has got past the base call and created the picture.
        if (!PrintedSymbol::init(reels, prizes, cell))
            return false;
        arrow = titlePicture(*reels, "winarrowon");
        arrow->setBlend(stage::Blend::Additive);
        arrow->setOpacity(0);
        addChild(arrow);
        return true;
    }

    void setSymbol(std::uint8_t id) override
    {
        PrintedSymbol::setSymbol(id);
        // Sprites get new symbols during their life, so an arrow lit for an earlier prize has to
        // be put out here, or it would show on the next symbol.
        arrow->setOpacity(0);
        arrow->setPosition(ICSymbols.takes(*reelsNode, id) ? arrowOnPresent : arrowOnOthers);
    }

    stage::Node* getArrow() const { return arrow; }

private:
    stage::Sprite* arrow = nullptr; // a child
};

class ZDDeveviZodavureReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"winsanta", "pic1", "pic2", "bar3", "bar2", "bar1",
                              forEachName("I", "winbase")},
                  .upperSymbolsInFront = true,
                  .tunes = {5, 6},
                  .tips = {tipOf<ZDSSUFeature>},
                  .payTable = payTableOf<ZDDeveviZodavurePayTableDialog>,
                  .bigWin = celebratedBy<ZDSSUCelebrationNode>})

    SymbolNode* createSymbolNode(int reel, int row) override
    {
        return stage::create<ZDSSUymbolSprite>(this, &printed, cellAt(reel, row));
    }

    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        using namespace stage;
        if (!prizeOfLine(*this, line, isInstantPrize))
            return DeclaredReelsNode::getMatchedPrizeAction(line);
        Actions arrows;
        for (const auto& [reel, row] : line.cells) {
            // The cast holds because createSymbolNode makes nothing but ZDSSUymbolSprite.
            const auto* const present = static_cast<ZDSSUymbolSprite*>(getSymbolNodeAt(reel, row));
            // The size before the push is the index of the cell: three cells wait 0, 0.1 and 0.2
            // seconds. As each fade takes 0.2 seconds, neighbours overlap and the third arrow is
            // fully lit after 0.4 seconds.
            const float delay = arrowStep * static_cast<float>(arrows.size());
            arrows.push_back(sequence({wait(delay), on(present->getArrow(), fadeIn(arrowFade))}));
        }
        // The lit line would strike their amounts through.
        return sequence({together(arrows), getMatchedActionForOneLine(line)});
    }

private:
    PrintedPrizes printed{*this, {.sameForEqualSymbols = true, .blanksAreDrawn = true}};
};
IN_CATALOGUE(ZDDeveviZodavureReelsNode)

}
