// Sevens and bars with free games, whose background stays until their last prizes have been shown.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// The title overrides no method: its tip, pay table, celebration and free games are all set up by
// the tables below, and the shared free games node does the work. One celebration is named in both
// designs, so a change to its places or its sound shows in the big win as well as in the free
// games.
TIP(ZDGRQFeature,
    {.name = "GRQ.Feature", .width = {400, 180},
     .title = "otitlefg", .titleAt = {{0, -78}, {0, -39}},
     .content = {Row{.items = {Image{.name = "scatter", .scale = 0.5, .anchor = {0.5f, 0.35f}},
                               Text{.key = "HOTTIP_GRQ_FEATURE", .size = {54, 24.3},
                                    .anchor = {0.5f, 0.35f}}},
                     .y = {131, 66}, .gap = {4, 2}}}})

PAY_TABLE(ZDReriDuzoRirurPayTableDialog, {.bonus = {.row = {.text = "PAYTABLE_FREE_GAMES"}}})

CELEBRATION(ZDGRQCelebrationNode,
            {.sound = "grq_awesome_sign.m4a", .titleDown = {110, 42}, .labelUp = {16, 12},
             .youveWonAbove = {90, 41}, .coinsBelow = {144, 61}})

class ZDReriDuzoRirurReelsNode: public FreeGamesReelsNode<> {
public:
    // The names give the symbols in order, and bar3 stands before bar2 and bar, so they can't be
    // sorted without giving the ids other pictures. The award is the one kind of extra line asked
    // for.
    TITLE_DESIGN({.symbols = {"7green", "7red", "7yellow", "bar3", "bar2", "bar", "scatter"},
                  .tunes = {1, 3},
                  .tips = {tipOf<ZDGRQFeature>},
                  .payTable = payTableOf<ZDReriDuzoRirurPayTableDialog>,
                  .bigWin = celebratedBy<ZDGRQCelebrationNode>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.total = withTrigger, .moreMessage = {atOnce},
                       .look = {.background = true, .in = afterAward, .inSeconds = 0.25f,
                                .out = afterLastPrizes},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDGRQCelebrationNode>,
                       .celebrationDelay = Delay::of(0)})
};
IN_CATALOGUE(ZDReriDuzoRirurReelsNode)

}
