/*
 * Tests a nudge after the reels have stopped: a wild in view on the first reel is moved onto the
 * line, and the others follow where that completes a prize. Each case gives the stops drawn, those
 * expected afterwards and the win.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

using WildNudge = AtOwnFreeGames;

ValueMap withWild(const std::string& symbol, int bets)
{
    return {
        {symbol, ValueMap{{"symbols", ValueList{"W", symbol}}, {"prizes", ValueList{0, 0, bets}}}}};
}

TEST_F(WildNudge, AWildOnTheFirstReelBringsTheBestPrizeInViewOntoTheLine)
{
    ASSERT_TRUE(open("nas",
                     machineOf("D,W,D,E,C,B,E,D,E,D,E,F")
                         .with("SymbolNames", "W,B,C,D,E,F")
                         .with("paytable", ValueList{withWild("C", 2), withWild("B", 10)})
                         .with("bonus", TestDefinition({"B,C", "B,C", "B,C"}).values)));
    // The line shows the symbol two below the stop. At 0 the wild (symbol 1) is just above it, and
    // 11 brings it there. At 2 the line shows C with B below, so 3 turns 20 coins into 100. In the
    // second case the last reel has C in view but no B.
    const struct {
        const char* what;
        Stops drawn;
        Stops nudged;
        int won;
    } cases[] = {
        {"the better of two", {0, 2, 2}, {11, 3, 3}, 100},
        {"the better one on one reel only", {10, 2, 1}, {11, 2, 2}, 20},
        {"nothing to complete", {0, 2, 7}, {0, 2, 7}, 0},
        {"no wild", {4, 2, 2}, {4, 2, 2}, 0},
    };
    for (const auto& [what, drawn, nudged, won] : cases) {
        EXPECT_EQ(winAt(drawn), won) << what;
        EXPECT_EQ(reels().getReelsPositions(), nudged) << what;
    }
}

}
