/*
 * Drives the spin actions of one reel frame by frame, with the fixture as the owner that supplies
 * symbols, positions and permissions and receives the reports of bounce and stop. A test starts an
 * action through the fixture, lets time run until the stop is reported, and then compares the
 * duration, the symbols shown and the times each sprite was given a new one. The counters belong
 * to the fixture, so a test that spins more than once sets them back itself.
 */
#include "slot/machine/SpinAction.h"

#include "slot/engine/Slot.h"
#include "slot/machine/PreannounceSpinAction.h"
#include "slot/machine/SpinActionProtocol.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

constexpr float frameTime = 1.0f / 60;
constexpr int rows = 3;
constexpr std::uint8_t rushing = 99;

// One reel with a window of three rows. Its drawn symbols are 1 to 3 from the top, 4 below the
// window and 9 above it.
class SpinningReel: public OnStage, public SpinActionProtocol {
protected:
    SpinningReel()
    {
        // One sprite more than the window has rows, so that a symbol can enter while another
        // leaves.
        for (int row = 0; row <= rows; ++row) {
            sprites.push_back(stage::create<stage::Node>());
            scene->addChild(sprites.back());
        }
    }

    // Starts the action on the first sprite, though it moves the others too, which it gets from
    // the owner. The reference in running keeps the action readable after it has ended. One frame
    // passes before the caller counts time, and a reel that stands still has already stopped by
    // then.
    template<class Action>
    Action* spin(int order = 0)
    {
        auto* const action = stage::create<Action>(0, this);
        action->setSpinOrder(order);
        sprites[0]->runAction(action);
        running = action;
        frame();
        return action;
    }
    // The seconds until the reel stops.
    float runToTheEnd()
    {
        float time = 0;
        // The limit of 60 seconds ends the loop for a reel that never stops. The stop counter must
        // be 0 beforehand, or no time passes at all.
        for (; stops == 0 && time < 60; time += frameTime)
            frame(frameTime);
        return time;
    }
    float yOf(int row) const { return sprites[row]->getPositionY(); }

    void reelStopped(SpinAction*) override { ++stops; }
    void reelBounced(SpinAction*) override { ++bounces; }
    stage::Node* symbolSpriteAt(int, int row) override { return sprites[row]; }
    std::uint8_t visualSymbolAt(Cell cell) override
    {
        // Row -1 lies above the window and gives 9; rows 0 to 2 give 1 to 3, and row 3 gives 4.
        return static_cast<std::uint8_t>(cell.second < 0 ? 9 : cell.second + 1);
    }
    std::uint8_t visualSpinSymbolAt(Cell) override { return rushing; }
    int visualSymbolHeight(int) override { return rows; }
    void setSymbol(std::uint8_t symbol, int, int row) override
    {
        shown[row] = symbol;
        ++wraps[row];
    }
    stage::Vec2 offsetForReel(int) override { return {}; }
    Slot* getSlot() const override { return const_cast<Slot*>(&slot); }
    stage::Vec2 getSymbolOffset(int) const override { return {100, 10}; }
    stage::Vec2 getSymbolStartPos(int) const override { return {0, 100}; }
    // With 2 allowed, a request to leave out three laps is refused.
    bool allowsToSkipLoops(int laps, int) override { return laps <= allowedSkip; }

    Slot slot{1, rows, ""};
    std::vector<stage::Node*> sprites;
    std::vector<int> shown = std::vector<int>(rows + 1);
    std::vector<int> wraps = std::vector<int>(rows + 1);
    stage::Ref<SpinAction> running;
    int stops = 0;
    int bounces = 0;
    int allowedSkip = 100;
};

TEST_F(SpinningReel, StopsWithTheDrawnSymbolsInTheirRows)
{
    // The comma runs the spin first and then measures it.
    const float time = (spin<ZDSpinAction>(), runToTheEnd());
    EXPECT_NEAR(time, 0.6082f, 2 * frameTime);
    EXPECT_THAT(shown, testing::ElementsAre(1, 2, 3, 9));
    EXPECT_THAT(wraps, testing::ElementsAre(2, 2, 2, 3));
    // Rows start at 100 and lie 10 apart.
    EXPECT_NEAR(yOf(0), 100, 0.01f);
    EXPECT_NEAR(yOf(1), 90, 0.01f);
    EXPECT_NEAR(yOf(2), 80, 0.01f);
    EXPECT_EQ(bounces, 1);
    frames(5, frameTime);
    EXPECT_EQ(stops, 1);
}

