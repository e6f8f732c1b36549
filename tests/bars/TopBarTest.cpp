/*
 * Plays through what the top bar shows: coins, level, experience, the sale's countdown, the
 * jackpots and the home button. Each test adds a bar to the scene, changes the game's state or
 * taps, lets time pass and reads the displays by the names of their nodes. Many expectations
 * depend on how much time has passed, so a change to an animation's length can move them.
 */
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "shell/scenes/CommonScene.h"
#include "slot/engine/Game.h"
#include "slot/scenes/bars/ExperienceBar.h"
#include "stage/actions/Action.h"
#include "stage/device/Files.h"
#include "stage/nodes/Sprite.h"
#include "tests/bars/UnderBars.h"
#include "ui/Sounds.h"
#include "ui/buttons/ButtonSprite.h"
#include "ui/numbers/LabelFormatters.h"

using testing::Contains;

namespace {

class TopBar: public UnderBars {
protected:
    // A second call leaves the first bar in the scene, while top points to the newer one.
    template<class Bar = ZDTopLobbyBar>
    void addBar()
    {
        top = stage::create<Bar>(480.0f);
        scene->addChild(top);
        frame();
    }
    static std::string coins() { return labelFormatterWithSeparator(Game::sharedGame().credits()); }
    int litSegments() const { return named<ExperienceBar>(top, "Experience")->litSegments(); }
    // So far on the way from the beginning of a level to its end.
    static void reach(int level, double progress)
    {
        // Level 7 at 0.55 is 55% of the way from levelUpLimit(6) to levelUpLimit(7), cut to a
        // whole number. This changes the record alone; the bar must still be told.
        const auto from = static_cast<double>(levelUpLimit(level - 1));
        const auto to = static_cast<double>(levelUpLimit(level));
        State::getInstance().xp = static_cast<std::int64_t>(from + progress * (to - from));
    }
};

TEST_F(TopBar, NewCoinsCountUpAndTwoBarsTickNoFasterThanOne)
{
    addBar();
    addBar<ZDTopGameBar>();
    const std::string before = coins();
    EXPECT_EQ(display(top, "Coins"), before);
    int ticks = 0;
    setSoundPlayer([&](int, float, float, float, bool) { ++ticks; });
    game->addCredits(400, "Testing", true);
    pass(1);
    // After one second the count is under way: it shows neither the old number nor the new one.
    EXPECT_NE(display(top, "Coins"), before);
    EXPECT_NE(display(top, "Coins"), coins());
    pass(1.5f);
    // The player holds a reference to ticks and must be gone before that variable is.
    setSoundPlayer(nullptr);
    EXPECT_EQ(display(top, "Coins"), coins());
    EXPECT_GE(ticks, 9);
    // The range is that of one bar; two that each ticked so often would make at least 18.
    EXPECT_LE(ticks, 14);
}

TEST_F(TopBar, AnotherRecordShowsAtOnceAndABarThatIsGoneHearsNothing)
{
    addBar();
    game->addCredits(1'000'000, "Testing", false);
    reach(7, 0.55);
    // No time passes between the event and the checks, so the displays must jump to the new values
    // instead of counting up.
    CurrentDevice::forceDispatchEvent("STATE_UPDATED");
    EXPECT_EQ(display(top, "Coins"), coins());
    EXPECT_EQ(display(top, "Level"), "7");
    EXPECT_EQ(litSegments(), 5);

    game->addCredits(5000, "Testing", true);
    // The bar goes while its coins may still be counting. The later credits and the second after
    // them must pass without it, which is all that is checked.
    top->removeFromParent();
    frame();
    game->addCredits(5000, "Testing", true);
    pass(1);
}

TEST_F(TopBar, TheFirstSegmentIsAlwaysLitAndTheLastOneNever)
{
    addBar();
    // The expected numbers are tenths rounded down, 0.55 giving 5, but at least 1 at the very
    // beginning.
    for (const auto& [progress, lit] : {std::pair{0.0, 1}, {0.25, 2}, {0.55, 5}, {0.999, 9}}) {
        reach(5, progress);
        top->updateXP(true);
        EXPECT_EQ(litSegments(), lit) << progress;
    }
}

TEST_F(TopBar, ANewLevelBlinksFourTimesThoughItsCoinsComeMeanwhile)
{
    addBar();
    reach(2, 0.35);
    top->updateXP(false);
    EXPECT_EQ(litSegments(), 10);
    // New coins must not disturb the blinking that has just begun.
    top->updateCredits();
    int blinks = 0;
    // Looks every 0.05 seconds for 2.5 seconds and counts each change from no segment to all ten.
    // Starting with before at 10 keeps the first lighting out of the count.
    for (int step = 0, before = 10; step < 50; ++step, before = litSegments()) {
        pass(0.05f);
        blinks += before == 0 && litSegments() == 10;
    }
    EXPECT_EQ(blinks, 4);
    EXPECT_EQ(litSegments(), 1);
    EXPECT_EQ(display(top, "Level"), "2");

    reach(3, 0.35);
    // refresh makes the bar take level 3 as known, so the update after it shows 3 segments at once
    // instead of blinking.
    top->refresh();
    top->updateXP(false);
    EXPECT_EQ(litSegments(), 3) << "this level was seen already";
    reach(4, 0.35);
    top->updateXP(false);
    // The update with true ends the blinking of level 4, and 3 seconds later it must not have come
    // back.
    top->updateXP(true);
    pass(3);
    EXPECT_EQ(litSegments(), 3) << "the player has cut it short";
}

TEST_F(TopBar, ASaleCountsDownItsLastFourHours)
{
    // One second more than the four hours (14400 seconds) for which the countdown runs.
    const double end = now + 14401;
    stage::files().writeMap(udocs("sale-schedulle.plist"),
                            {{"StartDateTime", now - 60},
                             {"EndDateTime", end},
                             {"Values", ValueMap{{"IAPCredits", "1"}}}});
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                            {{"AvailableCampaigns", ValueList{Value("sale")}}});
    // Has to follow the writing of both files, as the campaign below depends on what they say.
    Defaults::getInstance().readDefaults();
    stage::scenes().replace(scene = stage::create<CommonScene>());
    frame();
    CampaignManager::getInstance().runCampaign(true);
    addBar();
    // Seconds are rounded up: 3661.2 left reads as 3662, which is 01:01:02, and 0.4 as one second.
    // With exactly 14400 or nothing left the usual text shows.
    for (const auto& [left, text] : {std::pair{14400.0, "BUY COINS"},
                                     {3661.2, "01:01:02"},
                                     {0.4, "00:00:01"},
                                     {0.0, "BUY COINS"}}) {
        now = end - left;
        frames(2, 1);
        EXPECT_THAT(visibleTexts(top), Contains(text)) << left;
        EXPECT_NE(named(top, "Buy")->isVisible(), named(top, "Sale")->isVisible());
    }
}

