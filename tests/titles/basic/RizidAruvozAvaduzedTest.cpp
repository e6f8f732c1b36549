/*
 * Plays one round for each placement of a wild on the middle reel and compares the free plays that
 * follow with the table of cases. The stops are forced through a predicate, which also notes where
 * the middle reel stands, so that the test can tell at the end whether that reel kept its place.
 */
#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/players/Player.h"

namespace {

using RizidAruvozAvaduzed = Player;

TEST_F(RizidAruvozAvaduzed, OnlyAWildThatWinsNothingGetsARespinAndOnlyOne)
{
    ASSERT_TRUE(sitDownAt("ZDRizidAruvozAvaduzedReelsNode"));
    const struct {
        int wildRow; // of the middle reel; 0 and 4 are out of view
        bool wins;
        int respins;
    } cases[]
        = {{1, false, 1}, {2, false, 1}, {3, false, 1}, {0, false, 0}, {4, false, 0}, {2, true, 0}};
    const auto isWild = [](std::uint8_t symbol) { return symbol <= 5; };
    for (const auto& each : cases) {
        SCOPED_TRACE(testing::Message() << "row " << each.wildRow << ", wins " << each.wins);
        int middleStop = -1;
        // Rows 1 to 3 leave a remainder when divided by 4, so exactly one wild must be in view;
        // for rows 0 and 4 none may be.
        const auto fits = [&] {
            middleStop = slot().reelAt(1).position();
            return isWild(slot().window().symbolAt(1, each.wildRow))
                && reels().symbolCountOnWindow(isWild, 1) == (each.wildRow % 4 != 0)
                && slot().getMatchedPrizes()->prizes().empty() != each.wins;
        };
        const auto arrange = [&](ZDReelsNode& at) { ASSERT_TRUE(at.forceStops(fits, 1, 100'000)); };
        const Round round = play(startWith(each.wildRow, arrange), {.step = 0.5f});
        EXPECT_EQ(round.freePlays(), each.respins);
        EXPECT_EQ(slot().reelAt(1).position(), middleStop);
    }
}

}
