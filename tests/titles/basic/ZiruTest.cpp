/*
 * Forces a round with two prizes, of which three or more of symbol 1 bring one, and checks as soon
 * as the result is in that two paylines are matched: a prize left out or entered twice would
 * change that count.
 */
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/AtMachine.h"

namespace {

using OnlyScatters = AtMachine;

TEST_F(OnlyScatters, WithoutAnyLinePrizeEachPrizeIsStillShownOnce)
{
    ASSERT_TRUE(sitDownAt("ZDZiruReelsNode"));
    const auto prizeCount
        = [&] { return static_cast<int>(slot().getMatchedPrizes()->prizes().size()); };
    const auto beesAndOneMore = [&] {
        const int bees = reels().symbolCountOnWindow(1, 0) + reels().symbolCountOnWindow(1, 1)
            + reels().symbolCountOnWindow(1, 2);
        return bees >= 3 && prizeCount() == 2;
    };
    ASSERT_TRUE(reels().forceStops(beesAndOneMore, 1, 100'000));
    reels().repeatBet();
    ASSERT_TRUE(waitUntil([&] { return !reels().awaitsResult(); }));
    EXPECT_EQ(reels().matchedPaylines.count(), 2);
}

}
