/*
 * Plays through the dialogs that offer a player something: gifts, a login, notifications and
 * remote campaigns. Gift, login and notification tests open a dialog through the screens or the
 * game, then answer it with taps or the back key. Campaign tests put schedules and pictures where
 * the manager reads them, call `runCampaign()` and check which dialog, URL or unseen list results.
 */
#include "shell/Config.h"
#include "stage/drawing/Texture.h"
#include "tests/dialogs/WithDialogs.h"

namespace {

using Offers = WithDialogs;

TEST_F(Offers, AGiftIsPaidOnceWhenItIsCollected)
{
    for (const auto show :
         {screens::showLoyalCustomerGift, screens::showReengageGift, screens::showUpdateGift}) {
        const std::int64_t before = coins();
        ASSERT_TRUE(show({2500, "Testing"}));
        // The reference keeps the dialog alive after it has left the screen, so that the second
        // `close()` below can show that it doesn't pay another 2500.
        const stage::Ref<Dialog> gift = dialog();
        back();
        EXPECT_TRUE(gift->isOpen());
        EXPECT_EQ(coins(), before);
        tap("COLLECT");
        EXPECT_EQ(dialog(), nullptr);
        gift->close();
        EXPECT_EQ(coins(), before + 2500) << gift->dialogName();
    }
}

TEST_F(Offers, AGiftWithoutAScreenIsPaidAtOnce)
{
    // A plain `Scene` instead of the fixture's `CommonScene` gives the gift nowhere to open. The
    // result says whether a dialog opened, not whether credits were paid.
    stage::scenes().replace(stage::create<stage::Scene>());
    frame();
    const std::int64_t before = coins();
    EXPECT_FALSE(screens::showUpdateGift({2500, "Testing"}));
    EXPECT_EQ(coins(), before + 2500);
}

TEST_F(Offers, AGiftOfNothingIsNotShown)
{
    EXPECT_FALSE(screens::showUpdateGift({0, "Testing"}));
    EXPECT_EQ(dialog(), nullptr);
}

TEST_F(Offers, OnlyWhoRefusesToSignInStopsSharing)
{
    Config::getInstance().setShareStories(true);
    EXPECT_FALSE(game->fbShare());
    EXPECT_FALSE(shows("DIALOG_WHYCONNECT_REASON_0"));
    tap("DIALOG_WHYCONNECT_WHY");
    EXPECT_TRUE(shows("DIALOG_WHYCONNECT_REASON_0"));
    tap("LOGIN_WITH_FB");
    EXPECT_EQ(dialog(), nullptr);
    EXPECT_TRUE(Config::getInstance().shareStories());

    game->fbShare();
    // Leaving by the back key counts as a refusal and switches sharing off, while the login button
    // above left it on.
    back();
    EXPECT_EQ(dialog(), nullptr);
    EXPECT_FALSE(Config::getInstance().shareStories());
}

TEST_F(Offers, NotificationsAreOfferedAgainAfterLaterButNotAfterNo)
{
    // The order matters: the second round gets its dialog only because LATER left the offer open,
    // and NO then silences the call after the loop.
    for (const char* answer : {"DIALOG_STAYTUNED_LATER", "DIALOG_STAYTUNED_NO"}) {
        game->registerForRemoteNotifications(5);
        frames(7, 1);
        ASSERT_EQ(dialogName(), "ZDStayTunedDialog") << answer;
        tap(answer);
    }
    game->registerForRemoteNotifications(5);
    frames(7, 1);
    EXPECT_EQ(dialog(), nullptr);
}

class CampaignDialog: public WithDialogs {
protected:
    static CampaignManager& manager() { return CampaignManager::getInstance(); }

    // Its picture covers 100 x 100 points from (144, 100); only the left half is opaque.
    void add(const std::string& name, ValueMap schedule = {}, ValueMap widgets = {})
    {
        // `emplace` and `insert` keep entries that are already there, so what a test passes wins:
        // with an "EndDateTime" of now + 10 the hour below is ignored.
        widgets.emplace("zd_s_campaign.png", "{100,200}");
        schedule.insert({{"StartDateTime", now - 60},
                         {"EndDateTime", now + 3600},
                         {"Widgets", widgets},
                         {"Action", ValueMap{{"OpenZRDialog", true}}}});
        stage::files().writeMap(udocs(name + "-schedulle.plist"), schedule);
        names.emplace_back(name);
        tell("AvailableCampaigns", names);
        stage::Image picture{200, 200, std::vector<std::uint8_t>(200 * 200 * 4, 128)};
        for (std::size_t pixel = 0; pixel < 200 * 200; ++pixel)
            if (pixel % 200 < 100)
                picture.pixels[4 * pixel + 3] = 255;
        picture.writePng(udocs(manager().bannerFileNameFrom(name)));
    }
    // 26 points into the picture is pixel column 52 of 200, where alpha is 255; `halfClear` is 76
    // points in, column 152, where it is 128.
    static constexpr stage::Vec2 opaque{170, 150};
    static constexpr stage::Vec2 halfClear{220, 150};

