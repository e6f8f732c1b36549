/*
 * Tests the help page, the support form, the consents and the notices by tapping, typing and
 * pressing Back as a player would. The fixture puts a dialog on a phone's screen, turns touches
 * and keys into events, and catches opened pages and alerts. SupportTest adds a fake server that
 * answers at once. Many checks end with the number of open dialogs, since a dialog's staying or
 * going is often the whole result, and with State or the recorded requests for what was stored or
 * sent.
 */
#include "base/Dates.h"
#include "base/Json.h"
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "shell/ApplicationShell.h"
#include "shell/dialogs/SearchGameDialog.h"
#include "shell/scenes/CommonScene.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "stage/device/Http.h"
#include "tests/shell/DrawnDialogs.h"
#include "tests/support/Alerts.h"
#include "tests/support/Folders.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>

namespace {

using stage::create;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::StartsWith;

class ServiceDialogs: public OnStage {
protected:
    ServiceDialogs()
    {
        stage::files().addSearchFolder(contentFolder());
        use(phone);
        stage::scenes().replace(create<CommonScene>());
        frame();
        auto* keys = create<stage::KeyListener>();
        // Passes released keys on to the shell, which is how pressBack reaches a dialog.
        keys->released
            = [](stage::KeyEvent& event) { ApplicationShell::getInstance().onKeyReleased(event); };
        stage::events().add(keys, 1);
        stage::view().urlOpener = [this](const std::string& url) {
            pages.push_back(url);
            return true;
        };
    }

    template<class T, class... Arguments>
    T* open(Arguments... arguments)
    {
        auto* dialog = create<T>(arguments...);
        dialog->open();
        // The frame brings the dialog onto the stage before a test taps it.
        frame();
        return dialog;
    }
    void tap(stage::Vec2 place)
    {
        stage::events().beginTouch(0, place);
        stage::events().endTouch(0, place);
        frames(3, 0.01f);
    }
    void tap(const stage::Node* node)
    {
        // A bounding box is in the parent's coordinates, so the parent converts its middle; the
        // node must have one.
        tap(node->getParent()->toWorld(node->getBoundingBox().center()));
    }
    void drag(stage::Vec2 from, float distance)
    {
        stage::events().beginTouch(0, from);
        // Goes in uneven steps: for a distance of 100 the finger is at 30, 60, 95 and 100. The
        // last one is small, so the finger is slow when it lifts. The four seconds after that let
        // the page come to rest.
        for (const float part : {0.3f, 0.6f, 0.95f, 1.0f})
            stage::events().moveTouch(0, from + stage::Vec2(0, part * distance));
        stage::events().endTouch(0, from + stage::Vec2(0, distance));
        frames(20, 0.2f);
    }
    void pressBack()
    {
        stage::events().pressKey(stage::Key::Back);
        stage::events().releaseKey(stage::Key::Back);
        frames(2, 0);
    }