TEST_F(TopBar, TheJackpotsSlideOneWayAtATime)
{
    addBar();
    const stage::Node* const jackpots = named(top, "Jackpots Bar");
    const float away = jackpots->getPositionY();
    const auto tapAndWait = [&](float seconds) {
        tapOn(named(top, "Jackpot Window"));
        pass(seconds);
    };
    // The second tap comes 0.4 seconds after the first, during the slide, and must not turn it
    // round: a second later the bar is fully out, 28.8 lower. The third tap sends it back.
    tapAndWait(0.4f);
    tapAndWait(1);
    EXPECT_TRUE(jackpots->isVisible());
    EXPECT_NEAR(jackpots->getPositionY(), away - 28.8f, 0.01f);
    tapAndWait(1);
    EXPECT_FALSE(jackpots->isVisible());
    EXPECT_NEAR(jackpots->getPositionY(), away, 0.01f);
}

TEST_F(TopBar, TheCoinsOfATrailEndInTheCounter)
{
    addBar();
    const auto coinsAtCounter = [&](bool visible) {
        int count = 0;
        applyToHierarchy(top, [&](stage::Node* node) {
            // A coin of the trail is known by its scale of 0.6 and by lying within 75 of the
            // counter.
            count += node->isVisible() == visible
                && (node->getPosition() - top->creditsPos()).length() < 75
                && node->getScaleX() == 0.6f;
        });
        return count;
    };
    scene->runAction(top->coinsTrailAction({500, 20}, 0.5f));
    pass(1.9f);
    EXPECT_EQ(coinsAtCounter(true), 14);
    pass(2);
    // The coins that arrived are hidden but still in the tree.
    EXPECT_EQ(coinsAtCounter(false), 14);
}

TEST_F(TopBar, HomeWaitsForTheEndOfAPlay)
{
    openMachine();
    // Worked out before the spin, since the bet is taken from the display at once.
    const std::int64_t afterBet = Game::sharedGame().credits() - machine->totalBet();
    machine->spinClicked();
    EXPECT_EQ(display(top, "Coins"), labelFormatterWithSeparator(afterBet));
    pass(0.2f);
    tapOn(top->homeButton());
    pass(0.2f);
    ASSERT_EQ(stage::scenes().getRunning(), machine);
    // Gives up after 600 steps of 0.05 seconds, so a play that doesn't end within 30 seconds fails
    // at the check below instead of hanging the test.
    for (int step = 0; step < 600 && !machine->mayLeave(); ++step) {
        EXPECT_FALSE(top->homeButton()->isEnabled());
        pass(0.05f);
    }
    ASSERT_TRUE(top->homeButton()->isEnabled());
    tapOn(top->homeButton());
    pass(0.3f);
    EXPECT_NE(stage::scenes().getRunning(), machine);
}

}
