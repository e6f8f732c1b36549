/*
 * Drives the dialogs with taps, the back key, pushed messages and tuning values, and checks which
 * of them stands open and what happens to coins and accounts. Dialogs are looked up by name, and a
 * null result means that the dialog is not open, which many tests expect. Answers are arranged
 * with plan() or choose() before the step that needs them. Tuning values come in two ways: tune()
 * writes them straight to the device, while publish() offers them for download.
 */
#include "base/Files.h"
#include "base/PropertyList.h"
#include "remote/Defaults.h"
#include "slot/dialogs/store/ZDBuyDialog.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "stage/Events.h"
#include "tests/phone/GameOnPhone.h"
#include "tests/support/Alerts.h"
#include "ui/buttons/ButtonSprite.h"

#include <algorithm>

namespace {

constexpr const char* tuningFile = "zumoradovel-defaults.plist";

// The dialogs as a player meets them: by a tap in the lobby, or in their turn.
class DialogsOnPhone: public GameOnPhone {
protected:
    DialogsOnPhone() { use(phone); }

    void startInLobby()
    {
        // The pop-ups of the start are passed first, so that a tap meant for the lobby isn't
        // caught by one of them.
        start();
        passPopUps();
    }
    static ZDLobbyScene* lobby()
    {
        // Null when another scene is running, so openStore() and openSettings() need the lobby on
        // the screen.
        return dynamic_cast<ZDLobbyScene*>(stage::scenes().getRunning());
    }
    ZDBuyDialog* openStore()
    {
        tap(labelOn(lobby(), "BUY COINS"));
        frames(4, 0.5f);
        return dynamic_cast<ZDBuyDialog*>(openDialog("ZDBuyDialog"));
    }
    Dialog* openSettings()
    {
        tap(lobby()->getSettingsBtn());
        return openDialog("ZDSettingsDialog");
    }
    // The button at the end of a row.
    void tapRow(Dialog* settings, const std::string& label)
    {
        ASSERT_TRUE(labelOn(settings, label)) << label;
        // Only the height comes from the label; the button is met at a fixed 430 across. Several
        // rows have a button with the same text, so the text couldn't tell them apart. A failed
        // ASSERT above leaves this helper only, and the test goes on.
        tap(stage::Vec2{430, boxOnScreen(labelOn(settings, label)).center().y});
    }
    static long count(Dialog* dialog, const std::string& text)
    {
        return std::ranges::count(textsOn(dialog), text);
    }
    // Each use is followed by a start, which takes the values from this file.
    static void tune(const ValueMap& values) { stage::files().writeMap(udocs(tuningFile), values); }

