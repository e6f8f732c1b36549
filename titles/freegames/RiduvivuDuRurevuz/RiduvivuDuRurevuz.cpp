// Six reels in three frames; in the free games both reels of a frame stop alike.

#include "slot/engine/Slot.h"
#include "titles/common/freegames/FreeGamesTitle.h"
#include "titles/common/reels/Stops.h"
#include "titles/common/symbols/PairedColumns.h"

namespace {

// Before each free game the title draws the stops itself, makes the two reels of every frame equal
// and forces the result on the slot. Paid plays skip this and keep their six separate stops. The
// symbols are laid out in paired columns by a helper object, and the tables set up the rest.
TIP(ZDMOOFeature,
    {.name = "MOO.Feature", .width = {360, 170}, .height = {204, 96},
     .content = {Column{.items = {Image{.name = "otitlefeat"}, Text{.key = "HOTTIP_MOO_FEATURE"}},
                        .y = {110, 52}, .gap = {-2, 2}}}})

PAY_TABLE(ZDRiduvivuDuRurevuzPayTableDialog,
          {.countWords = CountWordRows{.freeGamesText = "PAYTABLE_MOO_FREEGAMES"},
           .rows = {{.text = "PAYTABLE_MOO_FEATURE", .height = 146},
                    {.text = "PAYTABLE_ALL_WAYS_6x3"}},
           .rowsPerColumn = 8, .rowsPerPage = 16})

CELEBRATION(ZDMOOCelebrationNode,
            {.sound = "moo_awesome_sign.m4a", .delay = Delay::afterPrizes(3),
             .titleDown = {110, 46}, .labelUp = {-20, -10},
             .youveWonAbove = {50, 23}, .coinsBelow = {170, 77}})

class ZDRiduvivuDuRurevuzReelsNode: public FreeGamesReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "pic1", "pic2", "pic3", "pic4", "royala", "royalk", "royalq",
                              "royalj", "royal10", "royal9", "freegames"},
                  .tunes = {3, 6},
                  .tips = {tipOf<ZDMOOFeature>},
                  .payTable = payTableOf<ZDRiduvivuDuRurevuzPayTableDialog>,
                  .bigWin = celebratedBy<ZDMOOCelebrationNode>,
                  .extraLines = {isAward, ExtraLines::firstAfterLines}})

    FREE_GAMES_DESIGN({.startMessage = {withAward}, .moreMessage = {withAward},
                       .look = {.background = true, .borders = true, .in = withAward,
                                .out = afterLastPrizes},
                       .bigWinsInGames = false,
                       .celebration = celebrationOf<ZDMOOCelebrationNode>})

    void willPlay() override
    {
        // The slot draws for itself in a paid play.
        if (!isBonusPlay())
            return;
        std::vector<int> stops = drawStops(*this);
        // The left reel of each frame decides and the draw of the right one is thrown away: 4, 9,
        // 7, 2, 5, 1 becomes 4, 4, 7, 7, 5, 5. The odds are thus those of the left strips. Equal
        // stops show equal symbols only where both strips of a frame are alike.
        for (int pair = 0; pair < pairedReelsCount(); ++pair)
            stops[2 * pair + 1] = stops[2 * pair];
        // Has to happen before the play runs, since the slot is to stop where it is told to. Every
        // free game forces a new set.
        getSlot()->forceReelPosition(stops);
    }

private:
    // Built on this node, so it lives and dies with the title.
    PairedColumns columns{*this};
};
IN_CATALOGUE(ZDRiduvivuDuRurevuzReelsNode)

}