    std::vector<std::string> pages;
    Alerts alerts;
};

// The help page.

struct Help: HelpPage {
    void feedback() override { ++mails; }
    void loadFAQText() override
    {
        // Keeps the page's own texts, so the link comes below them.
        HelpPage::loadFAQText();
        first = addLink("A link", [this] { ++followed; });
    }
    stage::Label* first = nullptr;
    int followed = 0;
    int mails = 0;
};

TEST_F(ServiceDialogs, HelpScrollsToItsEndAndLinksWorkOnlyWhereTheyShow)
{
    auto* help = open<Help>();
    tap(help->first);
    EXPECT_EQ(help->followed, 1);
    const stage::Vec2 link = help->first->getParent()->toWorld(help->first->getPosition());
    // Begins and ends near the link, yet the 30 of movement makes it a scroll and not a tap.
    drag(link, 30);
    EXPECT_EQ(help->followed, 1) << "the finger scrolls";
    drag({100, 100}, 180);
    EXPECT_LT(help->followed, 2);
    tap(help->first);
    EXPECT_EQ(help->followed, 1) << "it is above the page now";

    // More than the page needs, so it stands at its end whatever its length. The links tapped next
    // are at the bottom, 164, 268 and 394 across a screen whose middle is 284.
    for (int i = 0; i < 10; ++i)
        drag({100, 50}, 250);
    const AppInfo& app = AppInfo::getInstance();
    for (const float x : {-120.0f, -16.0f, 110.0f})
        tap({284 + x, 45});
    EXPECT_THAT(pages, ElementsAre(app.webSiteUrl, app.privacyPolicyUrl, app.termsOfServiceUrl));
    EXPECT_TRUE(help->isOpen());
}

TEST_F(ServiceDialogs, AnAccountIsDeletedOnlyAfterTwoDaysToThink)
{
    double now = 1.7e9;
    setClock([&now] { return now; });
    ZumoraGame& game = ZumoraGame::getInstance();
    // Opens a fresh page, answers the first question with the given button and returns that
    // question's title. An alert that follows is left on top for the caller to check and close.
    const auto chooseDeletion = [this](int button) {
        open<Help>()->deletePersonalData();
        frames(3, 0.01f);
        EXPECT_EQ(Dialog::openDialogs(), 0) << "the page goes";
        const std::string question = alerts.top().title;
        alerts.press(button);
        return question;
    };
    EXPECT_EQ(chooseDeletion(1), "Delete account");
    EXPECT_EQ(alerts.top().title, "Please try again") << "without a clock nothing is recorded";
    alerts.press(0);

    game.clockVerified = true;
    chooseDeletion(0);
    EXPECT_FALSE(game.deletePersonalDataRequested());
    chooseDeletion(1);
    EXPECT_EQ(alerts.top().title, "Request received");
    alerts.press(0);
    now += 86400;
    // One day after the request the question is whether to keep the account, and button 0
    // withdraws the request.
    EXPECT_EQ(chooseDeletion(0), "Keep your account?");
    EXPECT_FALSE(game.deletePersonalDataRequested());

    chooseDeletion(1);
    alerts.press(0);
    // Three days after the new request the two days are over, so the same choice now deletes the
    // account.
    now += 3 * 86400;
    EXPECT_EQ(chooseDeletion(1), "Delete account");
    EXPECT_EQ(alerts.top().title, "Account deleted");
    alerts.press(0);
    // The clock refers to a local variable, so it must be reset before the test ends.
    setClock({});
}

TEST_F(ServiceDialogs, HelpTextsSpeakOfThisDevice)
{
    AppInfo::getInstance().appVersion = "3.1.4";
    EXPECT_EQ(fillTextGaps("<CCLICK>, <CLICK>, <CLICKING>; <VERSION> <VERSION>"),
              "Tap, tap, tapping; 3.1.4 3.1.4");
    EXPECT_THAT(FAQDialog::generateSubject(), HasSubstr("| Case #"));
    // One purchase, even an empty record, turns the subject from "Case" into "Ticket".
    State::getInstance().iapsBought.push_back(ValueMap());
    EXPECT_THAT(FAQDialog::generateSubject(), HasSubstr("| Ticket #"));
}

// The form for the support.

class SupportTest: public ServiceDialogs {
protected:
    SupportTest()
    {
        stage::http().setTransport([this](const stage::HttpRequest& request, auto answer) {
            sent.push_back(request);
            // Success is any status from 200 to 299: 201 / 100 is 2, while 0 and 401 give 0 and 4.
            // The status is read when a request is sent, so a test can set it beforehand.
            answer({status / 100 == 2, status});
        });
    }
    // What was typed outlives the form.
    void TearDown() override
    {
        auto* form = create<SupportForm>();
        form->open();
        form->emailField->setString("");
        form->bodyField->setString("");
        form->close();
        // Comes last, because the form above still needs the stage.
        ServiceDialogs::TearDown();
    }

    void type(stage::TextField* field, const std::string& text)
    {
        // The tap gives the field the focus, and insertText goes to the field that has it. Later
        // typing without a tap goes to the same field.
        tap(field);
        stage::view().insertText(text);
    }