    ValueList names;
};

TEST_F(CampaignDialog, TheOpaqueArtworkActsAndNoOtherCampaignFollows)
{
    add("first");
    add("second");
    manager().runCampaign(false);
    tap(halfClear);
    EXPECT_EQ(dialogName(), "ZDCampaignDialog");
    tap(opaque);
    EXPECT_EQ(dialogName(), "ZDZRDialog");
    EXPECT_EQ(Dialog::openDialogs(), 1);
    EXPECT_EQ(manager().currentCampaign().unseen, CampaignManager::Names{"second"});
}

TEST_F(CampaignDialog, AWidgetActsInPlaceOfTheArtwork)
{
    const ValueMap area{{"Type", "ClickableArea"},
                        {"Area", "{{100,100},{30,30}}"},
                        {"Action", ValueMap{{"OpenURL", "https://example.com/"}}}};
    add("first", {}, {{"Contents", ValueList{area}}});
    manager().runCampaign(false);
    // 16 points right of and 15 above the picture's corner: inside the area, but on opaque artwork
    // too, whose default action would open a dialog.
    tap(stage::Vec2{160, 115});
    EXPECT_EQ(openedUrls, std::vector<std::string>{"https://example.com/"});
    EXPECT_EQ(dialog(), nullptr);
}

TEST_F(CampaignDialog, AnOfferThatHasEndedGivesWayToTheNext)
{
    add("first", {{"EndDateTime", now + 10}});
    add("second");
    manager().runCampaign(false);
    now += 11;
    tap(opaque);
    EXPECT_EQ(dialogName(), "ZDCampaignDialog");
    EXPECT_EQ(Dialog::openDialogs(), 1);
    // Both campaigns open a dialog of the same name, so this list is what shows that `first` has
    // gone.
    EXPECT_EQ(manager().currentCampaign().unseen, CampaignManager::Names{"second"});
}

TEST_F(CampaignDialog, OneWithoutAPictureLetsTheOthersOpen)
{
    add("bare", {{"Priority", 9}, {"Values", ValueMap{{"IAPCredits", "1"}}}});
    stage::files().remove(udocs(manager().bannerFileNameFrom("bare")));
    add("news", {{"Action", ValueMap{{"OpenURL", "https://example.com/"}}}});
    manager().runCampaign(false);
    ASSERT_EQ(dialogName(), "ZDCampaignDialog");
    tap(opaque);
    // The URL belongs to `news`, which proves that it opened although `bare` has the higher
    // priority.
    EXPECT_EQ(openedUrls, std::vector<std::string>{"https://example.com/"});
    EXPECT_FALSE(manager().runCampaign(true)) << "it has been seen";
}

TEST_F(CampaignDialog, WaitsUntilTheDailyWheelIsGone)
{
    add("first");
    stage::scenes().push(screens::makeDailySpin());
    frames(2, 0);
    manager().runCampaign(false);
    frames(2, 0);
    EXPECT_EQ(dialog(), nullptr);
    // Nothing calls `runCampaign()` again: the earlier request has waited for the wheel's scene to
    // go.
    stage::scenes().pop();
    frames(5, 0);
    EXPECT_EQ(dialogName(), "ZDCampaignDialog");
}

TEST_F(CampaignDialog, AfterAPurchaseItWaitsForTheGift)
{
    add("first");
    screens::showBuyDialog();
    screens::showLoyalCustomerGift({2500, "Testing"});
    stage::events().dispatch("IAP_COMPLETED");
    frames(10, 0.1f);
    ASSERT_EQ(dialogName(), "ZDLoyalCustomerGiftDialog");
    tap("COLLECT");
    EXPECT_EQ(dialogName(), "ZDCampaignDialog");
}

TEST_F(CampaignDialog, AFullScreenOneHasItsCloseButtonInTheScreensCorner)
{
    freshScreen(tallPhone);
    add("first", {}, {{"fullscreen", false}, {"fullscreen-x", true}});
    manager().runCampaign(false);
    const stage::Rect button = boxOnScreen(dialog()->closeBtn());
    // A third of the button stays free at both edges of the 693 x 320 screen: one 30 points wide
    // ends at 683.1.
    EXPECT_NEAR(button.maxX(), 693 - 0.33 * button.size.width, 0.01);
    EXPECT_NEAR(button.maxY(), 320 - button.size.height / 3, 0.01);
}

TEST_F(CampaignDialog, TheFirstSaleThatWasOfferedIsCountedDown)
{
    const ValueMap sale{{"IAPCredits", "1"}};
    add("news", {{"Priority", 9}, {"EndDateTime", now + 100}});
    add("short", {{"Priority", 5}, {"Values", sale}, {"EndDateTime", now + 200}});
    add("long", {{"Values", sale}});
    manager().runCampaign(false);
    EXPECT_EQ(manager().currentIAPCampaignExpiration(), 0);
    // Closing `news`, which is no sale, opens `short`, ending at now + 200. It stays the one
    // counted down although `long` opens after it.
    for (int closed = 0; closed < 3; ++closed) {
        back();
        EXPECT_EQ(manager().currentIAPCampaignExpiration(), now + 200);
    }
    EXPECT_EQ(dialog(), nullptr);

    add("alarm", {{"Priority", 7}});
    manager().runCampaign(true);
    tap(opaque);
    EXPECT_EQ(manager().currentCampaign().unseen, (CampaignManager::Names{"short", "long"}))
        << "the sale that is counted down hides what is more important";
}

}
