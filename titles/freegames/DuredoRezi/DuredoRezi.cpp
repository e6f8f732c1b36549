// One line over all nine cells, wilds with a multiplier's badge, and free games.

#include "stage/actions/Actions.h"
#include "stage/text/Label.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/reels/Stops.h"
#include "titles/common/symbols/BadgedSymbol.h"
#include "ui/Design.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// Symbol numbers count from 1 in the order of the title's symbol list, which makes the scatter 13.
// The pay table builds its own row for each single prize and adds the free games under the
// scatter's. On the reels, wilds with a multiplier share one base picture and wear a badge with
// the number from their symbol's name. A win is shown on the whole square of nine cells, whichever
// cells its line holds, except for the award of free games, which has no symbol animation.
constexpr std::uint8_t BonusSymbol = 13;
// This fills the pay table's text and nothing else here, so it has to agree with the number of
// games the machine awards.
constexpr int gamesAwarded = 10;

TIP(ZDATWFeature0,
    {.name = "ATW.Feature0", .width = {400, 180},
     .content = {Column{.items = {Image{.name = "oimgfeat"}, Image{.name = "otitlefeat"},
                                  Text{.key = "HOTTIP_ATW_FEATURE_0", .size = {46, 20.7}}},
                        .y = {135, 64}, .gap = {0, 2}}}})

TIP(ZDATWFeature1,
    {.name = "ATW.Feature1", .width = {410, 190},
     .content = {Column{.items = {Text{.key = "HOTTIP_ATW_FEATURE_1", .size = {46, 20.7},
                                       .onMarkers = {{.name = "scatter", .scale = 0.6,
                                                      .anchor = {0.5f, 0.33f}}}},
                                  Image{.name = "otitlefg"}},
                        .y = {104, 48}, .gap = {4, 2}}}})

// "Nine", a large symbol and its prize; where the scatter awards free games, they stand below that.
class ATWPayTablePrizeRow: public ZDPayTablePrizeRow {
public:
    using ZDPayTablePrizeRow::init;
    // The word lies left of the row's origin and the picture and amount to the right of it. The
    // base has to be initialised before children are added, and a picture or amount that can't be
    // made is left out while the row still succeeds.
    bool init(ZDPayTableDialog* dialog, std::uint8_t symbol, std::int64_t credits, int count)
    {
        if (!init())
            return false;
        symbolCount = 1;
        stage::Label* const word = makeText(countWordKey(count), doubledOnTablet({3, 0}),
                                            design::right, pick(50.0f, 22.5f));
        design::shrinkToFit(word, {pick(56.0f, 30.0f), 0}); // the dialog's frame is near
        addChild(word);
        // Symbols are numbered from 1 but the dialog's pictures from 0, so symbol 13 asks for
        // picture 12.
        if (stage::Sprite* picture = dialog->createSymbolSprite(symbol - 1)) {
            picture->setScale(picture->getScale() * 1.4f);
            picture->setAnchorPoint(design::left);
            picture->setPosition(doubledOnTablet({13, 0}));
            addChild(picture);
        }
        if (stage::Label* amount = addCoinsLabel(credits)) {
            amount->setScale(amount->getScale() * 0.9f);
            amount->setPosition(doubledOnTablet({145, 7}));
        }
        // Both conditions matter: with a minimum of three, the scatter's row for two shows its
        // prize without a promise of games.
        if (symbol == BonusSymbol && count >= dialog->getReelsNode()->minFeatureCount)
            addChild(makeText(fillText(LocalizedString("PAYTABLE_ATW_FREEGAMES"), {gamesAwarded}),
                              doubledOnTablet({145, -10}), design::right, pick(42.0f, 18.9f)));
        return true;
    }
};

class ZDDuredoReziPayTableDialog: public DeclaredPayTable {
    // Multiplier rows are switched off, and one row with the first wild explains the wilds
    // together.
    PAY_TABLE_DESIGN({.multipliers = noMultiplierRows,
                      .rows = {{.symbols = firstWild, .text = "PAYTABLE_ATW_WILD",
                                .layout = Arranged::overText, .gap = 6, .height = 95}}})

    Row* createPayTableRowForSingle(std::uint8_t symbol, std::int64_t value, int count,
                                    bool) override
    {
        return stage::create<ATWPayTablePrizeRow>(this, symbol, value, count);
    }
};

CELEBRATION(ZDATWCelebrationNode,
            {.sound = "atw_total_bonus_win.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {100, 42}, .labelUp = {20, 10},
             .youveWonAbove = {100, 43}, .coinsBelow = {137, 62}})

BADGED_SYMBOL(ZDATWSymbol,
              {.value = numberAfter("W"), .picture = "wildx", .at = {{-23, -38}, {-9, -15}}})

class ZDDuredoReziReelsNode: public FreeGamesReelsNode<> {
public:
    // Entries 2 to 7 repeat the same picture on purpose. The position in this list is the symbol's
    // number, so each multiplying wild needs its own entry, and ZDATWSymbol draws what tells them
    // apart.
    TITLE_DESIGN({.symbols = {"wild", "wild_base", "wild_base", "wild_base", "wild_base",
                              "wild_base", "wild_base", "pic1", "pic2", "pic3", "pic4", "pic5",
                              "scatter"},
                  .tunes = {6, 3, 5},
                  .tips = {tipOf<ZDATWFeature0>, tipOf<ZDATWFeature1>},
                  .payTable = payTableOf<ZDDuredoReziPayTableDialog>,
                  .bigWin = celebratedBy<ZDATWCelebrationNode>,
                  .extraLines = {isBonusOrScatterPrize}})

    FREE_GAMES_DESIGN({.total = withTrigger,
                       .startMessage = {atOnce, withAward}, .moreMessage = {withAward},
                       .award = isBonusOrScatterPrize, .awardSound = "atw_scatter_symbol.m4a",
                       .look = {.background = true, .borders = true, .mainBorders = "main",
                                .in = withAward},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDATWCelebrationNode>})

    SymbolNode* createSymbolNode(int, int) override { return stage::create<ZDATWSymbol>(this); }

    // The base sets the symbol first, and then a wild whose name begins with W is lifted in the
    // centre row. Its badge reaches past the cell and would otherwise be covered by neighbouring
    // symbols.
    void setSymbol(std::uint8_t symbol, int reel, int row) override
    {
        constexpr int overNeighbours = 100;
        FreeGamesReelsNode::setSymbol(symbol, reel, row);
        if (row == centreRow && symbolName(symbol).starts_with('W'))
            symbolSpriteAt(reel, row)->setLocalZ(overNeighbours);
    }

    // The scatters stand still; any other win takes all nine cells.
    stage::FiniteTimeAction* getMatchedPrizeAction(const MatchedPaylines::MP& line) override
    {
        // The caller still gets an action to run, but one that ends at once.
        if (freeGames.isAwardLine(line))
            return stage::wait(0);
        // The line keeps its number and gets new cells: rows 1 to 3 on each of reels 0 to 2, nine
        // in all. A win matched on one cell therefore animates the same as any other.
        MatchedPaylines::MP all{line.line, {}};
        for (int row = 1; row <= 3; ++row)
            for (int reel = 0; reel < 3; ++reel)
                all.cells.push_back(cellAt(reel, row));
        return getMatchedActionForOneLine(all);
    }
};
IN_CATALOGUE(ZDDuredoReziReelsNode)

}
