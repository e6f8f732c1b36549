// All ways pay, and the free games have a look of their own.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a whole title through design tables, with no method of its own. The tip, the pay table
// and the celebration are defined first because the reels node at the end refers to each of them
// by type.
TIP(ZDNJWFeature,
    {.name = "NJW.Feature", .width = {420, 200},
     .title = "otitlefg", .titleAt = {{0, -78}, {0, -44}},
     .content = {Text{.key = "HOTTIP_NJW_FEATURE", .size = {54, 24.3}, .at = {{0, 127}, {0, 60}},
                      .onMarkers = {{.name = "bonus", .scale = 0.4, .anchor = {0.5f, 0.4f}}}}}})

PAY_TABLE(ZDZodevAridPayTableDialog,
          {.countWords = CountWordRows{.forCredits = false,
                                       .freeGamesText = "PAYTABLE_NJW_FREEGAMES",
                                       .freeGamesX = {132, 66}, .symbolScale = 1}})

CELEBRATION(ZDNJWCelebrationNode,
            {.sound = "njw_awesome_sign.m4a", .delay = Delay::of(0.5f),
             .titleDown = {100, 43}, .labelUp = {6, 0},
             .youveWonAbove = {90, 35}, .coinsBelow = {160, 72}})

class ZDZodevAridReelsNode: public FreeGamesReelsNode<> {
public:
    // Symbol ids follow the order of the names, counted from 1, so wild is 1 and bonus is 7. No
    // big win celebration is set here; the one above is handed only to the free games below, whose
    // look comes in after the award and goes out after the last prizes.
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "pic5", "bonus"},
                  .tunes = {6, 1},
                  .tips = {tipOf<ZDNJWFeature>},
                  .payTable = payTableOf<ZDZodevAridPayTableDialog>,
                  .extraLines = {isAward}})

    FREE_GAMES_DESIGN({.look = {.background = true, .borders = true, .in = afterAward,
                                .inSeconds = 0.25f, .out = afterLastPrizes},
                       .celebration = celebrationOf<ZDNJWCelebrationNode>})
};
IN_CATALOGUE(ZDZodevAridReelsNode)

}
