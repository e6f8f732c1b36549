/*
 * Plays the age gate through touches on a stage whose clock the test moves by hand. The fixture
 * opens the scene, taps and drags send touches and then let time pass until the list rests, and
 * the tests read the picked row, the alert on top and the number of times the gate let the player
 * in. Opening the gate again stands for a restart, so what still holds afterwards must have been
 * stored.
 */
#include "base/Dates.h"
#include "platform/android/UserDefaults.h"
#include "slot/scenes/ZDAgeSelectorScene.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "tests/support/Alerts.h"
#include "tests/support/Folders.h"
#include "tests/support/OnStage.h"
#include "tests/support/Reading.h"
#include "ui/buttons/ButtonSprite.h"

#include <gmock/gmock.h>

namespace {

using testing::EndsWith;
using testing::HasSubstr;
using testing::Not;

// The gate of this edition, used with a finger.
struct Gate: ZDAgeSelectorScene {
    std::string picked() const { return items[static_cast<std::size_t>(currentIndex)]; }
    ButtonSprite* ok() const { return buttons[0]; }
    ButtonSprite* older() const { return buttons[1]; }
    ButtonSprite* younger() const { return buttons[2]; }
};

class AgeGate: public OnStage {
protected:
    AgeGate()
    {
        // The clock reads a member of this fixture, so the destructor has to take it back before
        // that member is gone.
        setClock([this] { return now; });
        stage::files().addSearchFolder(contentFolder());
        use(phone);
        open();
    }
    ~AgeGate() override { setClock({}); }

    // As at the next start of the game.
    void open()
    {
        forgetUserDefaults();
        gate = stage::create<Gate>([this] { ++letIn; });
        stage::scenes().replace(gate);
        frames(2, 0);
    }
    void wait(float seconds)
    {
        // Clock and frames advance together in steps of 0.05 seconds, so that scrolling and the
        // lock see the same time.
        for (; seconds > 0; seconds -= 0.05f) {
            now += 0.05;
            frame(0.05f);
        }
    }
    void tap(ButtonSprite* button)
    {
        const stage::Vec2 place = button->getBoundingBox().center();
        stage::events().beginTouch(0, place);
        stage::events().endTouch(0, place);
        wait(1);
    }
    void drag(float distance, float seconds)
    {
        constexpr int steps = 10;
        stage::events().beginTouch(0, {100, 160});
        for (int i = 1; i <= steps; ++i) {
            now += seconds / steps;
            frame(seconds / steps);
            stage::events().moveTouch(0, {100, 160 + distance * i / steps});
        }
        stage::events().endTouch(0, {100, 160 + distance});
        wait(3);
    }
    // From "----", 17 rows lie above the youngest adult's year.
    void pickAge(int age)
    {
        while (gate->picked() != std::to_string(2026 - age))
            tap(gate->picked() > std::to_string(2026 - age) ? gate->older() : gate->younger());
    }

    double now = dateFromText("2026-06-15T12:00:00Z").seconds;
    Gate* gate = nullptr;
    int letIn = 0;
    Alerts alerts;
};

TEST_F(AgeGate, LetsAdultsInAndRemembersThem)
{
    EXPECT_TRUE(AgeSelectorScene::shouldShowAgeScene());
    EXPECT_EQ(gate->picked(), "----");
    tap(gate->ok());
    ASSERT_TRUE(alerts.isOpen());
    EXPECT_EQ(alerts.top().message, "Please choose your year of birth.");
    // This tap comes while the first alert is still open. Had it raised a second one, closing one
    // alert below would leave another.
    tap(gate->ok());
    alerts.press(0);
    EXPECT_FALSE(alerts.isOpen()) << "one alert at a time";

    // The row without a year lies between 2008 and 2009, so one step either way gives 18 or 17
    // years in 2026.
    tap(gate->older());
    EXPECT_EQ(gate->picked(), "2008");
    tap(gate->ok());
    EXPECT_EQ(letIn, 1);
    tap(gate->ok());
    EXPECT_EQ(letIn, 1);
    forgetUserDefaults();
    EXPECT_FALSE(AgeSelectorScene::shouldShowAgeScene());
}

TEST_F(AgeGate, StaysLockedForFourHoursAfterTheSecondRefusalAlsoAcrossRestarts)
{
    tap(gate->younger());
    EXPECT_EQ(gate->picked(), "2009") << "17 years";
    tap(gate->ok());
    EXPECT_THAT(alerts.top().message, Not(HasSubstr("try again")));
    alerts.press(0);
    // The first refusal has to be remembered across this restart, or the next one would count as
    // the first again and lock nothing.
    open();
    tap(gate->younger());
    tap(gate->ok());
    EXPECT_THAT(alerts.top().message, EndsWith("You can try again in 4:00 hs."));
    alerts.press(0);

    open();
    tap(gate->older());
    drag(-100, 0.2f);
    EXPECT_EQ(gate->picked(), "----") << "nothing moves";
    // This is 11800 of the 14400 seconds. The 2600 left, less the few that the taps and the drag
    // took, are a little over 43 minutes and are rounded up to 44.
    now += 3 * 3600 + 1000;
    tap(gate->ok());
    EXPECT_THAT(alerts.top().message, HasSubstr("in 44 mins"));
    alerts.press(0);
    speak("fr");
    tap(gate->ok());
    EXPECT_THAT(alerts.top().message, EndsWith("dans 44 min."));
    alerts.press(0);
    speak("ja");
    tap(gate->ok());
    EXPECT_THAT(alerts.top().message, EndsWith("ゲームです。44分後にもう一度お試しください。"));
    alerts.press(0);
    speak("en");
    // The gate isn't opened anew here: the lock has to end in the scene that is already showing.
    now += 3600;
    tap(gate->older());
    tap(gate->ok());
    EXPECT_EQ(letIn, 1);
}

TEST_F(AgeGate, FollowsTheFingerAndRestsOnAYear)
{
    drag(80, 1); // 8 points go by until it counts as a drag
    EXPECT_EQ(gate->picked(), "2007") << "slowly";
    // The same way as before in a tenth of the time. At the slow pace it was worth two rows, and
    // to get below 2004 it takes at least four.
    drag(80, 0.1f);
    EXPECT_LT(gate->picked(), "2004") << "flung";
    for (int i = 0; i < 12; ++i)
        drag(150, 0.1f);
    EXPECT_EQ(gate->picked(), "1926") << "the first";
    for (int i = 0; i < 20; ++i)
        drag(-150, 0.1f);
    EXPECT_EQ(gate->picked(), "2024") << "the last";
}

}
