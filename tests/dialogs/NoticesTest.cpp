/*
 * Walks through the notices and the settings as a player does, by taps on their captions and by
 * the back key, and checks what each answer leaves behind. That may be a closed dialog, a stored
 * consent, an opened page or a changed setting. Captions are mostly the keys of the texts. Opened
 * addresses are gathered in a list, so their order counts as well.
 */
#include "edition/AppInfo.h"
#include "shell/Config.h"
#include "shell/dialogs/AppNotAllowedBaseDialog.h"
#include "slot/dialogs/settings/ZDFAQDialog.h"
#include "stage/text/TextField.h"
#include "tests/dialogs/WithDialogs.h"
#include "ui/Nodes.h"

namespace {

using Notices = WithDialogs;
using Urls = std::vector<std::string>;

TEST_F(Notices, TheBackKeyClosesOnlyThoseWithACloseButton)
{
    const struct {
        std::function<void()> show;
        bool closes;
    } cases[] = {
        {screens::showSettings, true},
        {screens::showZRDialog, true},
        {screens::showTermsOfService, true},
        {screens::showGDPRConsent, true},
        {[] { screens::makeAppNotAllowedDialog(AppNotAllowedMode::Purchases)->open(); }, true},
        {[] { screens::makeAppNotAllowedDialog(AppNotAllowedMode::Usage)->open(); }, false},
        {screens::showExpiredPromo, false},
        {screens::showStayTuned, false},
        {[] { screens::showRemoveGame(1, {}); }, false},
        {[] { screens::showUpdateApp(false); }, false},
        {[] { screens::showSessionAlreadyOpen("Elsewhere"); }, false},
    };
    for (const auto& test : cases) {
        freshScreen(phone);
        test.show();
        const std::string name = dialogName();
        ASSERT_NE(name, "");
        // For a notice without a close button the key must do nothing at all, so the same dialog
        // has to be on top afterwards.
        back();
        EXPECT_EQ(dialogName(), test.closes ? "" : name) << name;
    }
    // The loop has closed both the terms and the privacy notice by the back key, and leaving them
    // that way must not count as consent.
    EXPECT_EQ(State::getInstance().termsOfServiceConsent, 0);
    EXPECT_EQ(State::getInstance().gdprConsent, 0);
}

TEST_F(Notices, TheBackKeyClosesOnlyTheOneOnTop)
{
    screens::showBuyDialog();
    screens::showZRDialog();
    back();
    EXPECT_EQ(dialogName(), "ZDBuyDialog");

    // This notice ignores the back key but still keeps it from the store below, so both stay open.
    screens::showSessionAlreadyOpen("Elsewhere");
    back();
    EXPECT_EQ(Dialog::openDialogs(), 2) << "the store under the notice stays";
}

TEST_F(Notices, ATitleIsRemovedOnlyWhenThePlayerAgrees)
{
    int removed = 0;
    for (const auto& [answer, expected] : {std::pair("CANCEL", 0), std::pair("OK", 1)}) {
        screens::showRemoveGame(1, [&removed] { ++removed; });
        tap(answer);
        EXPECT_EQ(dialog(), nullptr);
        EXPECT_EQ(removed, expected);
    }
}

TEST_F(Notices, TermsAreAcceptedOnlyWithTheTick)
{
    screens::showTermsOfService();
    tap("DIALOG_GDPR_OK");
    ASSERT_NE(dialog(), nullptr);
    const stage::Rect caption = boxOnScreen(labelOn(dialog(), "I agree to the updated Terms"));
    // The box of the tick lies to the left of its caption, so this tap sets it 12 units before the
    // text begins. The caption works the same tick, which is why the next tap clears it and OK is
    // refused again.
    tap(stage::Vec2{caption.minX() - 12, caption.center().y});
    tap("I agree to the updated Terms"); // and takes it back
    tap("DIALOG_GDPR_OK");
    ASSERT_NE(dialog(), nullptr);
    tap("I agree to the updated Terms");
    tap("DIALOG_GDPR_OK");
    EXPECT_EQ(dialog(), nullptr);
    EXPECT_EQ(State::getInstance().termsOfServiceConsent, now);
}

TEST_F(Notices, TheLinkInThePrivacySentenceCanBeFollowed)
{
    screens::showGDPRConsent();
    tap("DIALOG_GDPR_HYPERLINK");
    EXPECT_EQ(openedUrls, Urls{AppInfo::getInstance().termsOfServiceUrl});
    // Following the link has left the notice open, so it can still be accepted.
    tap("DIALOG_GDPR_OK");
    EXPECT_EQ(State::getInstance().gdprConsent, now);
}

TEST_F(Notices, OnlyAnUpdateThatIsNotForcedCanWait)
{
    screens::showUpdateApp(false);
    tap("DIALOG_NEW_VERSION_CANCEL");
    EXPECT_EQ(dialog(), nullptr);

    screens::showUpdateApp(true);
    EXPECT_FALSE(shows("DIALOG_NEW_VERSION_CANCEL"));
    tap("DIALOG_NEW_VERSION_OK");
    EXPECT_EQ(openedUrls, Urls{AppInfo::getInstance().storeUrl});
    // Going to the store doesn't close a forced notice; the player would otherwise get on with the
    // old app.
    EXPECT_EQ(dialogName(), "ZDUpdateAppDialog");
}

TEST_F(Notices, TheConnectionsBarIsFullAfterFiveSeconds)
{
    game->showConnectionDialog(scene);
    // The texts are read before each second passes, so "0" stands for the start and the first
    // "100" for five seconds. The last one shows that the bar stays there.
    for (const char* percent : {"0", "58", "74", "84", "93", "100", "100"}) {
        EXPECT_EQ(textsOn(dialog()), std::vector{"CONNECTING " + std::string(percent) + "%"});
        frame(1);
    }
}

using Settings = WithDialogs;

TEST_F(Settings, SoundAndMusicAreSwitchedTogetherAndStaySo)
{
    screens::showSettings();
    tap("ON");
    EXPECT_TRUE(shows("OFF"));
    // Starts anew so that the values must come from what was saved and not from memory.
    restart();
    EXPECT_FALSE(Config::getInstance().sfx());
    EXPECT_FALSE(Config::getInstance().music());
}

TEST_F(Settings, LinksLeadToTheirPages)
{
    screens::showSettings();
    for (const char* link : {"FAQ_WEB_PAGE", "FAQ_PRIVACY_POLICY", "FAQ_TERMS_OF_SERVICE"})
        tap(link);
    const AppInfo& app = AppInfo::getInstance();
    EXPECT_EQ(openedUrls, (Urls{app.webSiteUrl, app.privacyPolicyUrl, app.termsOfServiceUrl}));
}

TEST_F(Settings, HelpLeadsToAFormThatJudgesTheAddressWhileItIsTyped)
{
    screens::showSettings();
    tap("DIALOG_SETTINGS_HELP_BTN");
    ASSERT_EQ(dialogName(), "ZDFAQDialog");
    EXPECT_TRUE(textsOn(dialog())[1].ends_with("How do I get free coins?"));
    dynamic_cast<ZDFAQDialog*>(dialog())->feedback(); // this device can't send mail
    frames(4, 0.05f);
    ASSERT_EQ(dialogName(), "ZDSupportDialog");
    // The form takes the place of the help dialog and doesn't lie on top of it.
    EXPECT_EQ(Dialog::openDialogs(), 1);

    stage::TextField* address = nullptr;
    applyToHierarchy(dialog(), [&](stage::Node* node) {
        // Keeps the first text field that the walk meets and passes over any later one.
        address = address ? address : dynamic_cast<stage::TextField*>(node);
    });
    tap(address);
    ASSERT_TRUE(address->hasKeyboard());
    address->insertText("ann@example.de");
    EXPECT_GT(address->getColor().g, address->getColor().r);
    // Two letters less leave "ann@example.", which has nothing after its dot, so the colour must
    // turn from green to red.
    address->deleteBackward();
    address->deleteBackward();
    EXPECT_LT(address->getColor().g, address->getColor().r);
}

}
