/*
 * Plays the daily spin from the first tap to the collected prize, in frames stepped by hand. The
 * prize arithmetic is tested on its own first; the screen tests then write tuning values, set the
 * day in the row, open the scene and compare the coins with what the wheel reads. The calls to
 * tune and comeOnDay come before open, because the scene is made there. The prize is credited
 * before the player collects it, and several tests rest on that.
 */
#include "game/Screens.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "shell/Config.h"
#include "slot/dialogs/ShareCheckBox.h"
#include "slot/engine/Game.h"
#include "slot/scenes/wheels/ZDDailySpinScene.h"
#include "stage/device/Files.h"
#include "stage/drawing/Painter.h"
#include "tests/support/DrawnStage.h"
#include "tests/support/Finger.h"
#include "tests/support/InGame.h"
#include "tests/wheels/AtWheel.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

// The numbers all differ, so a slice can be told by its text; 5000, the largest, is the top prize.
constexpr const char* twelvePrizes = "333,20,30,40,50,60,70,80,90,100,110,5000";

TEST(DailyPrizes, GrowWithLoyaltyAndWithTheDaysInARow)
{
    // Loyalty scales the amounts and fractions are dropped: 333 * 1.5 gives 499. The top prize and
    // the bonus also grow with the days, 5000 * 7 = 35000 and 100 * 7 = 700, past the limit of 5
    // that holds back today and tomorrow. Day 0 counts as day 1.
    const struct {
        float loyalty;
        int days;
        std::int64_t first, topBase, top, base, bonus;
        int today, tomorrow;
    } cases[] = {{1, 1, 333, 5000, 5000, 500, 100, 1, 2},
                 {1, 3, 333, 5000, 15000, 500, 300, 3, 4},
                 {1.5f, 5, 499, 7500, 37500, 750, 750, 5, 5},
                 {1, 7, 333, 5000, 35000, 500, 700, 5, 5},
                 {1, 0, 333, 5000, 5000, 500, 100, 1, 2}};
    for (const auto& row : cases) {
        SCOPED_TRACE(row.days);
        const auto dealt
            = DailySpinPrizes::deal({twelvePrizes, 500, 100, 5, row.loyalty, row.days});
        ASSERT_TRUE(dealt);
        EXPECT_EQ(std::ranges::count(dealt->slices, row.first), 1);
        EXPECT_EQ(dealt->topPrizeBase, row.topBase);
        EXPECT_EQ(dealt->totalAt(dealt->topSlice), row.top + row.base + row.bonus);
        EXPECT_EQ(dealt->today(), row.today);
        EXPECT_EQ(dealt->tomorrow(), row.tomorrow);
    }
}

TEST(DailyPrizes, StayInReasonWhateverTheTuningSays)
{
    const auto dealt = DailySpinPrizes::deal({twelvePrizes, 500, 100, 2'000'000'000, 1e30f, 1000});
    ASSERT_TRUE(dealt);
    // The amounts are far beyond 64 bits, so the sum must stop at the largest value instead of
    // wrapping round.
    EXPECT_EQ(dealt->totalAt(dealt->topSlice), std::numeric_limits<std::int64_t>::max());
}

class DailySpinScreen: public InGame {
protected:
    DailySpinScreen() { use(phone); }

    void tune(const ValueMap& values)
    {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), values);
        // The values just written count only once they are read again.
        Defaults::getInstance().readDefaults();
    }
    void open()
    {
        daily = dynamic_cast<ZDDailySpinScene*>(screens::makeDailySpin());
        // A null scene fails here, but the check leaves only this helper and not the test that
        // called it.
        ASSERT_TRUE(daily);
        stage::scenes().push(daily.get());
        frame();
    }
    void pass(float seconds) { frames(static_cast<int>(seconds / 0.05f), 0.05f); }
    void passUntilCollectable()
    {
        // At most 2000 * 0.02 = 40 seconds, so a button that stays disabled cannot hang the test.
        for (int i = 0; i < 2000 && !daily->collectButton()->isEnabled(); ++i)
            frame(0.02f);
    }
    void comeOnDay(int day)
    {
        // A day has passed since the last spin, so the wheel is free again and the row is
        // unbroken.
        State::getInstance().lastDSTime = now - 24 * 3600;
        State::getInstance().setDsReturnDayCount(day);
    }
    void TearDown() override
    {
        // The scene is let go first, before the base class takes down what it was opened in.
        daily = nullptr;
        InGame::TearDown();
    }
    static std::int64_t coins() { return Game::sharedGame().credits(); }

    stage::Ref<ZDDailySpinScene> daily;
};

TEST_F(DailySpinScreen, PaysWhatStandsUnderThePointerWhenTheWheelStops)
{
    tune({{"DailySpinPrizes", twelvePrizes}, {"DailySpinCredits", 7}, {"DailySpinExtraPerDay", 2}});
    for (unsigned seed = 1; seed <= 12; ++seed) {
        comeOnDay(3);
        open();
        const stage::Node* wheel = nodeNamed(daily.get(), "Wheel");
        EXPECT_EQ(textAt(wheel), "5000");
        const std::int64_t before = coins();
        // Seeded right before the spin, so that a round stops at the same slice when the test is
        // run again.
        std::srand(seed);
        tap(daily->spinButton());
        pass(3);
        // A second click in mid-turn must neither pay nor start another spin.
        daily->spinButton()->click();
        frame();
        EXPECT_EQ(coins(), before) << "it still turns";
        pass(3.2f);
        const std::int64_t read = utils::atoll(textAt(wheel));
        // The slice reads the plain 5000, but on day 3 it pays 5000 * 3 = 15000. The rest is 7 + 3
        // * 2 = 13, whichever slice it is.
        EXPECT_EQ(coins() - before, (read == 5000 ? 15000 : read) + 7 + 3 * 2);
        EXPECT_EQ(daily->totalCredits(), coins() - before);
        EXPECT_EQ(State::getInstance().getDsReturnDayCount(), 4);
        stage::scenes().pop();
        frame();
    }
}

