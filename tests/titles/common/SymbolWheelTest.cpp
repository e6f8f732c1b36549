// The light that runs around a winning symbol.

#include "stage/actions/Action.h"
#include "tests/support/players/Player.h"
#include "tests/support/players/TestMachine.h"
#include "titles/common/wheels/WinningWheels.h"

namespace {

// "B" carries it, and stands for its second segment.
struct NotingWheel: SymbolWheel {
    // A symbol without a segment carries no wheel, so the test finds wheels on "B" alone.
    std::optional<int> segmentOf(std::uint8_t symbol) const override
    {
        return symbol == 2 ? std::optional(1) : std::nullopt;
    }
    stage::FiniteTimeAction* spinAction(int laps) override
    {
        return chase({.blinkOff = 0.15f}, laps);
    }
    // Keeps the state of each segment in lit, and in way the order in which they were switched on.
    // Switching off leaves no trace in way.
    void light(int segment, bool on) override
    {
        lit[segment] = on;
        way += on ? std::to_string(segment) : "";
    }
    std::bitset<segments> lit;
    std::string way;
};

struct Chasing: ZDReelsNode {
    SymbolNode* createSymbolNode(int, int) override { return WheelSymbol::with<NotingWheel>(this); }
    float getUpdateWinDelay() override { return wheels.duration(); }
    // Of the wheels that won, the last one runs, for three laps. With a win on all reels that is
    // the wheel of the third reel, which the tests look at.
    WinningWheels wheels{*this, [](const auto& won) { return won.back()->spinAction(3); }};
};

class SymbolWheels: public Player {
protected:
    void stopAt(const std::vector<int>& stops)
    {
        forceStops(stops);
        machine->spinClicked();
        frames(8, 0.1f);
        // After 0.8 seconds the reels are still turning. The loop below then waits for the result,
        // but for no more than 200 frames, so a play that hangs cannot hang the test.
        EXPECT_FALSE(wheelOn(2)) << "a spinning reel shows a wheel";
        for (int i = 0; i < 200 && reels().awaitsResult(); ++i)
            frame(0.1f);
    }
    NotingWheel* wheelOn(int reel) const
    {
        auto& symbol = dynamic_cast<WheelSymbol&>(*reels().symbolSpriteAt(reel, 2));
        // The wheels come from createSymbolNode, which makes them all of this type, so no check is
        // needed. Null stays null for a symbol that shows no wheel.
        return static_cast<NotingWheel*>(symbol.shownWheel());
    }

    const std::string strip = "D,E,A,F,D,B,E,F";
    // Uses strip, so it has to stay below it: members are set up in the order of their
    // declaration.
    const TestMachine known{TestMachine::of<Chasing>(), TestDefinition({strip, strip, strip})};
};

TEST_F(SymbolWheels, TheLightEndsOnTheSymbolsSegmentWhateverIsDoneToTheBet)
{
    ASSERT_TRUE(sitDown(TestMachine::gameId()));
    stopAt({3, 3, 3});
    const NotingWheel* wheel = wheelOn(2);
    ASSERT_TRUE(wheel);
    EXPECT_NEAR(reels().getUpdateWinDelay(), 3.3f, 0.001f);
    frames(5, 0.1f);
    // The bet is changed half a second into the chase, which has to run on to its end all the
    // same.
    reels().maxBet();
    frames(30, 0.1f);
    // Three laps over the four segments, then on through 0 to segment 1. The further ones come
    // from the blinking, which lights it again, and it stays lit at the end.
    EXPECT_EQ(wheel->way,
              "0123"
              "0123"
              "0123"
              "0"
              "111"
              "1");
    EXPECT_EQ(wheel->lit, 0b0010);

    stopAt({0, 3, 3});
    EXPECT_FALSE(wheelOn(0)) << "another symbol carries the wheel";
    ASSERT_TRUE(wheelOn(2));
    frames(10, 0.1f);
    EXPECT_TRUE(wheelOn(2)->lit.none() && wheel->lit.none()) << "a light without a win";
    EXPECT_EQ(reels().getUpdateWinDelay(), 0);
}

TEST_F(SymbolWheels, TheNextPlayCutsTheChaseShort)
{
    ASSERT_TRUE(sitDown(TestMachine::gameId()));
    stopAt({3, 3, 3});
    const NotingWheel* wheel = wheelOn(2);
    frames(5, 0.1f);
    stopAt({0, 3, 3});
    // Four seconds are more than the 3.3 of a whole chase, so a chase that was still running would
    // have come to its end and left its light on.
    frames(40, 0.1f);
    EXPECT_TRUE(wheel->lit.none());
}

}
