// A picture of three parts on the reels of "lt", whose strips hold one such wild each.

#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "tests/support/AtMachine.h"
#include "ui/symbols/SymbolNode.h"

#include <algorithm>

namespace {

// The slot knows the wild as this one symbol in all its rows. The pictures on the reel have the
// three ids below instead, one for each part.
constexpr std::uint8_t marker = 1;
constexpr std::uint8_t bottom = 9;
constexpr std::uint8_t middle = 10;
constexpr std::uint8_t top = 11;
// The parts of a wild stand closer together than other symbols, by this much less than a full
// step.
constexpr float partOffset = 5.67f;

class TallWild: public AtMachine {
protected:
    void SetUp() override { ASSERT_TRUE(sitDownAt("ZDDuzezedReelsNode")); }

    static float heightOf(SymbolNode* node) { return node->asNode()->getPositionY(); }

    // Those in the window, from the top.
    std::vector<SymbolNode*> inView(int reel) const
    {
        const float step = reels().getSymbolOffset(reel).y;
        const float centre = reels().getSymbolStartPos(reel).y - 2 * step;
        std::vector<SymbolNode*> nodes;
        // Row 0 is above the window, and the centre lies two steps below it. At rest the nodes one
        // step from the centre count and those two steps away do not; one that has slid in by more
        // than a fifth of a step does.
        for (int row = 0; row <= reels().visualWindowHeight(); ++row)
            if (SymbolNode* node = reels().getSymbolNodeAt(reel, row);
                std::abs(heightOf(node) - centre) < 1.8f * step)
                nodes.push_back(node);
        // The callers compare neighbours, so the nodes have to be in the order in which they are
        // seen, whatever their rows are.
        std::ranges::sort(nodes, std::greater(), heightOf);
        return nodes;
    }

    void expectWhole(int reel)
    {
        const std::vector<SymbolNode*> nodes = inView(reel);
        for (std::size_t index = 1; index < nodes.size(); ++index) {
            SymbolNode* const upper = nodes[index - 1];
            SymbolNode* const lower = nodes[index];
            ASSERT_NE(upper->symbol, marker);
            // Checked in both directions: a top needs a middle below it, and a middle needs a top
            // above it. Just pairs in view are compared, so a wild may reach over the edge of the
            // window.
            ASSERT_EQ(upper->symbol == top, lower->symbol == middle) << "cut under its top";
            ASSERT_EQ(upper->symbol == middle, lower->symbol == bottom) << "cut over its foot";
            if (upper->symbol != top && upper->symbol != middle)
                continue;
            // Lets the test see at its end that wilds did pass by, since a spin without any would
            // fulfil all the checks.
            ++jointsSeen;
            ASSERT_NEAR(heightOf(upper) - heightOf(lower),
                        reels().getSymbolOffset(reel).y - partOffset, 0.01f)
                << "its parts have come apart";
        }
    }

    void spinTo(int stop, const std::function<void()>& eachFrame)
    {
        forceStops({stop, stop, stop});
        reels().repeatBet();
        // A failed ASSERT in a helper leaves just that helper, so the loops ask for failures
        // themselves.
        while (reels().awaitsResult() && !HasFailure()) {
            frame(1 / 30.0f);
            eachFrame();
        }
        ASSERT_TRUE(waitUntilIdle());
    }

    int jointsSeen = 0;
};

TEST_F(TallWild, ItIsNeverSeenCutFromWhicheverStopToWhichever)
{
    // Goes one beyond the last stop, which the remainder turns into stop 0 again. So the way from
    // the last stop to the first is tried as well.
    for (int stop = 0; stop <= slot().reelAt(0).length() && !HasFailure(); ++stop) {
        SCOPED_TRACE("on the way to stop " + std::to_string(stop));
        spinTo(stop % slot().reelAt(0).length(), [this] {
            for (int reel = 0; reel < 3; ++reel)
                expectWhole(reel);
        });
    }
    EXPECT_GT(jointsSeen, 0);
}

TEST_F(TallWild, TheReelLandsOnWhatTheSlotPaysAndTheSlotKeepsItsWilds)
{
    int first = 0;
    // Ends because the strip holds a wild; without one it would run for ever.
    while (slot().reelAt(0).symbolAt(first) != marker)
        ++first;
    // A stop one before the wild brings its first part to row 1. For a wild at index 0 that is -1,
    // which normalize takes to the end of the strip.
    spinTo(slot().reelAt(0).normalize(first - 1), [] {});
    for (int row = 1; const std::uint8_t part : {top, middle, bottom}) {
        // The row is raised in the next check, so this one has to come first. The screen shows
        // three different parts where the slot has the same symbol three times.
        EXPECT_EQ(reels().getSymbolNodeAt(0, row)->symbol, part);
        EXPECT_EQ(slot().window().symbolAt(0, row++), marker);
    }
}

}
