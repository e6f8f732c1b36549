/*
 * Tests when the game asks for a rating: at a big win, once a day has passed since the first
 * launch, and once per app version. The fixture sets the clock, catches opened pages and reads
 * alerts, so days pass without waiting. Button 0 declines and button 1 leads to the review page.
 */
#include "shell/RatingPrompt.h"

#include "base/Dates.h"
#include "edition/AppInfo.h"
#include "platform/android/UserDefaults.h"
#include "stage/device/Files.h"
#include "tests/support/Alerts.h"
#include "tests/support/Folders.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class Rating: public OnStage {
protected:
    Rating()
    {
        setClock([this] { return now; });
        stage::files().addSearchFolder(contentFolder());
        stage::view().urlOpener = [this](const std::string& url) {
            pages.push_back(url);
            return true;
        };
    }
    ~Rating() override
    {
        // The clock's lambda refers to this fixture, so it has to go before the fixture does. The
        // version belongs to a shared object and is put back for later tests.
        setClock({});
        AppInfo::getInstance().appVersion = version;
    }

    // The game starts again, days later.
    void launchAfterDays(double days)
    {
        now += days * 86400;
        // The first launch and the player's answer have to survive this, or the day would never be
        // over and the question would return.
        forgetUserDefaults();
        RatingPrompt_AppLaunched();
    }
    bool asksAfterBigWin()
    {
        RatingPrompt_UserDidSignificantEvent();
        return alerts.isOpen();
    }

    double now = 1.7e9;
    const std::string version = AppInfo::getInstance().appVersion;
    std::vector<std::string> pages;
    Alerts alerts;
};

TEST_F(Rating, AsksOncePerVersionAfterADay)
{
    launchAfterDays(0);
    EXPECT_FALSE(asksAfterBigWin()) << "on the first day";
    launchAfterDays(0.5);
    EXPECT_FALSE(asksAfterBigWin());
    // The launches add up: 0 + 0.5 + 0.5 is the full day.
    launchAfterDays(0.5);
    ASSERT_TRUE(asksAfterBigWin());
    EXPECT_THAT(alerts.top().message, HasSubstr(AppInfo::getInstance().displayName));
    alerts.press(0);
    EXPECT_THAT(pages, ElementsAre());
    launchAfterDays(1);
    EXPECT_FALSE(asksAfterBigWin()) << "the answer holds for this version";

    AppInfo::getInstance().appVersion = "99";
    // No time passes here; the new version alone brings the question back.
    launchAfterDays(0);
    ASSERT_TRUE(asksAfterBigWin());
    alerts.press(1);
    EXPECT_THAT(pages, ElementsAre(AppInfo::getInstance().reviewUrl));
    EXPECT_FALSE(asksAfterBigWin());

    // Asks at once, although this version has already had its answer.
    RatingPrompt_RateApp();
    EXPECT_TRUE(alerts.isOpen()) << "when the player wants to";
    alerts.press(0);
}

}
