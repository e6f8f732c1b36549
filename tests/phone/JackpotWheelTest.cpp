/*
 * Plays the jackpot wheel from the payout call to the return to the scene below it, and checks
 * coins, music, the dialog and what a restart pays. win() puts a plain scene in place and pays the
 * jackpot in a game turn; after that the tests only let frames pass, press the button and compare
 * coins() with what the wheel shows. The wheel and its dialog are looked up anew at each use, so a
 * null answer tells that the scene has not come yet or has gone.
 */
#include "shell/Config.h"
#include "shell/SoundManager.h"
#include "shell/dialogs/Dialog.h"
#include "shell/dialogs/ZDDialog.h"
#include "slot/scenes/wheels/ZDJackpotWheelScene.h"
#include "stage/actions/Actions.h"
#include "stage/device/Audio.h"
#include "stage/drawing/Painter.h"
#include "tests/phone/GameOnPhone.h"
#include "tests/support/DrawnStage.h"
#include "tests/wheels/AtWheel.h"
#include "ui/buttons/ButtonSprite.h"

#include <algorithm>
#include <cstdlib>

namespace {

// With the backend's own jackpot, over a scene that stands for the machine.
class JackpotWheel: public GameOnPhone {
protected:
    JackpotWheel() { use(phone); }

    void win(std::int64_t totalBet)
    {
        below = stage::create<CommonScene>();
        stage::scenes().replace(below);
        frame();
        turn([&] {
            // Lives to the end of the turn, so it still exists while the state is written and the
            // jackpot is paid.
            const OwedCoins owed(1, "Jackpot");
            record().writeState();
            game().payJackpot(totalBet, owed);
        });
        frame();
    }
    static ZDJackpotWheelScene* wheel()
    {
        return dynamic_cast<ZDJackpotWheelScene*>(stage::scenes().getRunning());
    }
    static ZDDialog* dialog()
    {
        // Call this only while the wheel is the running scene, since its content node is asked for
        // the dialogs. The last open one counts; the result is null if there is none or if it is
        // of another class.
        const auto open = Dialog::openDialogsFor(wheel()->contentNode());
        return open.empty() ? nullptr : dynamic_cast<ZDDialog*>(open.back());
    }
    // Rounds to whole frames of a tenth of a second: 3.3 gives about 33.5, cut to 33 frames.
    // Without the added half, a quotient just under 33 would lose a frame.
    void wait(float seconds) { frames(static_cast<int>(seconds / 0.1f + 0.5f), 0.1f); }
    void pressSpin()
    {
        turn([] { tapOn(wheel()->spinButton()); });
        frame();
    }
    // By the slice at the top and the values of the levels.
    static std::int64_t shownPrize(const std::map<std::string, std::int64_t>& named)
    {
        const std::string text = textAt(nodeNamed(wheel(), "Wheel"));
        return named.contains(text) ? named.at(text) : utils::atoll(text);
    }
    static std::map<std::string, std::int64_t> namedLevels()
    {
        return {{"MEGA", game().jackpotValueForLevel(0)},
                {"MAJOR", game().jackpotValueForLevel(1)},
                {"MINI", game().jackpotValueForLevel(2)}};
    }