TEST_F(SpinningReel, RunsLongerTheLaterItStops)
{
    // Each later place adds two laps at 3.4 laps a second, about 0.588 seconds: order 0 takes 2 /
    // 3.4 + 0.02 and order 4 takes 10 / 3.4 + 0.02.
    const float expected[] = {0.6082f, 1.1965f, 1.7847f, 2.3729f, 2.9612f};
    for (int order = 0; order < 5; ++order) {
        stops = 0;
        spin<ZDSpinAction>(order);
        EXPECT_NEAR(runToTheEnd(), expected[order], 2 * frameTime) << "order " << order;
    }
}

TEST_F(SpinningReel, ASecondPairOfReelsStopsTogether)
{
    for (const int order : {2, 3}) {
        stops = 0;
        spin<ZDPairedSpinAction>(order);
        // Both orders run four laps, where the unpaired action would give them six and eight.
        EXPECT_NEAR(runToTheEnd(), 4 / 3.4f + 0.02f, 2 * frameTime) << "order " << order;
    }
}

TEST_F(SpinningReel, OvershootsItsStopAndSpringsBack)
{
    spin<SpinAction>();
    while (bounces == 0)
        frame(frameTime);
    // At the moment of the bounce the symbol is below its resting place of 100.
    EXPECT_LT(yOf(0), 100 - 0.4f);
    runToTheEnd();
    EXPECT_NEAR(yOf(0), 100, 0.01f);
}

TEST_F(SpinningReel, AStopLeavesOutTheLapsThatTheOwnerAllows)
{
    const auto timeOf = [this](int allowed) {
        allowedSkip = allowed;
        stops = 0;
        spin<ZDSpinAction>(4)->requestStop(); // 10 laps
        return runToTheEnd();
    };
    const float lap = 1 / 3.4f;
    const float all = timeOf(0);
    // With no laps allowed the request is never granted and is still pending at the stop; once it
    // is granted, as with 2 below, the flag is cleared.
    EXPECT_TRUE(running->stopRequested());
    EXPECT_NEAR(timeOf(2), all - 2 * lap, 0.6f * lap);
    EXPECT_FALSE(running->stopRequested());
    EXPECT_LT(timeOf(100), 3 * lap);
    EXPECT_THAT(shown, testing::ElementsAre(1, 2, 3, 9));
}

TEST_F(SpinningReel, NewLapsKeepItGoing)
{
    spin<ZDSpinAction>();
    frames(10, frameTime);
    running->resetLaps(8, true);
    // Only the wraps after the reset count. The new eight laps are timed from here too, however
    // far the first ones had come.
    wraps.assign(rows + 1, 0);
    EXPECT_NEAR(runToTheEnd(), 8 / 3.4f, 2 * frameTime);
    EXPECT_EQ(wraps[0], 12);
    EXPECT_THAT(shown, testing::ElementsAre(1, 2, 3, 9));
}

TEST_F(SpinningReel, ShowsTheRightSymbolsAfterTheGameStoodStill)
{
    spin<ZDSpinAction>(4);
    frame(1.5f);
    // This one step is longer than the rest of the spin, so the final symbols have to be set
    // although the frames between are missing.
    frame(10);
    EXPECT_EQ(stops, 1);
    EXPECT_THAT(shown, testing::ElementsAre(1, 2, 3, 9));
}

TEST_F(SpinningReel, SpinsLongerWhileSomethingIsAnnounced)
{
    constexpr float seconds = 1.6f;
    auto* const action = stage::create<PreannounceSpinAction>(0, this, seconds);
    EXPECT_EQ(action->loopCountForOrder(1), 4);
    action->setPreannounce(true);
    // At the 3.4 laps a second used above, 1.6 seconds are 5.44 laps, which are rounded up to 6.
    EXPECT_EQ(action->loopCountForOrder(1), 4 + 6) << "whole laps alone";
}

TEST_F(SpinningReel, CanStandStillWhileOthersSpin)
{
    spin<NullSpinAction>(3);
    EXPECT_EQ(stops, 1);
    EXPECT_THAT(wraps, testing::Each(0));
}

}
