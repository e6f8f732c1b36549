// Wilds with a multiplier's badge, which pay from both sides, and free games in their own look.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/symbols/BadgedSymbol.h"

namespace {

// Declares a title whose first four symbols share one picture and are told apart by a badge with
// the number from their names. The pay table counts names containing P1 as wilds, explains them in
// the row for symbol 1 and is set for prizes both ways. The reels node gathers these parts: it
// makes ZDWLWSymbol nodes so that the badges appear, and uses one celebration for big wins and for
// the free games, which have a background and borders of their own.
TIP(ZDWLWFeature0,
    {.name = "WLW.Feature0", .width = {440, 190}, .height = {192, 91},
     .content = {Row{.items = {Image{.name = "oimgfeat"},
                               Column{.items = {Image{.name = "otitlefeat"},
                                                Text{.key = "HOTTIP_WLW_FEATURE_0",
                                                     .size = {46, 20.7}}},
                                      .gap = {0, 2}}},
                     .y = {102, 50}, .gap = {15, 6}}}})

TIP(ZDWLWFeature1,
    {.name = "WLW.Feature1", .width = {460, 210},
     .content = {Column{.items = {Text{.key = "HOTTIP_WLW_FEATURE_1", .size = {46, 20.7},
                                       .onMarkers = {{.name = "bonus", .scale = 0.6,
                                                      .anchor = {0.5f, 0.4f}}}},
                                  Image{.name = "otitlefg"}},
                        .y = {100, 48}, .gap = {8, 4}}}})

PAY_TABLE(ZDVudoZizazePayTableDialog,
          {.wilds = {.containing = {"P1"}},
           .anyOf = {{.when = {.firstIsWild = true}, .show = Show::firstSymbol}},
           .bothWays = true,
           .multipliers = noMultiplierRows,
           .rows = {{.symbols = {1}, .text = "PAYTABLE_WLW_MULTIPLIER", .symbolsScale = 0.9,
                     .width = {325, 350}},
                    {.symbols = bonusSymbol, .text = "PAYTABLE_WLW_FEATURE", .symbolsScale = 0.9,
                     .layout = Arranged::onMarker}},
           .rowsPerColumn = 6, .rowsPerPage = 12})

CELEBRATION(ZDWLWCelebrationNode,
            {.sound = "wlw_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {100, 42}, .labelUp = {20, 7},
             .youveWonAbove = {82, 36}, .coinsBelow = {130, 59}})

BADGED_SYMBOL(ZDWLWSymbol,
              {.value = numberAfter("P1x"), .picture = "x",
               .share = {0, 0}, .at = {{144, 116}, {57, 45}}, .keptSharp = true})

class ZDVudoZizazeReelsNode: public FreeGamesReelsNode<> {
public:
    // The four pic1 entries stand for ids 1 to 4, so none of them can be dropped as a duplicate:
    // pic2 would move from 5 to 4, and the names after it likewise. The badge takes its number
    // from the symbol's own name, as 3 from P1x3, not from this list.
    TITLE_DESIGN({.symbols = {"pic1", "pic1", "pic1", "pic1", "pic2", "pic3", "7magenta", "7blue",
                              "7yellow", "bonus"},
                  .tunes = {2, 1, 3},
                  .tips = {tipOf<ZDWLWFeature0>, tipOf<ZDWLWFeature1>},
                  .payTable = payTableOf<ZDVudoZizazePayTableDialog>,
                  .bigWin = celebratedBy<ZDWLWCelebrationNode>,
                  .extraLines = {isBonusOrScatterPrize}})

    FREE_GAMES_DESIGN({.look = {.background = true, .borders = true, .mainBorders = "main"},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDWLWCelebrationNode>})

    SymbolNode* createSymbolNode(int, int) override { return stage::create<ZDWLWSymbol>(this); }
};
IN_CATALOGUE(ZDVudoZizazeReelsNode)

}
