// Rows that stand close together, stacked wilds, and free games with more of those.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Ids are one-based places in the symbol list of TITLE_DESIGN: the wild is the first name and the
// scatter the eighth and last. The pay table finds its pictures through them, so a symbol added
// before the scatter must raise its id as well.
constexpr std::uint8_t WildSymbol = 1;
constexpr std::uint8_t ScatterSymbol = 8;

// The wild's picture and the text share one row under the heading, with the picture at 0.6 of its
// size.
TIP(ZDLK2Feature0,
    {.name = "LK2.Feature0", .width = {440, 200},
     .title = "otitlefeature", .titleAt = {{0, 3}, {0, 0}},
     .content = {Row{.items = {Image{.name = "wild", .scale = 0.6},
                               Text{.key = "HOTTIP_LK2_STACKED", .size = {46, 23}}},
                     .y = {78, 39}, .gap = {4, 2}}}})

TIP(ZDLK2Feature1,
    {.name = "LK2.Feature1", .width = {430, 210},
     .title = "otitlefg", .titleAt = {{0, -68}, {0, -36}},
     .content = {Text{.key = "HOTTIP_LK2_FREEGAMES", .size = {54, 27}, .at = {{0, 136}, {0, 67}},
                      .onMarkers = {{.name = "scatter", .scale = 0.6}}}}})

PAY_TABLE(ZDZeredivoRuduReloadedPayTableDialog,
          {.rows = {{.symbols = {WildSymbol}, .text = "PAYTABLE_SYMBOL_IS_WILD"},
                    {.symbols = {ScatterSymbol}, .text = "PAYTABLE_LK2_FREEGAMES",
                     .layout = Arranged::onMarker}}})

CELEBRATION(ZDLK2CelebrationNode,
            {.sound = "lk2_total_bonus_win.caf", .titleDown = {110, 46},
             .youveWonAbove = {80, 33}, .coinsBelow = {170, 77}})

class ZDZeredivoRuduReloadedReelsNode: public FreeGamesReelsNode<> {
public:
    // A negative distance draws the rows together: by 48 for each step on a tablet and 24 on a
    // phone, so the third row lies 96 or 48 nearer to the first than it otherwise would. The first
    // row has its own shift, again half as large on the phone, and the two should be changed
    // together to keep the rows in their frame.
    TITLE_DESIGN({.symbols = {"wild", "7blue", "7green", "7yellow", "bar3", "bar2", "bar1",
                              "scatter"},
                  .rows = {.firstUp = {-94, -47}, .furtherApart = {-48, -24}},
                  .tunes = {5, 5, 6, 6},
                  .tips = {tipOf<ZDLK2Feature0>, tipOf<ZDLK2Feature1>},
                  .payTable = payTableOf<ZDZeredivoRuduReloadedPayTableDialog>,
                  .bigWin = celebratedBy<ZDLK2CelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.total = withTrigger, .moreMessage = {atOnce}})
};
IN_CATALOGUE(ZDZeredivoRuduReloadedReelsNode)

}
