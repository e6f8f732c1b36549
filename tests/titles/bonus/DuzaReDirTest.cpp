// The cells of the curtain bonus, on the definition that is shipped.

#include "game/ZumoraDovelGame.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/machine/definition/Definition.h"
#include "tests/support/players/Player.h"
#include "titles/common/bonus/BonusSlot.h"
#include "titles/common/prizes/Patterns.h"

namespace {

using DuzaReDir = Player;

// The pay must be the sum of cells 0 to 5 times the factor in cell 6: outer cells worth 10 and 5
// around symbol 25 give 15 * 3 = 45.
TEST_F(DuzaReDir, TheCentreMultipliesWhatTheOtherCellsShow)
{
    ASSERT_TRUE(sitDown(game->gameForShortName("ja")));
    Slot& cells = *reels().addSlot(Definition(reels().mathInfo(), {}).part("bonus"));
    const std::map<std::uint8_t, int> multipliers{{24, 2}, {25, 3}, {26, 5}, {27, 1}};
    std::set<int> seen;
    for (int play = 0; play < 500; ++play) {
        const std::int64_t won = playUnpaid(cells);
        const auto centre = multipliers.find(cells.window().symbolAt(6, 0));
        // A centre symbol without a factor in the table makes no statement to check, so the play
        // is skipped.
        if (centre == multipliers.end())
            continue;
        std::int64_t shown = 0;
        for (int cell = 0; cell < 6; ++cell)
            shown += leastPayOf(cells, cells.window().symbolAt(cell, 0));
        ASSERT_EQ(won, shown * centre->second);
        // A win of 0 fits whatever factor, so it does not count as having met this one.
        if (won > 0)
            seen.insert(centre->second);
    }
    EXPECT_EQ(seen.size(), multipliers.size());
}

}
