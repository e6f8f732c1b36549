/*
 * Checks the parts of a wheel one at a time. The curve and the needle are plain calculations held
 * against tables of numbers, while the actions and the lamps run on bare nodes of a scene whose
 * time is moved on by hand. The jackpot slices are built from five values and then counted and
 * searched.
 */
#include "shell/SoundManager.h"
#include "slot/machine/wheel/WheelActions.h"
#include "slot/machine/wheel/WheelCurve.h"
#include "slot/machine/wheel/WheelLamps.h"
#include "slot/scenes/wheels/JackpotSlices.h"
#include "tests/support/InGame.h"

#include <cmath>

namespace {

TEST(WheelCurves, WindBackRunAndSettleOnTheGoal)
{
    // shortOfGoal is 0.99 of the way, or 65.34 of 66 pegs: without overshoot the wheel is there at
    // 5 s, sways 1/128 further by 5.75 s and reaches the goal at 6 s.
    constexpr float seconds = 6, pegs = 66, sway = 1.0f / 128, shortOfGoal = (pegs - 0.66f) / pegs;
    // Way 1 is the goal. At 2.6 s half of the run from 0.2 s to 5 s is over: the root of a half
    // times 66.5 pegs, less the half peg wound back, makes 46.52 of 66.
    const struct {
        bool overshoot;
        float at, way;
    } cases[] = {
        {true, 0, 0},
        {true, 0.05f, -0.25f / pegs},
        {true, 0.2001f, -0.5f / pegs},
        {true, 2.6f, (std::sqrt(0.5f) * (pegs + 0.5f) - 0.5f) / pegs},
        {true, 5, 1},
        {true, 5.5f, 1 + sway},
        {true, 6, 1},
        {false, 0.05f, -0.25f / pegs},
        {false, 0.2001f, 0},
        {false, 3.8f, shortOfGoal * std::pow(0.5625f, 1.0f / 6)},
        {false, 5, shortOfGoal},
        {false, 5.375f, shortOfGoal + 0.75f * sway},
        {false, 5.75f, shortOfGoal + sway},
        {false, 6, 1},
    };
    for (const auto& [overshoot, at, way] : cases)
        EXPECT_NEAR((WheelCurve{seconds, pegs, overshoot}.wayAt(at / seconds)), way, 1e-4)
            << "after " << at << " s, overshoot " << overshoot;
}

TEST(WheelCurves, TheNeedleIsPushedAsideByEachPegAndSnapsBack)
{
    // 3.5 and 3.875 pegs give the same angle, and only snapsBack tells the push from the return.
    // Turning the other way mirrors the angle.
    const struct {
        float pegs, degrees;
        bool snapsBack;
    } cases[] = {{0, 0, false},       {3.2f, 0, false},       {3.5f, -22.5f, false},
                 {3.75f, -45, false}, {3.875f, -22.5f, true}, {-0.5f, 22.5f, false}};
    for (const auto& [pegs, degrees, snapsBack] : cases) {
        EXPECT_FLOAT_EQ(needleSwing(pegs).degrees, degrees) << pegs;
        EXPECT_EQ(needleSwing(pegs).snapsBack, snapsBack) << pegs;
    }
}

class Wheels: public InGame {
protected:
    stage::Node* addNode()
    {
        auto* node = stage::create<stage::Node>();
        scene->addChild(node);
        return node;
    }
};

TEST_F(Wheels, StopOnceAndOnTheirSliceHoweverTheFramesFall)
{
    // A frame of 30 s jumps over the whole 6.5 s turn, and must neither miss the stop nor report
    // it twice.
    for (const float frameTime : {1.0f / 60, 0.7f, 30.0f})
        for (const bool overshoot : {false, true})
            for (const bool clockwise : {false, true}) {
                stage::Node* wheel = addNode();
                wheel->setRotation(10);
                auto* turn = stage::create<WheelRotateAction>(6.5f);
                turn->clockwise = clockwise;
                int stops = 0;
                spinWheel(wheel, addNode(), turn, overshoot, [&] { ++stops; });
                frames(static_cast<int>(7 / frameTime) + 2, frameTime);
                EXPECT_EQ(stops, 1);
                EXPECT_NEAR(wheel->getRotation(), clockwise ? 100 : -80, 0.01);
            }
}

TEST_F(Wheels, TheNeedleTicksOnceForEachPeg)
{
    struct Listener: SoundManager {
        int play(int, bool) override { return ++ticks; }
        int ticks = 0;
    };
    struct Ear: SingletonImpl<Ear, Listener> {};
    // The old instance has to go first, so that the counting one made through Ear takes its place
    // and hears the needle.
    SoundManager::destroyInstance();
    const Listener& ear = Ear::getInstance();
    addNode()->runAction(stage::create<NeedleRotateAction>(2.0f));
    // 2.5 s outlast the action of 2 s, and steps of 5 ms are fine enough to hear its 16 ticks
    // apart.
    frames(500, 0.005f);
    EXPECT_EQ(ear.ticks, 16);
}

TEST_F(Wheels, AnOptionSwellsOnceInEachLap)
{
    for (const int index : {2, 12}) {
        stage::Node* option = addNode();
        option->setScale(2);
        option->runAction(stage::create<BounceWheelOptionAction>(6.0f, index));
        int swellings = 0;
        for (int i = 0; i < 650; ++i) {
            const bool wasSwollen = option->getScale() > 2.2f;
            frame(0.01f);
            // Counts only the frame in which the scale climbs past 2.2, a tenth above its rest of
            // 2, so a swelling that lasts many frames is one.
            swellings += !wasSwollen && option->getScale() > 2.2f;
        }
        EXPECT_EQ(swellings, 3) << "option " << index;
        EXPECT_FLOAT_EQ(option->getScale(), 2);
    }
}

TEST_F(Wheels, LampsBlinkInWavesAndANewPatternEndsTheOld)
{
    WheelLamps lamps;
    for (int i = 0; i < 6; ++i)
        lamps.add(addNode());
    const auto litAfter = [&](float seconds) {
        frame();
        frame(seconds);
        std::string shown;
        for (const auto& lamp : scene->getChildren())
            shown += lamp->getOpacity() > 128 ? 'o' : '.';
        return shown;
    };
    // Neighbours go in pairs: lamps 0, 1, 4 and 5 are the first wave, and 2 and 3 light 1 s later,
    // as the first goes dark.
    lamps.blink({.lit = 1, .dark = 1, .waves = 2, .waveDelay = 1, .neighbours = 2});
    EXPECT_EQ(litAfter(0.5f), "oo..oo");
    EXPECT_EQ(litAfter(1), "..oo..");
    lamps.blink({.lit = 9}, [](int lamp) { return lamp == 3; });
    EXPECT_EQ(litAfter(1), "...o..");
    lamps.switchOff();
    EXPECT_EQ(litAfter(1), "......");
}

TEST_F(Wheels, TheJackpotWheelHasMoreSlicesOfLowerLevelsAndOneForEveryDraw)
{
    const JackpotSlices::LevelValues values{900'000'000'001, 50'000, 9000, 4000, 1000};
    const JackpotSlices slices(values);
    // 2 + 3 + 4 + 5 + 6 make the 20 slices.
    for (int level = 0; level < 5; ++level)
        EXPECT_EQ(std::ranges::count(slices.levels, level), level + 2);
    for (int slice = 0; slice < 20; ++slice) {
        const int level = slices.levels[slice];
        // Levels 3 and 4 may stray by half their value: 4000 can stand as 2000 to 6000.
        if (level < 3)
            EXPECT_EQ(slices.values[slice], values[level]);
        else
            EXPECT_LE(std::abs(slices.values[slice] - values[level]), values[level] / 2);
        // A draw that already points at a slice of the wanted level keeps it; any other draw is
        // led to a slice of that level.
        EXPECT_EQ(slices.find(level, slice), slice);
        EXPECT_EQ(slices.levels[slices.find(0, slice)], 0);
        EXPECT_EQ(slices.levels[slices.find(6, slice)], 4) << "a level that the wheel lacks";
    }
    EXPECT_GT(std::set(slices.values.begin(), slices.values.end()).size(), 5u);
}

}