    Alerts alerts;
};

TEST_F(DialogsOnPhone, APackIsBoughtFromItsCardAndALoyalCustomerGetsHisGift)
{
    startInLobby();
    const std::int64_t before = coins();
    ZDBuyDialog* store = openStore();
    ASSERT_TRUE(store);
    swipe({500, 200}, {100, 200});

    // Three taps on one card: the first is cancelled, the second refused, the third goes through.
    // After the first two the same store must still be open and no coins may have moved.
    choose("iap_purchase", "Cancel");
    tap(labelOn(store, "$19.99"));
    plan("iap_purchase", "error 1 Refused");
    tap(labelOn(store, "$19.99"));
    EXPECT_TRUE(stage::events().isEnabled());
    EXPECT_EQ(coins(), before);
    ASSERT_EQ(openDialog("ZDBuyDialog"), store);

    tap(labelOn(store, "$19.99"));
    EXPECT_FALSE(openDialog("ZDBuyDialog"));
    EXPECT_EQ(coins(), before + 450'000);
    tap(labelOn(openDialog("ZDLoyalCustomerGiftDialog"), "COLLECT"));
    frames(20, 0.5f);
    // The gift adds 50,000 to the 450,000 of the pack. The ten seconds of frames before this give
    // the counter on the screen time to reach the sum.
    EXPECT_EQ(coins(), before + 500'000);
    EXPECT_EQ(shownCoins(), coins());
}

TEST_F(DialogsOnPhone, AccountsAreLinkedAndUnlinkedInTheSettings)
{
    startInLobby();
    EXPECT_EQ(count(openSettings(), "CONNECT"), 3);
    tapRow(openDialog("ZDSettingsDialog"), "Google");
    EXPECT_FALSE(openDialog("ZDSettingsDialog"));

    // A second account, as another device may have linked it.
    turn([] { game().loginWithAmazon([](bool) {}); });
    settleAll();
    Dialog* settings = openSettings();
    // There were three offers to connect, but two links leave none: the third row's offer goes as
    // well, and returns when both accounts are unlinked.
    EXPECT_EQ(count(settings, "CONNECT"), 0);
    EXPECT_EQ(count(settings, "LOG OUT"), 2);
    tapRow(settings, "Google");
    tapRow(openSettings(), "Amazon");
    EXPECT_EQ(count(openSettings(), "CONNECT"), 3);
}

TEST_F(DialogsOnPhone, ASignInThatAnswersLateFindsTheSettingsGone)
{
    startInLobby();
    plan("signInWithGoogle", "late");
    Dialog* settings = openSettings();
    tapRow(settings, "Google");
    // The answer for Google is still held back, so this tap must not begin a second sign-in.
    tapRow(settings, "Amazon");
    EXPECT_FALSE(game().isLoggedInWithAmazon()) << "one at a time";
    // Twice, because a closed dialog that held on to the back key would swallow the second press.
    // The loop ends with new settings open, so the late answer meets another dialog than the one
    // that asked for it.
    for (int time = 0; time < 2; ++time) {
        turn(pressBackKey);
        frames(3, 0.05f);
        EXPECT_FALSE(openDialog("ZDSettingsDialog")) << "the first one keeps the back key";
        openSettings();
    }
    releaseLateAnswers();
    settleAll();
    EXPECT_EQ(count(openDialog("ZDSettingsDialog"), "LOG OUT"), 1);
}

TEST_F(DialogsOnPhone, TuningValuesThatComeDuringTheLogInCanDemandAnUpdate)
{
    stage::files().writeMap(folder + tuningFile, {{"MinVersionAllowed", "99"}});
    publish(tuningFile, readFile(folder + tuningFile));
    // The log-in is held back until the new values have been read. Otherwise it could end before
    // them, and the order that this test is about would not occur.
    plan("parse_LogInAsGuest", "late");
    start();
    waitFor([] { return Defaults::getInstance().minVersionAllowed() == "99"; });
    releaseLateAnswers();
    EXPECT_TRUE(reach("ZDUpdateAppDialog"));
}

TEST_F(DialogsOnPhone, AnUpdateThatIsNoLongerDemandedLetsThePlayerGoOn)
{
    publish(tuningFile, propertylist::write({{"MinVersionAllowed", "99"}}));
    start();
    ASSERT_TRUE(reach("ZDUpdateAppDialog"));
    // An empty version demands nothing. The open dialog has to go on coming back, without a
    // restart.
    publish(tuningFile, propertylist::write({{"MinVersionAllowed", ""}}));
    leave();
    comeBack();
    EXPECT_TRUE(watchUntil([] { return !openDialog("ZDUpdateAppDialog"); }));
}

TEST_F(DialogsOnPhone, NoticesComeInTheirTurn)
{
    tune({{"TermsMinAcceptanceDate", DateTime{now - 60}}});
    start();
    EXPECT_TRUE(reach("TermsOfServiceDialog"));
    EXPECT_FALSE(openDialog("ZDConnectionDialog"));
    push(R"({"type":"Link","code":"unknown"})", true);
    EXPECT_TRUE(reach("ZDExpiredPromoDialog"));
}

TEST_F(DialogsOnPhone, AnUpdateOfTheAppBringsOneGift)
{
    startInLobby();
    // With an old version in the stored settings the next start looks like the first one after an
    // update. It is synchronized before the kill, which would otherwise lose it.
    userDefaults_SetValueForKey("version", "0.9");
    userDefaults_Synchronize();
    killAndStart();
    ASSERT_FALSE(openDialog("ZDUpdateGiftDialog"));
    leave(); // before its turn has come
    killAndStart();
    Dialog* gift = reach("ZDUpdateGiftDialog");
    ASSERT_TRUE(gift);
    const std::int64_t before = coins();
    // The texts are taken before the tap, which closes the dialog. The amount isn't fixed here: it
    // is at least 1000, and the dialog must have named exactly what was paid.
    const std::vector<std::string> told = textsOn(gift);
    tap(labelOn(gift, "COLLECT"));
    EXPECT_GE(coins() - before, 1000);
    EXPECT_EQ(std::ranges::count(told, ZumoraGame::fmt_money(coins() - before)), 1);
    killAndStart();
    EXPECT_FALSE(reach("ZDUpdateGiftDialog"));
}

TEST_F(DialogsOnPhone, AGiftIsPaidWhenItsScreenGoes)
{
    // Two ways in which a screen goes under an open gift: the wheel is popped from above the
    // lobby, or the lobby gives way to a machine. For the lobby nothing has to come first.
    const struct {
        std::function<void()> come, go;
    } screens[] = {
        {[this] { openWheel(); }, [] { stage::scenes().pop(); }},
        {[] {}, [] { game().changeToGame(0); }},
    };
    startInLobby();
    for (const auto& screen : screens) {
        const std::int64_t before = coins();
        screen.come();
        push(R"({"code":")" + sharedGift() + R"("})", true);
        settleAll();
        ASSERT_TRUE(openDialog("ZDReengageGiftDialog"));
        EXPECT_EQ(coins(), before);
        turn(screen.go);
        watch(5);
        EXPECT_EQ(coins(), before + 500);
        EXPECT_EQ(shownCoins(), coins());
    }
    const std::int64_t paid = coins();
    // A gift that was paid when its screen went must not be paid again by the next start.
    killAndStart();
    EXPECT_EQ(coins(), paid);
}

TEST_F(DialogsOnPhone, WhileAnotherDevicePlaysTheGameIsCovered)
{
    startInLobby();
    passTime(3600); // the backend lets another device take over, and this one can't know
    saveElsewhere(R"({"XP":5000})");
    play(10, 1);
    // This save is the moment when the device learns that another one has taken over.
    turn([] { record().saveParseState(false); });
    settleAll();
    EXPECT_TRUE(openDialog("ZDSessionAlreadyOpenDialog"));
    EXPECT_FALSE(openSettings());

    // The other device gives up its session by this mark in place of an installation id. Within
    // the next 180 seconds the game finds out and the cover goes.
    saveElsewhere(R"({"currentInstallationId":"<close-session>"})");
    stay(180);
    EXPECT_FALSE(openDialog("ZDSessionAlreadyOpenDialog"));
    EXPECT_TRUE(openSettings());
}

TEST_F(DialogsOnPhone, WhereTheGameMayNotBePlayedItStaysClosedWithoutANetwork)
{
    startInLobby();
    tune({{"DisableApp", ValueMap{{"Usage", "US.*"}, {"UsageText", "Not here."}}}});
    // The second round has no network, so the ban must hold from what is stored on the phone.
    for (const bool isOnline : {true, false}) {
        kill();
        setNetwork(isOnline);
        start();
        watch(10);
        EXPECT_TRUE(labelOn(openDialog("AppNotAllowedDialog"), "Not here.")) << isOnline;
    }
}

TEST_F(DialogsOnPhone, WhereCoinsMayNotBeSoldACardSaysSo)
{
    tune({{"DisableApp",
           ValueMap{{"InAppPurchases", "US.*"}, {"InAppPurchasesText", "Not here."}}}});
    startInLobby();
    tap(labelOn(openStore(), "$999.99"));
    EXPECT_TRUE(labelOn(openDialog("AppNotAllowedDialog"), "Not here."));
    EXPECT_TRUE(record().iapsBought.empty());
}

}