    stage::Scene* below = nullptr;
};

TEST_F(JackpotWheel, PaysTheSliceAtTheTopAndLeadsBackToTheMachine)
{
    start();
    for (const std::int64_t totalBet : {5, 500, 50'000, 5'000'000}) {
        SCOPED_TRACE(totalBet);
        // Read before the win, so the prize is measured against the levels as they stood when it
        // was won.
        const auto named = namedLevels();
        const std::int64_t before = coins();
        win(totalBet);
        wait(3);
        EXPECT_FALSE(wheel()) << "it is still announced";
        wait(0.5f);
        ASSERT_TRUE(wheel());
        pressSpin();
        wait(5);
        // A second click, on the button itself and not by touch, five seconds after the first.
        // Nothing may be paid yet, and 3.3 seconds later the prize must be there exactly once.
        wheel()->spinButton()->click();
        EXPECT_EQ(coins(), before);
        wait(3.3f);
        EXPECT_GT(shownPrize(named), 1);
        EXPECT_EQ(coins() - before, shownPrize(named));
        const std::int64_t paid = coins();

        wait(3);
        ASSERT_TRUE(dialog());
        Config::getInstance().setShareStories(false);
        turn([] {
            // One pointer serves both ways of closing, which fall into the same turn. The scene
            // may be left only once for that, so it must be exactly the scene below that runs
            // afterwards.
            ZDDialog* told = dialog();
            tapOn(told->closeBtn());
            told->close(); // the back key, in the same frame
        });
        wait(0.5f);
        EXPECT_EQ(stage::scenes().getRunning(), below);
        EXPECT_TRUE(below->isVisible());
        EXPECT_EQ(coins(), paid);
        settleAll();
    }
}

TEST_F(JackpotWheel, TheMachineStandsStillUntilThePlayerIsBack)
{
    start();
    below = stage::create<CommonScene>();
    stage::scenes().replace(below);
    frame();
    bool wentOn = false;
    // The action needs one second of the lower scene's time. Five seconds under the wheel must not
    // count, while 1.5 seconds after the pop are enough.
    below->runAction(stage::sequence({stage::wait(1), stage::call([&] { wentOn = true; })}));
    turn([] { game().payJackpot(5, OwedCoins(1, "Jackpot")); });
    wait(5);
    EXPECT_FALSE(wentOn);
    stage::scenes().pop();
    wait(1.5f);
    EXPECT_TRUE(wentOn);
}

TEST_F(JackpotWheel, ItsMusicIsSilentWithTheEffects)
{
    const auto isHeard = [] {
        // Two samples for each of the 8192 frames. All eight passes use the same buffer, so what
        // is judged is what the last one left, and values up to 100 either way count as silence.
        std::int16_t samples[2 * 8192];
        for (int time = 0; time < 8; ++time) // longer than its bells
            stage::audio().mix(samples, 8192);
        return std::ranges::any_of(samples, [](int sample) { return std::abs(sample) > 100; });
    };
    start();
    for (const bool effects : {false, true}) {
        Config::getInstance().setSfx(effects);
        win(5);
        wait(4);
        ASSERT_TRUE(wheel());
        EXPECT_TRUE(SoundManager::getInstance().isBackgroundMusicPlaying());
        EXPECT_EQ(isHeard(), effects);
        stage::scenes().pop();
        wait(1);
    }
}

TEST_F(JackpotWheel, AKillWhileItTurnsPaysTheSliceThatWasDrawn)
{
    start();
    // The wheel is gone after the restart and its slice can't be read any more, so the test
    // settles for a lower bound. The second restart then shows that the debt isn't paid twice.
    const std::int64_t least = game().jackpotValueForLevel(4) / 2;
    const std::int64_t before = coins();
    win(5);
    wait(4);
    pressSpin();
    wait(1);
    killAndStart();
    EXPECT_GE(coins() - before, least);
    const std::int64_t paid = coins();
    killAndStart();
    EXPECT_EQ(coins(), paid);
}

TEST_F(JackpotWheel, ItsDialogStaysWhileThePlayerIsAskedToSignInForSharing)
{
    start();
    win(5);
    wait(4);
    pressSpin();
    wait(12);
    ZDDialog* told = dialog();
    ASSERT_TRUE(told);
    Config::getInstance().setShareStories(true);
    turn([&] { tapOn(told->closeBtn()); });
    wait(0.5f);
    ASSERT_TRUE(wheel());
    EXPECT_TRUE(told->isOpen());
}

// For people to look at.
TEST_F(JackpotWheel, AsPictures)
{
    openDrawingContext();
    start();
    stage->attachPainter();
    for (const auto& [name, device, totalBet] : {std::tuple{"phone", phone, 5},
                                                 {"tall-phone", tallPhone, 5'000'000},
                                                 {"tablet", tablet, 5'000'000}}) {
        const auto keep = [&](const std::string& moment) {
            keepPicture(stage->getPainter()->readFrame(), "jackpot-" + moment + "-" + name);
        };
        use(device);
        const std::int64_t before = coins();
        win(totalBet);
        frames(4, 0.28f);
        keep("1");
        frames(6, 0.7f);
        pressSpin();
        // The payout marks the end of the turning, however long that takes, so the second picture
        // is taken 0.9 seconds after the frame that paid.
        while (coins() == before)
            frame(0.5f);
        frames(2, 0.45f);
        keep("2");
        frame(3);
        frames(15, 0.02f);
        keep("3");
        ASSERT_TRUE(dialog());
        turn([] { dialog()->close(); });
        frame();
    }
}

}
