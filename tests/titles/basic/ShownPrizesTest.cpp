// Titles whose symbols, bar or bank promise an amount pay just that.

#include "slot/engine/MatchedPrizeTable.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/players/AtShippedTitle.h"
#include "titles/common/prizes/Lines.h"
#include "titles/common/reels/Stops.h"
#include "titles/common/symbols/LabelledSymbol.h"

namespace {

// Reads the window of a shipped title after its stops are known, so that tests can demand certain
// symbols and work out the pay from what is in view.
class ShownPrizes: public AtShippedTitle {
protected:
    // Both bounds are included, so equal bounds count a single symbol.
    int inView(std::uint8_t least, std::uint8_t most) const
    {
        int count = 0;
        for (int reel = 0; reel < 3; ++reel)
            count += reels().symbolCountOnWindow(
                [=](std::uint8_t symbol) { return symbol >= least && symbol <= most; }, reel);
        return count;
    }
    // Also true when there is no prize at all. Tests use it to keep line wins out of the paid sum,
    // which could then no longer be compared with the labels.
    bool winsNoLine() const
    {
        return std::ranges::all_of(slot().getMatchedPrizes()->prizes(),
                                   [](const MatchedPrize* won) { return isScatterPrize(*won); });
    }
    // The cast is static, so this may be called only at titles whose nodes in rows 1 to 3 are all
    // LabelledSymbol. Symbols that promise nothing have to give 0 for the sum to match the pay.
    std::int64_t sumOfLabels() const
    {
        std::int64_t sum = 0;
        for (int reel = 0; reel < 3; ++reel)
            for (int row = 1; row <= 3; ++row)
                sum += static_cast<LabelledSymbol*>(reels().getSymbolNodeAt(reel, row))->getValue();
        return sum;
    }
};

TEST_F(ShownPrizes, EveryKeyOpensEveryChestAndTheWinRisesWithEach)
{
    ASSERT_TRUE(open("lkr"));
    // Both pairs make two openings: one key opens two chests, or two keys open the same one. With
    // two keys and a chest of 200 the display would go from 0 to 200 to 400, which are the three
    // values expected below.
    for (const auto& [keys, chests] : {std::pair{1, 2}, std::pair{2, 1}}) {
        std::set<long long> shown;
        // While the result is awaited 0 is noted in place of the display, so that an amount from
        // an earlier round cannot count as one of the three.
        const Round round = playFrom(
            keys, [&] { return inView(1, 1) == keys && inView(2, 4) == chests && winsNoLine(); },
            [&] { shown.insert(reels().awaitsResult() ? 0 : reels().visualWonCredits()); });
        EXPECT_EQ(round.paid, keys * sumOfLabels());
        EXPECT_EQ(shown.size(), 3u) << "nothing, and two openings";
        EXPECT_EQ(*shown.rbegin(), round.paid);
    }
}

class Collecting: public ShownPrizes, public testing::WithParamInterface<const char*> {};

TEST_P(Collecting, WinsAllAmountsInView)
{
    ASSERT_TRUE(open(GetParam()));
    for (int seed = 1; seed <= 10; ++seed) {
        // Exactly one symbol 1 must be in view, with two or more amounts for it to gather; more
        // than one could multiply the sum.
        const Round round = playFrom(
            seed, [this] { return inView(1, 1) == 1 && inView(2, 11) >= 2 && winsNoLine(); });
        // Without this a round that pays nothing would pass if the labels also gave 0.
        EXPECT_GT(round.paid, 0);
        EXPECT_EQ(round.paid, sumOfLabels()) << "seed " << seed;
    }
}
INSTANTIATE_TEST_SUITE_P(ShownPrizes, Collecting, testing::Values("de", "kt", "lz"));

TEST_F(ShownPrizes, TheBankPaysTheStepOfTheCoinsOfTheFreeGamesAlone)
{
    ASSERT_TRUE(open("pb"));
    constexpr std::uint8_t coin = 4;
    // The index is the number of coins banked, the value the bets paid for it: 6 coins give 8
    // bets, so 800 at a bet of 100. From 11 coins on it stays at 60, hence the std::min below.
    constexpr std::array betsFor{0, 1, 1, 3, 3, 8, 8, 8, 20, 20, 20, 60};
    for (int seed = 1; seed <= 10; ++seed) {
        int banked = 0;
        bool spun = false;
        const Round round = playFrom(
            seed, [this] { return inView(5, 5) == 3; },
            [&] {
                // The exchange stores the present state and gives back the one before, so the
                // condition holds only in the frame in which a free spin ends. Its coins are thus
                // counted once, and those of the paid spin not at all.
                if (std::exchange(spun, reels().spinning()) && !spun && reels().isFreePlay())
                    for (int reel = 0; reel < 3; ++reel)
                        banked += symbolAt(reels(), reel, centreRow) == coin;
            });
        EXPECT_EQ(round.extraCoins(), betsFor[std::min(banked, 11)] * round.bet) << banked;
    }
}

TEST_F(ShownPrizes, InMirroredFreeGamesAllReelsStopAlikeAndAtOnce)
{
    ASSERT_TRUE(open("mr"));
    std::set<int> stops;
    playFrom(
        1, [this] { return centreSymbol(reels()) == 5; },
        [&] {
            // The paid spin is left out by the loop's condition. Comparing each reel's spinning
            // with that of the whole machine fails as soon as one reel stops before the others.
            for (int reel = 0; reel < 3 && reels().isFreePlay(); ++reel) {
                EXPECT_EQ(slot().reelAt(reel).position(), slot().reelAt(1).position());
                EXPECT_EQ(reels().isSpinningReel(reel), reels().spinning());
                stops.insert(slot().reelAt(reel).position());
            }
        });
    EXPECT_GT(stops.size(), 1u) << "each game draws anew";
}

TEST_F(ShownPrizes, ReelsThatLookMirroredStopAlike)
{
    ASSERT_TRUE(open("jq"));
    std::set<std::size_t> counts;
    // The search ends once three different counts were seen, or after 300 seeds.
    for (int seed = 1; seed <= 300 && counts.size() < 3; ++seed) {
        play(startWith(seed, {}), {});
        std::vector<int> stops;
        // An even symbol in the centre marks a reel as looking mirrored. One such reel alone would
        // have no partner, so a count of 1 is missing from the expected set.
        for (int reel = 0; reel < 3; ++reel)
            if (reels().getSymbolNodeAt(reel, centreRow)->symbol % 2 == 0)
                stops.push_back(slot().reelAt(reel).position());
        EXPECT_LE(std::set(stops.begin(), stops.end()).size(), 1u) << "seed " << seed;
        counts.insert(stops.size());
    }
    EXPECT_EQ(counts, (std::set<std::size_t>{0, 2, 3}));
}

}
