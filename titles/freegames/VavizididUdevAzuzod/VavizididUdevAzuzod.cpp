// Four wilds that pay up to seven times; after any scatter the later reels run in orange flames.

#include "titles/common/freegames/FreeGamesTitle.h"

namespace {

// Declares a title whose own part is all data: a tip that shows the four paying wilds, a pay
// table, flames and a celebration for big wins. The base class plays the free games, for which a
// start sound is set and the start message is left empty.
constexpr std::uint8_t ScatterSymbol = 10;

// The pictures go by the same names as the first four symbols of the title and stand in the same
// order, from seven times down to double. Renaming a wild there means renaming it here.
TIP(ZDBPDFeature,
    {.name = "BPD.Feature", .width = {410, 180},
     .title = "otitlefeat", .titleAt = {{0, -78}, {0, -44}},
     .content = {Row{.items = {Image{.name = "wildsevenpay", .scale = 0.5},
                               Image{.name = "wildfivepay", .scale = 0.5},
                               Image{.name = "wildtriplepay", .scale = 0.5},
                               Image{.name = "wilddoublepay", .scale = 0.5}},
                     .y = {146, 66}}}})

PAY_TABLE(ZDVavizididUdevAzuzodPayTableDialog,
          {.anyOf = {{.height = 80}},
           .anyOfLayout = {.zigzags = {{.atLeast = 4, .step = 15, .second = 12.5f}}},
           .bonus = {.row = {.text = "PAYTABLE_FREE_GAMES"}},
           .rowsPerPage = 9})

CELEBRATION(ZDBPDCelebrationNode,
            {.sound = "bpd_awesome_sign.m4a", .titleDown = {65, 26},
             .youveWonAbove = {90, 33}, .coinsBelow = {130, 70},
             .base = "bpd_s_base.png", .youveWon = "bpd_s_ppyouvewon.png"})

class ZDVavizididUdevAzuzodReelsNode: public FreeGamesReelsNode<> {
public:
    // Ids count from 1, so the scatter, the tenth name, is 10. The flames find it by
    // ScatterSymbol, which has to move along when a name is added before it.
    TITLE_DESIGN({.symbols = {"wildsevenpay", "wildfivepay", "wildtriplepay", "wilddoublepay",
                              "7blue", "7red", "7green", "7violet", "7yellow", "scatter"},
                  .tunes = {6, 2, 1, 5},
                  .tips = {tipOf<ZDBPDFeature>},
                  .payTable = payTableOf<ZDVavizididUdevAzuzodPayTableDialog>,
                  .bigWin = celebratedBy<ZDBPDCelebrationNode>,
                  .extraLines = {isAward},
                  .flames = {.reels = {0, 1, 2}, .color = stage::ColorF{1, 0.26f, 0.04f, 0.75f},
                             .when = expectant::afterAtLeast(1, {.ids = {ScatterSymbol}})}})

    FREE_GAMES_DESIGN({.startMessage = {}, .startSound = "bpd_scatter_symbol.m4a"})
};
IN_CATALOGUE(ZDVavizididUdevAzuzodReelsNode)

}
