// With a wild on the line, every reel that shows a blank there drops by one row.

#include "slot/machine/mixins/WithNudge.h"
#include "titles/common/Title.h"
#include "titles/common/reels/Stops.h"

namespace {

// Adds a nudge to an otherwise declared title: a wild on the centre row of any reel lets the
// blanks on that row move, each reel by its own amount.
constexpr std::uint8_t wild = 1;
// Follows directly on the six pictures named in the title's design.
constexpr std::uint8_t blank = 7;

PAY_TABLE(ZDDuzezUzeredPayTableDialog,
          {.wilds = {.ids = {wild}},
           .rows = {{.symbols = {wild}, .text = "PAYTABLE_NUDGE", .centredOnPage = true,
                     .place = 5}},
           .columnDivider = {.level = 0.55, .scale = {1.4f, 2}}})

struct BlanksDrop: WithNudge {
    using WithNudge::WithNudge;

    // Returns false without working out amounts when no reel has a wild in the centre. One wild is
    // enough, and it need not be next to the blank.
    bool calculateNudgeAmounts() override
    {
        for (int reel = 0; reel < reels.visualWindowWidth(); ++reel)
            if (symbolAt(reels, reel, centreRow) == wild)
                return WithNudge::calculateNudgeAmounts();
        return false;
    }
    // The comparison converts to 1 or 0, so a reel moves one row or not at all.
    int amountFor(int reel) const override { return symbolAt(reels, reel, centreRow) == blank; }
    // Reels that stay where they are hold nothing up.
    bool isWaitedFor(int reel) const override { return nudgeAmounts[reel] != 0; }
};

class ZDDuzezUzeredReelNode: public DeclaredReelsNode<> {
public:
    TITLE_DESIGN({.symbols = {"wild", "horseshoe", "7g", "7y", "bar2", "bar1"},
                  .tunes = {5, 5, 6, 6},
                  .payTable = payTableOf<ZDDuzezUzeredPayTableDialog>})

private:
    BlanksDrop nudge{*this};
};
IN_CATALOGUE(ZDDuzezUzeredReelNode)

}
