// A wild on the middle reel slides to the centre when that wins.

#include "titles/common/Title.h"
#include "titles/common/reels/Nudge.h"

namespace {

// Sets up a title in which one of two multiplying wilds can slide to the centre, and tells the
// player so in a tip and a pay table row. The movement comes from the common nudge, narrowed here
// to a single reel. The reels node ties tip, pay table, celebration and nudge together.
TIP(ZDGGTFeature,
    {.name = "GGT.Feature", .width = {490, 220}, .title = "ofeaturetitle",
     .content = {Image{.name = "wildx5", .at = {{-130, 82}, {-54, 44}}, .scale = 0.4,
                       .anchor = {1, 0.5f}},
                 Image{.name = "wildx2", .at = {{-50, 82}, {-20, 44}}, .scale = 0.4,
                       .anchor = {1, 0.5f}},
                 Text{.key = "HOTTIP_GGT_NUDGE", .at = {{-44, 82}, {-16, 44}},
                      .anchor = {0, 0.5f}}}})

PAY_TABLE(ZDVavovuDeriravevPayTableDialog,
          {.multipliers = noMultiplierRows,
           .rowsBefore = {{.symbols = {1, 2}, .text = "PAYTABLE_GGT_NUDGE", .centredOnPage = true}},
           .rows = {{.place = 4}, {.place = 5}},
           .columnDivider = {.level = 0.56, .anchor = {0.4f, 0.5f}, .scale = {1, 1.5f}}})

CELEBRATION(ZDGGTCelebrationNode,
            {.sound = "ggt_total_bonus_win.caf", .titleDown = {102, 40},
             .youveWonAbove = {77, 33}, .coinsBelow = {170, 70}})

struct GGTWithNudge: Nudge {
    using Nudge::Nudge;
    // The usual distance is kept for the centre reel. Every other reel gets 0, so a wild there
    // stays where it stopped even if moving it would win.
    int amountFor(int reel) const override
    {
        return reel == centreReel ? Nudge::amountFor(reel) : 0;
    }
};

class ZDVavovuDeriravevReelsNode: public DeclaredReelsNode<> {
public:
    // wildx5 is symbol 1 and wildx2 symbol 2, the ids that the pay table and the nudge use. Both
    // wilds must stay at the front of the list, or those ids change with them.
    TITLE_DESIGN({.symbols = {"wildx5", "wildx2", "pic1", "pic2", "bar3", "bar2", "bar1"},
                  .tunes = {2},
                  .tips = {tipOf<ZDGGTFeature>},
                  .payTable = payTableOf<ZDVavovuDeriravevPayTableDialog>,
                  .bigWin = celebratedBy<ZDGGTCelebrationNode>})

private:
    GGTWithNudge nudge{*this, {.symbols = {1, 2}, .goal = Nudge::Design::lowestToCentre,
                               .onlyToWin = true, .sound = "ggt_reel_nudge.caf"}};
};
IN_CATALOGUE(ZDVavovuDeriravevReelsNode)

}
