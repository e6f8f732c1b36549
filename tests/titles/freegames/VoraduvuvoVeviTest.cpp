/*
 * Tests reels that pay for each thunder on the middle row, more with each strike on the same reel.
 * The fixture feeds a list of stops into one paid play and the free games that follow it, and the
 * test compares the coins that come on top of the line wins.
 */
#include "tests/support/players/AtOwnFreeGames.h"

namespace {

// "B" is the thunder.
class Lightning: public AtOwnFreeGames {
protected:
    // The paid play and its free games stop like this.
    Round playTo(const std::vector<Stops>& plays)
    {
        auto next = plays.begin();
        const auto forceNext = [&] {
            Slot& played = *reels().getSlot();
            // The next stops are handed over when the reels rest, no result is due and the last
            // ones are used up; sooner would replace stops not yet played. After the end of the
            // list the slot draws for itself.
            if (next != plays.end() && !reels().spinning() && !reels().awaitsResult()
                && played.forceReelPosition().empty())
                played.forceReelPosition(*next++);
            return true;
        };
        forceNext();
        return play(startWith(1), {.watch = forceNext});
    }
};

TEST_F(Lightning, EachStrikeOnAReelPaysOnceMoreThanTheLastUntilTheGamesEnd)
{
    const ValueMap games = smallMachine().with("ReelCredits", "1,2,3").values;
    ASSERT_TRUE(open("th", smallMachine().withPrize("BONUS", "A", {0, 0, 4}).with("bonus", games)));
    EXPECT_EQ(playTo({{3, 6, 6}}).paid, 0) << "in a paid play";
    const Stops besideTheMiddleRow{4, 2, 6};
    for (int series = 0; series < 2; ++series) {
        const Round round = playTo({threeOfA, {3, 6, 6}, besideTheMiddleRow, {3, 3, 6}, lineOfB});
        // With 10 coins to the bet, {3, 6, 6} strikes reel one for 10. The window beside the row
        // adds nothing, {3, 3, 6} adds 20 + 20, and lineOfB adds 3 * 10, 2 * 20 and 1 * 30.
        EXPECT_EQ(round.extraCoins(), 10 + (20 + 20) + (30 + 40 + 30));
        frames(20, 0.5f);
        EXPECT_EQ(shownWin(), "250") << "with the last game's line";
    }
}

}
