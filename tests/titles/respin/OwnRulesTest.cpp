// What single titles add to held reels, played on their own machines.

#include "slot/engine/PrizePattern.h"
#include "tests/support/players/AtShippedTitle.h"
#include "titles/common/prizes/Patterns.h"
#include "titles/common/reels/Stops.h"
#include "titles/common/symbols/LabelledSymbol.h"

namespace {

// Drives a title from a seed until the wanted window turns up and lets a test look in once per
// play.
class OwnRules: public AtShippedTitle {
protected:
    static constexpr int rounds = 30;

    // The function is called once for each play, when its prizes show.
    Round playFrom(
        int seed, const std::function<bool()>& fits, const std::function<void()>& look = [] {})
    {
        // Starts afresh for each round and is shared by reference with the callback, which the
        // base calls again and again.
        bool awaited = false;
        return AtShippedTitle::playFrom(seed, fits, [&] {
            // std::exchange hands back what the previous call saw and stores what this one sees.
            // So look() runs just when the wait for a result ends, and not again while the prizes
            // stay on show. Testing awaitsResult() alone would count one play many times.
            if (std::exchange(awaited, reels().awaitsResult()) && !awaited)
                look();
        });
    }
    // Both limits are included, so inCentre(1, 1) asks for symbol 1 alone. The reels are read when
    // the function is called, not when it is made.
    std::function<bool()> inCentre(int least, int most) const
    {
        return
            [=, this] { return centreSymbol(reels()) >= least && centreSymbol(reels()) <= most; };
    }
};

TEST_F(OwnRules, TheSafeRespinAlwaysWinsAndComesOnce)
{
    ASSERT_TRUE(open("sp"));
    for (int seed = 1; seed <= rounds; ++seed) {
        const Round round = playFrom(seed, inCentre(1, 1));
        ASSERT_EQ(round.freePlays(), 1);
        EXPECT_GT(round.playWins.back(), 0) << "seed " << seed;
    }
}

TEST_F(OwnRules, RisingRespinsPayTwiceThenThreeTimesUntilOneLoses)
{
    ASSERT_TRUE(open("dr"));
    int longest = 0;
    for (int seed = 1; seed <= rounds; ++seed) {
        // Counts the plays of this round, the paid one included: the first must show multiplier 1,
        // the first respin 2, the second 3. A play without prizes gives the loop nothing to check.
        int times = 0;
        const Round round = playFrom(seed, inCentre(1, 1), [&] {
            ++times;
            for (const MatchedPrize* prize : prizes())
                EXPECT_EQ(prize->multiplier, times);
        });
        // The search below starts at the second entry, so the round needs a respin before it makes
        // sense.
        ASSERT_GE(round.freePlays(), 1);
        // The first zero after the opening play must be the last entry: wins of 10, 20, 30, 0
        // pass, while 10, 0, 20 fail.
        EXPECT_EQ(std::find(round.playWins.begin() + 1, round.playWins.end(), 0),
                  round.playWins.end() - 1);
        longest = std::max(longest, round.freePlays());
    }
    // Three free plays mean two that won before the losing one, so the threefold prize was really
    // met in some round.
    EXPECT_GE(longest, 3);
}

TEST_F(OwnRules, LockedStacksPayOnceOnTheLastWindow)
{
    ASSERT_TRUE(open("ii"));
    for (int seed = 1; seed <= rounds; ++seed) {
        const Round round = playFrom(seed, inCentre(7, 12));
        EXPECT_LE(round.freePlays(), 3);
        // Had an earlier window paid as well, the total would be more than the last play's win.
        EXPECT_EQ(round.paid, round.playWins.back());
        EXPECT_GE(round.paid, 3 * prizeForOne(reels(), centreSymbol(reels())));
        // The line above would also hold for 0 if the centre symbol had no prize, hence this one.
        EXPECT_GT(round.paid, 0);
    }
}

TEST_F(OwnRules, TheHeldWildGivesAsManyGamesAsItsSymbolShowedAndNoMore)
{
    ASSERT_TRUE(open("bf"));
    for (int seed = 1; seed <= 5; ++seed) {
        // Filled in by the paid play, because in the respins the wild covers the symbol that
        // carried the number.
        std::int64_t shown = 0;
        const Round round = playFrom(seed, inCentre(7, 14), [&] {
            const auto* centre = static_cast<LabelledSymbol*>(reels().getSymbolNodeAt(1, 2));
            if (reels().isFreePlay())
                EXPECT_EQ(centre->getSymbol(), 1);
            else
                shown = centre->getValue();
        });
        EXPECT_EQ(round.freePlays(), shown);
        EXPECT_GE(centreSymbol(reels()), 7) << "the strip has its own symbol back";
    }
}

TEST_F(OwnRules, TwinReelsStopAlikeAndLeaveTheStripAsItWas)
{
    ASSERT_TRUE(open("tr"));
    for (int seed = 1; seed <= 5; ++seed) {
        EXPECT_EQ(playFrom(seed, inCentre(2, 2)).freePlays(), 1);
        // The first and the third reel are compared by stop, not just by the symbol they show.
        EXPECT_EQ(slot().reelAt(0).position(), slot().reelAt(2).position());
        EXPECT_EQ(centreSymbol(reels()), 2);
    }
}

TEST_F(OwnRules, ALineOfPresentsPaysTheCoinsThatTheyShow)
{
    ASSERT_TRUE(open("ssu"));
    const auto onlyPresents = [this] {
        // The size is tested first, so front() has a prize to give. It must be the only one, as
        // another prize would add to round.paid and spoil the comparison with the presents.
        return prizes().size() == 1 && prizes().front()->pattern->name() == "RERARAD ARO";
    };
    for (int seed = 1; seed <= 5; ++seed) {
        const Round round = playFrom(seed, onlyPresents);
        std::int64_t shown = 0;
        // Adds up the labels of the winning cells alone: presents showing 5, 10 and 20 must pay
        // 35.
        for (const auto& [reel, row] : reels().cellsOf(prizes().at(0)))
            shown += static_cast<LabelledSymbol*>(reels().getSymbolNodeAt(reel, row))->getValue();
        EXPECT_EQ(round.paid, shown);
    }
}

}
