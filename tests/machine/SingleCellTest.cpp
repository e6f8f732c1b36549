/*
 * Runs the spin of a single cell and the counter of remaining spins on a small three-reel machine.
 * A stand-alone cell answers the action's questions about symbols and records its calls, so a test
 * can compare laps, final symbol and order of events after the action has run. The counter is read
 * through its child nodes, whose visibility is turned into a short string.
 */
#include "slot/machine/cells/JackpotSpinAction.h"
#include "slot/machine/cells/JackpotSpinActionProtocol.h"
#include "slot/machine/cells/ZDORPCSpinCounter.h"
#include "tests/support/players/AtTestMachine.h"

namespace {

// Plays the owner that the action expects and is at the same time the node on which it runs.
// Turning cells show 9 and resting ones 5 plus the row, so a wrong source of symbols is noticed.
struct OneCell: stage::Node, JackpotSpinActionProtocol {
    static constexpr std::uint8_t passing = 9;
    static constexpr std::uint8_t drawn = 5;

    int index() override { return order; }
    // Appending to one string records the order of both calls and would also reveal a repeated
    // one.
    void bounced() override { heard += "bounced "; }
    void stopped() override { heard += "stopped"; }
    stage::Node* symbolAt(int sprite) override { return sprites[sprite].get(); }
    stage::Size symbolSize() override { return {100, 60}; }
    std::uint8_t visualSpinSymbolAt(int) override { return passing; }
    std::uint8_t visualSymbolAt(int row) override { return static_cast<std::uint8_t>(drawn + row); }
    void setSymbol(int sprite, std::uint8_t symbol) override
    {
        shown[sprite] = symbol;
        // Counting just the first sprite's changes gives one for each lap, not one for each
        // sprite.
        laps += sprite == 0;
    }

    int order = 0;
    int laps = 0;
    std::string heard;
    stage::Ref<stage::Node> sprites[2]{stage::create<stage::Node>(), stage::create<stage::Node>()};
    int shown[2]{};
};

class SingleCell: public AtTestMachine {
protected:
    void SetUp() override
    {
        AtTestMachine::SetUp();
        ASSERT_TRUE(open<ZDReelsNode>(TestDefinition({"A,B", "A,B", "A,B"})));
    }
};

TEST_F(SingleCell, ItTurnsItsLapsAndRestsOnWhatWasDrawn)
{
    const struct {
        int order;
        bool accelerated;
        int laps;
        float seconds; // at 3.15 to 3.325 laps a second
    } cases[] = {{0, false, 1, 0.575f}, {4, false, 7, 2.43f}, {0, true, 20, 4.02f}};
    for (const auto& [order, accelerated, laps, seconds] : cases) {
        const stage::Ref<OneCell> cell = stage::create<OneCell>();
        cell->order = order;
        reels().addChild(cell.get());
        auto* const spin = stage::create<HRRSpinAction>(cell.get());
        // Acceleration changes the laps and the duration, so it comes before the duration is read
        // and the action starts.
        if (accelerated)
            spin->accelerate();
        EXPECT_NEAR(spin->getDuration(), seconds, 0.03f * seconds);
        cell->runAction(spin);
        // Five seconds, longer than the longest case of about 4.
        frames(250, 0.02f);
        EXPECT_EQ(cell->heard, "bounced stopped");
        EXPECT_EQ(cell->laps, laps);
        EXPECT_EQ(cell->shown[0], OneCell::drawn);
        EXPECT_NEAR(cell->sprites[0]->getPositionY(), 0, 0.1f);
    }
}

TEST_F(SingleCell, TheCounterLightsOneLampAndMarksTheSpinsToCome)
{
    const std::string lamp = "cs_s_pic%d.png";
    auto* const counter = stage::create<ZDORPCSpinCounter>(
        &reels(), 3, ZDORPCSpinCounter::Pictures{"cs_s_pic1.png", lamp, lamp, lamp});
    reels().addChild(counter);
    // The marks of the counts 1 to 3, then their lights.
    const auto look = [&] {
        // Half a second passes first, so that fading lamps have reached their final opacity.
        frames(5, 0.1f);
        std::string lamps;
        for (const auto& child : counter->getChildren())
            if (child->getLocalZ() >= 2)
                lamps += child->isVisible() && child->getOpacity() > 0 ? '#' : '.';
        return lamps;
    };
    // The first three characters are marks and the last three lights: here 1 and 2 are marked and
    // 3 is lit.
    EXPECT_EQ(look(), "##...#");
    const struct {
        int from, to;
        float wait;
        const char* lamps;
    } steps[] = {{3, 2, 0.7f, "##..#."},
                 {2, 1, 0.7f, "#..#.."},
                 {1, 0, 0.6f, "......"},
                 {0, 3, 0.9f, "##...#"}};
    for (const auto& [from, to, wait, lamps] : steps) {
        EXPECT_FLOAT_EQ(counter->updateCounter(from, to), wait);
        EXPECT_EQ(look(), lamps) << from << " to " << to;
    }
}

}
