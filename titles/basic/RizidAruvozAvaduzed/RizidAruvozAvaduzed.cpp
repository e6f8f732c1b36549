// All ways pay, and wilds multiply. A wild on the middle reel that wins nothing gets a second
// chance: its reel stays while the other two spin again.

#include "titles/common/Title.h"
#include "titles/common/respins/HeldReels.h"
#include "titles/common/respins/SeriesWin.h"

namespace {

// The ids of wildx2 to wildx10, the first five of the title's symbols.
const WhichSymbols wilds{.ids = {1, 2, 3, 4, 5}};
// A line number of the title's own, under which the wilds that earn a respin are shown.
constexpr int respinLine = ZDReelsNode::ownLine(31);

// Picture and text stand side by side, the largest wild to the left of the words.
TIP(ZDR2Feature,
    {.name = "R2.Feature", .width = {450, 210},
     .title = "otitlefeature", .titleAt = {{0, 5}, {0, 0}},
     .content = {Image{.name = "wildx10", .at = {{-130, 82}, {-60, 44}}, .scale = 0.5},
                 Text{.key = "HOTTIP_R2_FEATURE", .at = {{62, 80}, {25, 44}}}}})

PAY_TABLE(ZDRizidAruvozAvaduzedPayTableDialog,
          {.multipliers = {.rows = Multipliers::together,
                           .row = {.text = "PAYTABLE_MANY_MULTIPLIERS_2LINES", .textScale = 0.9,
                                   .layout = Arranged::overText, .height = 130, .place = 5}},
           .rows = {{.text = "PAYTABLE_ALL_WAYS_3x3", .scale = 0.9}},
           .wideDividers = {{.number = 5, .scale = 0}}, // none between those two
           .rowsPerColumn = 4,
           .rowsPerPage = 8})

CELEBRATION(ZDR2CelebrationNode,
            {.sound = "r2_total_bonus_win.caf", .delay = Delay::afterPrizes(3.5f),
             .titleDown = {75, 31}, .youveWonAbove = {77, 33}, .coinsBelow = {148, 67},
             .base = "r2_s_base.png", .title = "r2_s_awesome.png"})

class ZDRizidAruvozAvaduzedReelsNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wildx2", "wildx3", "wildx4", "wildx5", "wildx10",
                              "pic1", "pic2", "pic3", "pic4", "pic5"},
                  .tunes = {2},
                  .tips = {tipOf<ZDR2Feature>},
                  .payTable = payTableOf<ZDRizidAruvozAvaduzedPayTableDialog>,
                  .bigWin = celebratedBy<ZDR2CelebrationNode>})

    void gatherMatchedPaylines() override
    {
        // The base must fill matchedPaylines first, for the test below asks whether the spin has
        // won anything.
        DeclaredReelsNode::gatherMatchedPaylines();
        // A win needs no second chance, and a spin that is itself a respin may not award another.
        if (!matchedPaylines.empty() || held.respinning())
            return;
        std::vector<Cell> cells;
        // Looks at the centre row and its two neighbours on the middle reel. More than one wild
        // may be found, and all of them are shown.
        for (int row = centreRow - 1; row <= centreRow + 1; ++row)
            if (wilds.takes(*this, symbolAt(*this, centreReel, row)))
                cells.emplace_back(centreReel, row);
        if (cells.empty())
            return;
        playTitleSound(*this, "r2_multiplier_wild.caf");
        // Names the reel that stays; the others are free to spin again.
        held.awardRespins({centreReel});
        // Puts the wilds among the matched lines so that they are shown like a win. This also
        // makes matchedPaylines non-empty, so it has to come after the test above.
        matchedPaylines.addMatching(respinLine, cells);
    }

private:
    // Its respinning() state outlives the single spin, which is how gatherMatchedPaylines() can
    // tell a respin from a paid spin.
    HeldReels held{*this, {}};
    SeriesWin series{*this};
};
IN_CATALOGUE(ZDRizidAruvozAvaduzedReelsNode)

}
