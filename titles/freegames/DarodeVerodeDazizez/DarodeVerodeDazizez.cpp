// Six reels in three frames, all ways, and free games with more wilds.

#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/symbols/PairedColumns.h"

namespace {

// Describes a title by declaration: the designs in the reels node name the tip, the pay table and
// the celebration by type, so these three come before it. One celebration node serves both the big
// wins and the free games, where bigWinsInGames is false. The one working part beside the designs
// is the paired columns, which attach to the node.
TIP(ZDTDDFeature,
    {.name = "TDD.Feature", .width = {410, 190}, .height = {200, 95},
     .content = {Column{.items = {Image{.name = "otitlefeat"}, Text{.key = "HOTTIP_TDD_FEATURE"}},
                        .y = {110, 52}, .gap = {-2, 2}}}})

PAY_TABLE(ZDDarodeVerodeDazizezPayTableDialog,
          {.countWords = CountWordRows{.freeGamesText = "PAYTABLE_TDD_FREEGAMES"},
           .rows = {{.text = "PAYTABLE_ALL_WAYS_6x3"}},
           .rowsPerColumn = 8, .rowsPerPage = 16})

CELEBRATION(ZDTDDCelebrationNode,
            {.sound = "tdd_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {50, 26}, .labelUp = {46, 20},
             .youveWonAbove = {120, 50}, .coinsBelow = {110, 50}})

class ZDDarodeVerodeDazizezReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "royala", "royalk", "royalq",
                              "royalj", "royal10", "royal9", "bonus"},
                  .tunes = {3, 2, 1},
                  .tips = {tipOf<ZDTDDFeature>},
                  .payTable = payTableOf<ZDDarodeVerodeDazizezPayTableDialog>,
                  .bigWin = celebratedBy<ZDTDDCelebrationNode>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines}})

    FREE_GAMES_DESIGN({.startMessage = {withAward}, .moreMessage = {withAward},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDTDDCelebrationNode>})

private:
    // Built from the node that holds it, so it comes up after the base class and is destroyed
    // before it.
    PairedColumns columns{*this};
};
IN_CATALOGUE(ZDDarodeVerodeDazizezReelsNode)

}