    int status = 201;
    std::vector<stage::HttpRequest> sent;
};

TEST_F(SupportTest, SendsWhatThePlayerHasWritten)
{
    AppInfo::getInstance().helpDeskProductId = "41852963074";
    auto* form = open<SupportForm>();
    type(form->emailField, "anna@example.org");
    type(form->bodyField, "\"Reels\" & a < b\\\nHelp!");
    tap(form->send);
    ASSERT_EQ(sent.size(), 1);
    const ValueMap ticket = parseValueFromJsonString(sent[0].body);
    EXPECT_EQ(required(ticket, "email").asString(), "anna@example.org");
    // Markup signs and line breaks are turned into HTML, while the quotes and the backslash have
    // to come through the JSON unchanged.
    EXPECT_THAT(required(ticket, "description").asString(),
                StartsWith("\"Reels\" &amp; a &lt; b\\<br>Help!<br><br><br><br>Do not remove"));
    // The id is set as text but sent as a number, and it is too large for 32 bits.
    EXPECT_EQ(required(ticket, "product_id").asInt64(), 41852963074);
    EXPECT_EQ(alerts.top().title, "Thank you!");
    alerts.press(0);
    form = open<SupportForm>();
    // After a successful sending the address is kept for next time and the message is cleared.
    EXPECT_EQ(form->emailField->getString(), "anna@example.org");
    EXPECT_EQ(form->bodyField->getString(), "");
}

TEST_F(SupportTest, AsksForAnAddressThatIsOne)
{
    auto* form = open<SupportForm>();
    type(form->emailField, "anna @example");
    EXPECT_FALSE(form->isEmailValid);
    tap(form->send);
    EXPECT_EQ(alerts.top().title, "E-mail address");
    alerts.press(0);
    EXPECT_TRUE(form->isOpen());
    // With this the address ends in ".o", and "rg" completes it. Deleting two letters returns to
    // ".o", which is refused. The space typed before the @ is gone from what is sent.
    type(form->emailField, ".o");
    type(form->emailField, "rg");
    EXPECT_TRUE(form->isEmailValid);
    for (int i = 0; i < 2; ++i)
        stage::view().deleteBackward();
    EXPECT_FALSE(form->isEmailValid);
    stage::view().insertText("rg");
    tap(form->send);
    EXPECT_EQ(required(parseValueFromJsonString(sent.at(0).body), "email").asString(),
              "anna@example.org");
    alerts.press(0);
}

TEST_F(SupportTest, KeepsWhatCouldNotBeSent)
{
    // No status at all, a refusal and a server error must all keep the text.
    for (const int failure : {0, 401, 500}) {
        status = failure;
        auto* form = open<SupportForm>();
        form->emailField->setString("anna@example.org");
        form->bodyField->setString("Where are my coins?");
        tap(form->send);
        EXPECT_EQ(alerts.top().title, "Not sent") << failure;
        alerts.press(0);
        form = open<SupportForm>();
        EXPECT_EQ(form->bodyField->getString(), "Where are my coins?");
        form->close();
        frame();
    }
}

// Consents and notices.

TEST_F(ServiceDialogs, TermsAreAcceptedWithATick)
{
    auto* terms = open<Terms>();
    const auto tick = [&] { tap(terms->tick); };
    tap(terms->accept);
    // Two taps cancel each other out, so the accept button still does nothing; the third leaves
    // the tick set.
    tick();
    tick();
    tap(terms->accept);
    EXPECT_TRUE(terms->isOpen());
    EXPECT_EQ(State::getInstance().termsOfServiceConsent, 0);
    tick();
    tap(terms->accept);
    EXPECT_EQ(Dialog::openDialogs(), 0);
    EXPECT_GT(State::getInstance().termsOfServiceConsent, 0);
}

TEST_F(ServiceDialogs, PrivacyConsentIsGivenByItsButtonOnly)
{
    open<Consent>();
    // Closes the dialog, but leaving it this way records no consent.
    pressBack();
    EXPECT_EQ(Dialog::openDialogs(), 0);
    EXPECT_EQ(State::getInstance().gdprConsent, 0);
    tap(open<Consent>()->agree);
    EXPECT_EQ(Dialog::openDialogs(), 0);
    EXPECT_GT(State::getInstance().gdprConsent, 0);
}

TEST_F(ServiceDialogs, ASessionElsewhereBlocksTheGameUntilTheRecordIsSaved)
{
    const auto save = [this] {
        CurrentDevice::forceDispatchEvent("STATE_DATA_SAVED");
        frame();
    };
    // A notice that was made but not opened must not react to the event, nor may the event do harm
    // when no notice is open, as at the end.
    create<SessionNotice>("never opened");
    frame();
    save();
    open<SessionNotice>("You play on another device");
    pressBack();
    EXPECT_EQ(Dialog::openDialogs(), 1);
    save();
    EXPECT_EQ(Dialog::openDialogs(), 0);
    save();
}

TEST_F(ServiceDialogs, AForcedUpdateStays)
{
    auto* update = open<UpdateNotice>(true);
    update->updateApp();
    EXPECT_THAT(pages, ElementsAre(AppInfo::getInstance().storeUrl));
    pressBack();
    // A forced notice refuses its own close, just as it does the Back key.
    update->close();
    frame();
    EXPECT_EQ(Dialog::openDialogs(), 1);
    // Naming the base class skips the override, so the dialog really closes.
    update->Dialog::close(); // the game takes it away
    frame();
    open<UpdateNotice>(false);
    pressBack();
    EXPECT_EQ(Dialog::openDialogs(), 0);
}

TEST_F(ServiceDialogs, RegionsWithoutTheGameOrItsStoreAreToldSo)
{
    // Creates the object before the event is sent, so that it can hear that the file has arrived.
    Defaults::getInstance();
    const char* file = "zumoradovel-defaults.plist";
    stage::files().writeMap(
        udocs(file),
        {{"DisableApp", ValueMap{{"UsageText", "Not\\nhere"}, {"TermsOfService", "The terms"}}}});
    ValueMap event{{"FileName", file}};
    CurrentDevice::forceDispatchEvent("GD_FILE_DOWNLOADED_NOTIFICATION", &event);

    auto* usage = open<RegionNotice>(AppNotAllowedMode::Usage);
    EXPECT_EQ(usage->text, "Not\nhere");
    EXPECT_EQ(usage->terms, "The terms");
    pressBack();
    usage->close();
    frame();
    EXPECT_EQ(Dialog::openDialogs(), 1);
    usage->Dialog::close();
    frame();
    // Only a usage text was given, so the purchases notice has none.
    EXPECT_EQ(open<RegionNotice>(AppNotAllowedMode::Purchases)->text, "");
    pressBack();
    EXPECT_EQ(Dialog::openDialogs(), 0);
}

TEST_F(ServiceDialogs, MachinesAreFoundByWhatIsTyped)
{
    ZumoraGame& game = ZumoraGame::getInstance();
    std::vector<int> chosen;
    const auto search = [&](const std::string& text) {
        open<SearchGameDialog>([&chosen](int id) { chosen.push_back(id); });
        // Each character is sent as a key code. The closing code 9 has to make the dialog take
        // what was typed.
        for (const char key : text + "\x09")
            stage::events().pressKey(static_cast<stage::Key>(key));
        frames(2, 0);
        // A found machine closes the dialog; otherwise it stays, and Back clears it away for the
        // next search.
        const bool found = Dialog::openDialogs() == 0;
        pressBack();
        return found;
    };
    EXPECT_TRUE(search(game.shortNameForGame(17)));
    EXPECT_THAT(chosen, ElementsAre(17));
    // Code 7 has to take back the x, or the title wouldn't match. This also shows that full titles
    // are found, not just short names.
    EXPECT_TRUE(search("x\x07" + game.gameTitle(200)));
    EXPECT_THAT(chosen, ElementsAre(17, 200));
    EXPECT_FALSE(search("")) << "the dialog stays";
    EXPECT_FALSE(search("no machine has this title"));
    EXPECT_THAT(chosen, ElementsAre(17, 200));
}

}