TEST_F(DailySpinScreen, AKillWhileItTurnsNeitherLosesThePrizeNorGivesAnotherSpin)
{
    // Twelve equal prizes make the total the same wherever the wheel would have stopped: 9 + 500 +
    // 100 = 609 on the first day.
    tune({{"DailySpinPrizes", "9,9,9,9,9,9,9,9,9,9,9,9"},
          {"DailySpinCredits", 500},
          {"DailySpinExtraPerDay", 100}});
    open();
    const std::int64_t before = coins();
    tap(daily->spinButton());
    pass(1);
    // The test's own hold on the scene must not carry it over into the restarted game.
    daily = nullptr;
    restart();
    game->performLaunchTasks(false);
    EXPECT_EQ(coins(), before + 609);
    EXPECT_GT(game->dailySpinRemainingSeconds(), 0);
}

TEST_F(DailySpinScreen, IsCollectedOnceHoweverOftenThePlayerTaps)
{
    std::string heard;
    for (const char* event : {"DAILY_BONUS_COLLECTED", "ZK_CREDITS_CHANGED", "DAILY_SPIN_CLOSED"})
        stage::events().listen(event, [&heard, event](void*) { (heard += event) += ' '; });
    open();
    tap(daily->spinButton());
    // Too early, as the wheel still turns: no event may come of it.
    tap(daily->collectButton());
    passUntilCollectable();
    EXPECT_EQ(heard, "");
    // The prize is already paid at this point, and collecting adds nothing more.
    const std::int64_t paid = coins();
    for (int i = 0; i < 100; ++i) {
        // The fixture's reference keeps the scene and its button alive, so tapping can go on after
        // the scene has closed.
        tap(daily->collectButton());
        frame(0.02f);
    }
    EXPECT_EQ(heard, "DAILY_BONUS_COLLECTED ZK_CREDITS_CHANGED DAILY_SPIN_CLOSED ");
    EXPECT_EQ(stage::scenes().getRunning(), scene);
    EXPECT_EQ(coins(), paid);
}

TEST_F(DailySpinScreen, DoesNotOpenWhenTheTuningMakesNoWheel)
{
    // Eleven prizes are one too few for the wheel.
    tune({{"DailySpinPrizes", "1,2,3,4,5,6,7,8,9,10,11"}});
    EXPECT_EQ(screens::makeDailySpin(), nullptr);
    tune({{"DailySpinPrizes", twelvePrizes}, {"DailySpinMaxDays", 0}});
    EXPECT_EQ(screens::makeDailySpin(), nullptr);
}

TEST_F(DailySpinScreen, TheDaysOfALongRowKeepClearOfEachOther)
{
    tune({{"DailySpinPrizes", twelvePrizes}, {"DailySpinMaxDays", 60}});
    // The start, the middle and the end of a row of 60 days.
    for (const auto& [today, next] : {std::pair{1, 2}, {40, 41}, {59, 60}}) {
        comeOnDay(today);
        open();
        const auto box = [this](int day) {
            return boxOnScreen(labelOn(daily.get(), "DAY " + std::to_string(day)));
        };
        EXPECT_LT(box(today).maxX(), box(next).minX());
        stage::scenes().pop();
        frame();
    }
}

TEST_F(DailySpinScreen, ATapOnTheCheckBoxFlipsSharing)
{
    tune({{"FBShareDefaultsConfig", 2}});
    open();
    tap(daily->spinButton());
    passUntilCollectable();
    EXPECT_TRUE(Config::getInstance().shareStories());
    applyToHierarchy(daily.get(), [](stage::Node* node) {
        if (dynamic_cast<ShareCheckBox*>(node))
            tap(node->getChildren().front().get());
    });
    // The tap takes effect by the next frame, so the setting is read after it.
    frame();
    EXPECT_FALSE(Config::getInstance().shareStories());
}

// For people to look at.
TEST_F(DailySpinScreen, AsPictures)
{
    // Pictures need a painter on the stage, which this test attaches itself.
    openDrawingContext();
    stage->attachPainter();
    for (const auto& [name, device] :
         {std::pair{"phone", phone}, {"tall-phone", tallPhone}, {"tablet", tablet}}) {
        const auto keep = [&](const std::string& moment) {
            keepPicture(stage->getPainter()->readFrame(), "daily-" + moment + "-" + name);
        };
        use(device);
        comeOnDay(3);
        open();
        frames(3, 0.23f);
        keep("1");
        tap(daily->spinButton());
        // Runs on until the spin has its result; the four frames after it let one more second pass
        // before the picture.
        while (daily->totalCredits() == 0)
            frame(0.25f);
        frames(4, 0.25f);
        keep("2");
        // Ten more seconds, after which the collect button must be enabled.
        frames(20, 0.5f);
        keep("3");
        EXPECT_TRUE(daily->collectButton()->isEnabled());
        stage::scenes().pop();
        frame();
    }
}

}
