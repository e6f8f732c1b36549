/*
 * Finds the multiplier wheel among the symbols of a shipped title and follows it frame by frame
 * through forced rounds. With a winning wild in the centre it must come to rest on the segment
 * that multiplies the win, and hold the win back until then; in other rounds it must stay hidden.
 */
#include "tests/support/players/AtShippedTitle.h"
#include "titles/common/reels/Stops.h"

namespace {

// Symbols 5 to 8 are the wilds of segments 0 to 3, so symbol 7 belongs to segment 2 and multiplies
// by 5.
constexpr int firstWild = 5;
constexpr std::array multipliers{2, 3, 5, 10}; // as the segments show them

class MultiplierWheel: public AtShippedTitle {
protected:
    void SetUp() override
    {
        ASSERT_TRUE(open("bw"));
        // The wheel hangs below one of the symbol layer's children and is known only by its name.
        // The pointer does not own it.
        for (const auto& child : reels().symbolLayer->getChildren())
            if (stage::Node* const face = child->getChildByName("multiplier wheel"))
                wheel = face;
        ASSERT_TRUE(wheel);
    }

    // Over the base lie a cover and a number for each segment.
    std::optional<int> litSegment() const
    {
        // Child 0 is the base, so the cover of segment 2 is child 5. The lit segment is the one
        // whose cover is hidden; while the wheel itself is hidden nothing counts as lit.
        for (int segment = 0; segment < 4 && wheel->isVisible(); ++segment)
            if (!wheel->getChildren()[1 + 2 * segment]->isVisible())
                return segment;
        return {};
    }

    stage::Node* wheel = nullptr;
};

TEST_F(MultiplierWheel, TheLightRestsOnWhatMultipliesTheWinAndOnlyThenTheWinShows)
{
    for (int segment = 0; segment < 4; ++segment) {
        SCOPED_TRACE(testing::Message() << "times " << multipliers[segment]);
        std::optional<int> lastLit;
        float turning = 0;
        playFrom(
            segment,
            [&] { return centreSymbol(reels()) == firstWild + segment && !prizes().empty(); },
            [&] {
                // The last lit segment is kept when the wheel disappears, as it can no longer be
                // read after the round.
                lastLit = litSegment() ? litSegment() : lastLit;
                // The sum is the time in view, which has to lie between 3.2 and 5.3 seconds.
                turning += wheel->isVisible() ? 0.1f : 0;
                EXPECT_TRUE(!wheel->isVisible() || (shownWin() == "0" && reels().isBusy()));
            });
        EXPECT_EQ(lastLit, segment);
        EXPECT_EQ(prizes().at(0)->multiplier, multipliers[segment]);
        EXPECT_GT(turning, 3.2f);
        EXPECT_LT(turning, 5.3f);
    }
}

TEST_F(MultiplierWheel, AWildThatWinsNothingOrStandsElsewhereDoesNotTurn)
{
    // The first case has the wild in the right place without a prize, the second a prize with the
    // wild one row too high, so each condition is missing once.
    for (const auto& [row, wins] : {std::pair{centreRow, false}, {centreRow - 1, true}})
        playFrom(
            1,
            [&] {
                return symbolAt(reels(), centreReel, row) >= firstWild && prizes().empty() != wins;
            },
            [&] { EXPECT_FALSE(wheel->isVisible()) << "a wild in row " << row; });
}

}
