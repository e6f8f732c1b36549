/*
 * Asks the phone's services through the functions and classes that the game itself uses, and looks
 * at what comes back. Requests are made inside turn(); their answers are heard after settle() or
 * some frames, so results are compared after that. Small listeners write what they hear into
 * strings, and calls() gives the requests as the Java side noted them. A test that needs a certain
 * choice or a missing service sets it before it asks.
 */
#include "base/Files.h"
#include "host/java/JavaSide.h"
#include "platform/android/AWSDownloader.h"
#include "platform/android/ActivityIndicator.h"
#include "platform/android/AlertView.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/DeviceListener.h"
#include "platform/android/FacebookListener.h"
#include "platform/android/IAPProduct.h"
#include "platform/android/Jni.h"
#include "platform/android/Movie.h"
#include "platform/android/PluginFacebook.h"
#include "platform/android/PushNotifications.h"
#include "platform/android/QRCode.h"
#include "platform/android/ReachabilityMonitor.h"
#include "stage/Events.h"
#include "stage/nodes/Sprite.h"
#include "tests/phone/OnPhone.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <gmock/gmock.h>

// The entry that Java calls when a film's close button is pressed. It is declared here so that a
// test can press the button itself.
extern "C" void Java_net_pellwyn_zumora_ZumoraActivity_videoCloseButtonClicked(JNIEnv*, jobject);

namespace {

using Texts = std::vector<std::string>;

// Keeps a transfer as one line of text. Progress replaces the line while an end is added to it, so
// "300000/300000 done" means that the last progress was complete and one end followed.
class Transfer: public AWSDelegate {
public:
    void successCallback(std::map<std::string, std::string>) override { heard += " done"; }
    void progressCallback(std::int64_t transferred, std::int64_t total) override
    {
        heard = std::to_string(transferred) + "/" + std::to_string(total);
    }
    void errorCallback(const std::string& message) override { heard += message; }

    std::string heard;
};

// Stands in for the game as the listener of the device. It registers itself and takes itself out
// again, so it must live as long as answers are expected and no call reaches it afterwards.
class Device: public DeviceListener {
public:
    Device() { setDeviceListener(this); }
    ~Device() { setDeviceListener(nullptr); }
    // Counts the call and returns true.
    bool checkNotificationData() override { return ++checks > 0; }
    void setOneSignalUserId(const std::string& id) override { pushId = id; }
    // This name has to turn up in the registration that the Java side receives.
    std::string getPushChannel() override { return "gold"; }
    void onAppRated() override {}

    int checks = 0;
    std::string pushId;
};

// Listens for as long as it lives and keeps the latest report on sharing or permissions. Other
// reports leave the text alone, so a test clears it before the next question.
class Network: public FacebookListener {
public:
    Network() { PluginFacebook::setListener(this); }
    ~Network() { PluginFacebook::removeListener(); }
    void onLogin(bool, const std::string&) override {}
    void onSharedSuccess(const std::string&) override { heard = "shared"; }
    void onSharedFailed(const std::string& message) override { heard = message; }
    void onSharedCancel() override { heard = "cancelled"; }
    void onAPI(const std::string&, const std::string&) override {}
    void onPermission(bool granted, const std::string&) override
    {
        heard = granted ? "granted" : "refused";
    }
    void onFetchFriends(bool, const std::string&) override {}
    void onRequestInvitableFriends(const FBInvitableFriendsInfo&) override {}
    void onInviteFriendsWithInviteIdsResult(bool, const std::string&) override {}
    void onInviteFriendsResult(bool, const std::string&) override {}
    void onGetUserInfo(const FBGraphUser&) override {}

    std::string heard;
};

}

using ServicesOnPhone = OnPhone;

TEST_F(ServicesOnPhone, FilesComeFromTheStorageWithTheirSize)
{
    const std::string content(300'000, 'x');
    publish("rudirav-math.plist", content);
    Transfer transfer;
    AWSDownloader downloader(&transfer);
    const std::string file = folder + "math.tmp";
    turn([&] {
        aws_Init();
        // The request carries the prefix "0042-", while the file was published without it.
        downloader.downloadFile("a.zk", "0042-rudirav-math.plist", file);
    });
    settle();
    EXPECT_EQ(transfer.heard, "300000/300000 done");
    EXPECT_EQ(readFile(file), content);

    transfer.heard.clear();
    std::int64_t size = 0;
    // A download that fails and a question that succeeds share one turn, which shows that each
    // gets its own answer.
    turn([&] {
        downloader.downloadFile("a.zk", "0042-missing", file);
        downloader.remoteFileSize("a.zk", "0042-rudirav-math.plist",
                                  [&](std::int64_t answer) { size = answer; });
    });
    settle();
    // The message stands alone because no progress was reported before the failure.
    EXPECT_EQ(transfer.heard, "There is no such object");
    EXPECT_EQ(size, 300'000);
}

// A worker of the downloader begins its next file, or goes, while an answer is on its way.
TEST_F(ServicesOnPhone, ACancelledDownloadIsHeardNoMore)
{
    publish("one", "1");
    Transfer transfer;
    auto downloader = std::make_unique<AWSDownloader>(&transfer);
    turn([&] {
        aws_Init();
        downloader->downloadFile("a.zk", "0042-one", folder + "one.tmp");
    });
    // The first answer is there now, but the game hasn't heard it. The next download begins in
    // just this gap and must silence it.
    letAnswer();
    turn([&] { downloader->downloadFile("a.zk", "0042-missing", folder + "missing.tmp"); });
    settle();
    EXPECT_EQ(transfer.heard, "There is no such object");

    transfer.heard.clear();
    turn([&] { downloader->downloadFile("a.zk", "0042-one", folder + "one.tmp"); });
    letAnswer();
    // The downloader goes while its answer is waiting. The listener outlives it, so a report that
    // came through after all would be seen in the text.
    turn([&] { downloader.reset(); });
    settle();
    EXPECT_EQ(transfer.heard, "");
}

TEST_F(ServicesOnPhone, AnAlertIsAnsweredByWhoeverAsked)
{
    std::string answers;
    // The name is copied into the callback, which runs long after this function has returned. The
    // alert is deleted there, so whoever gets it from here may delete it only before it has been
    // answered.
    const auto ask = [&](const std::string& name) {
        const AlertView::TextCompletion heard
            = [&answers, name](AlertView* alert, int button, const std::string* text) {
                  answers += name + std::to_string(button) + (text ? *text : "");
                  delete alert;
              };
        const auto alert = new AlertView("Title", "Message", heard, {"No", "Yes"});
        alert->setTextField("hint", AlertViewKeyboardType::EmailAddress);
        alert->show();
        return alert;
    };
    turn([&] {
        // The alert is shown first and then deleted, so the phone still has a question on the
        // screen that nobody waits for.
        delete ask("a");
        ask("b");
    });
    press(1); // reaches nobody: that alert is gone
    // The character lies outside the 16-bit range, so Java holds it as two units and UTF-8 as four
    // bytes. It comes back whole only if the conversion handles such pairs.
    press(1, "x\U0001F600");
    settle();
    // The name of the alert, the index of "Yes" and the text, with nothing from "a".
    EXPECT_EQ(answers, "b1x\U0001F600");
}

TEST_F(ServicesOnPhone, PushNotificationsAndLinksArrive)
{
    Device device;
    push(R"({"code": "{gift}", "email": "a@b.cc"})", false);
    frame();
    EXPECT_EQ(notificationData()["code"].asString(), "{gift}");
    // The data is there, but a push that is not for now doesn't ask the listener to look at it.
    EXPECT_EQ(device.checks, 0);
    openLink(R"({"p": "", "f": "a b", "email": ""})");
    frame();
    // The whole map is compared: nothing of the push before it may remain, and the empty fields of
    // the link don't appear. The text under "f" has become the code.
    EXPECT_EQ(notificationData(), (ValueMap{{"type", Value("Link")}, {"code", Value("a b")}}));
    EXPECT_EQ(device.checks, 1);

    turn([] {
        EXPECT_FALSE(CurrentDevice::isRegisterForRemoteNotifications());
        CurrentDevice::registerForRemoteNotifications();
    });
    settle();
    EXPECT_FALSE(device.pushId.empty());
    EXPECT_EQ(calls("parse_Register"), Texts{"parse_RegisterForRemoteNotifications(gold)"});
    // The phone has to remember the registration, since the new start doesn't register again.
    restart();
    turn([] { EXPECT_TRUE(CurrentDevice::isRegisterForRemoteNotifications()); });
}

TEST_F(ServicesOnPhone, PlayersSignInWithTheirAccounts)
{
    // There has to be a player first, as linking adds an account to the current one.
    logIn();
    Network network;
    bool linked = false;
    turn([&] {
        parse_LinkUser(
            parse_CurrentUser(), {"public_profile", "email"},
            [&](bool succeeded, const ParseError*) { linked = succeeded; }, false);
    });
    settle();
    // The player is fetched anew in each turn, because the Java objects behind such handles don't
    // outlive it.
    turn([&] {
        EXPECT_TRUE(linked && parse_IsLinkedUserWithFB(parse_CurrentUser()));
        EXPECT_TRUE(PluginFacebook::isLoggedIn());
        EXPECT_EQ(PluginFacebook::getPermissionList(), (Texts{"public_profile", "email"}));
        PluginFacebook::requestReadPermissions({"user_friends"});
    });
    settle();
    EXPECT_EQ(network.heard, "granted");
    choose("Facebook_shareDialog", "Cancel");
    turn([] { PluginFacebook::shareDialog({.shareLink = "http://play.localhost/?p=x"}); });
    settle();
    EXPECT_EQ(network.heard, "cancelled");

    std::string email;
    turn([&] {
        EXPECT_TRUE(parse_SupportsGoogleLogin());
        parse_LogInWithGoogle([&](const ParseError* error, const auto& user) {
            // An error puts its message in the place of the address, so a failed comparison tells
            // the reason.
            email = error ? error->message : user.at("email");
        });
    });
    settle();
    EXPECT_EQ(email, "alex@example.com");
    turn([] { EXPECT_TRUE(parse_IsLinkedUserWithGoogle(parse_CurrentUser())); });
}

TEST_F(ServicesOnPhone, AccountsAreLeftAgain)
{
    bool loggedIn = false;
    turn([&] {
        parse_Init();
        parse_LogInWithFacebook({"email"},
                                [&](bool succeeded, const ParseError*) { loggedIn = succeeded; });
    });
    settle();
    EXPECT_TRUE(loggedIn);
    std::string name;
    turn([&] {
        EXPECT_EQ(PluginFacebook::getUserID(), "100000000000001");
        EXPECT_FALSE(PluginFacebook::getAccessToken().empty());
        EXPECT_FALSE(PluginFacebook::getSDKVersion().empty());
        EXPECT_TRUE(parse_SupportsAmazonLogin());
        parse_LogInWithAmazon([&](const ParseError* error, const auto& user) {
            name = error ? error->message : user.at("name");
        });
    });
    settle();
    EXPECT_EQ(name, "Alex Player");
    // The answers come in the order Facebook, Amazon, Google.
    const auto isLinked = [] {
        const ParseHandle user = parse_CurrentUser();
        return std::vector<bool>{parse_IsLinkedUserWithFB(user), parse_IsLinkedUserWithAmazon(user),
                                 parse_IsLinkedUserWithGoogle(user)};
    };
    turn([&] {
        EXPECT_EQ(isLinked(), (std::vector{true, true, false}));
        parse_UnlinkUserFromFB(parse_CurrentUser());
        parse_UnlinkUserFromAmazon(parse_CurrentUser());
        // Google was never linked here. Unlinking it must do no harm to the other two.
        parse_UnlinkUserFromGoogle(parse_CurrentUser());
        PluginFacebook::logout();
    });
    settle();
    turn([&] {
        EXPECT_EQ(isLinked(), (std::vector{false, false, false}));
        EXPECT_FALSE(PluginFacebook::isLoggedIn());
    });

    int refused = 0;
    int invited = 0;
    turn([&] {
        // The error's code is read without looking at the flag, since this token has to be
        // refused.
        parse_Become("no token", [&](bool, const ParseError* error) { refused = error->code; });
        PluginFacebook::requestPublishPermissions({"publish_actions"});
        PluginFacebook::inviteFriends([&](const Texts&) { ++invited; });
    });
    settle();
    EXPECT_NE(refused, 0);
    EXPECT_EQ(invited, 1);
}

// Whoever asks has switched something off meanwhile, such as the button that was pressed.
TEST_F(ServicesOnPhone, WhatCannotBeAskedIsAnsweredAllTheSameOnceAndLater)
{
    Network network;
    Transfer transfer;
    AWSDownloader downloader(&transfer);
    int answers = 0;
    // Takes whatever arguments a callback gets, so one counter serves all these questions.
    const auto hear = [&answers](auto&&...) { ++answers; };
    // Most rows are answered through their callback. The last three have none: permissions and
    // sharing report to the network's listener, and the download to the transfer's.
    const struct {
        const char* name;
        std::function<void()> ask;
    } questions[] = {
        {"guest", [&] { parse_LogInAsGuest(hear); }},
        {"session", [&] { parse_Become("token", hear); }},
        {"Facebook", [&] { parse_LogInWithFacebook({}, hear); }},
        {"link", [&] { parse_LinkUser(nullptr, {}, hear, false); }},
        {"Google", [&] { parse_LogInWithGoogle(hear); }},
        {"Amazon", [&] { parse_LogInWithAmazon(hear); }},
        {"function", [&] { parse_CallFunc("currentDate", {}, hear); }},
        {"user", [&] { parse_QueryCurrentUser(hear); }},
        {"save", [&] { parse_SaveEventually(nullptr, hear); }},
        {"find", [&] { parse_FindObjects(nullptr, hear); }},
        {"object", [&] { parse_GetObjectInBackgroundWithId("Thing", "1", hear); }},
        {"fetch", [&] { parse_FetchInBackground(nullptr, hear); }},
        {"size", [&] { downloader.remoteFileSize("a.zk", "0042-one", hear); }},
        {"invite", [&] { PluginFacebook::inviteFriends(hear); }},
        {"alert",
         [&] {
             showQuestion("", "", {"No", "Yes"}, hear);
         }},
        {"permissions", [&] { PluginFacebook::requestReadPermissions({"email"}); }},
        {"share", [&] { PluginFacebook::shareDialog({.shareLink = "x"}); }},
        {"download", [&] { downloader.downloadFile("a.zk", "0042-one", folder + "one"); }},
    };
    // With these three gone the Java side can't take any of the questions, so each answer has to
    // come from the C++ side.
    lose("services", "Services");
    lose("fbHelper", "FbHelper");
    lose("signInHelper", "SignInHelper");
    for (const auto& question : questions) {
        SCOPED_TRACE(question.name);
        answers = 0;
        network.heard.clear();
        transfer.heard.clear();
        // Adds one for each listener that has heard something to the number of callbacks, so that
        // both kinds of rows can be compared with 1.
        const auto heard
            = [&] { return answers + !network.heard.empty() + !transfer.heard.empty(); };
        turn(question.ask);
        EXPECT_EQ(heard(), 0) << "inside the call that asks";
        // Several frames rather than one, so that a callback that is called a second time shows as
        // 2.
        frames(3, 0);
        EXPECT_EQ(heard(), 1);
    }
}

TEST_F(ServicesOnPhone, TheNetworkComesAndGoes)
{
    int changes = 0;
    stage::events().listen("kNetworkReachabilityChangedNotification", [&](void*) { ++changes; });
    turn([] { ReachabilityMonitor::getInstance()->startNotifier(); });
    // The network goes first and then returns, as a phone starts with it. That makes two changes
    // to be heard.
    for (const bool up : {false, true}) {
        setNetwork(up);
        settle();
        turn([up] {
            EXPECT_EQ(ReachabilityMonitor::getInstance()->currentReachabilityStatus() != 0, up);
        });
    }
    EXPECT_EQ(changes, 2);
    turn([] { ReachabilityMonitor::getInstance()->stopNotifier(); });
    setNetwork(false);
    settle();
    EXPECT_EQ(changes, 2) << "nobody wants to know any more";
}

TEST_F(ServicesOnPhone, TheWindowGoesOutOfSight)
{
    int hidden = 0;
    stage::view().windowHider = [&hidden] { ++hidden; };
    // A failure on the way to Java might show in nothing but a printed message, so the output has
    // to stay empty.
    testing::internal::CaptureStderr();
    turn(moveToBackground);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "");
    EXPECT_EQ(hidden, 1);
}

TEST_F(ServicesOnPhone, TheDesktopGetsLinksButNoFilesOrOptions)
{
    // A browser that takes everything.
    ASSERT_TRUE(writeFile(folder + "xdg-open", "#!/bin/sh\n"));
    std::filesystem::permissions(folder + "xdg-open", std::filesystem::perms::owner_all);
    // A copy, because the pointer from getenv need not survive the setenv that follows.
    const std::string path = std::getenv("PATH");
    // The folder becomes the whole search path, so the script is found and no real browser opens
    // during the test.
    setenv("PATH", folder.c_str(), true);
    turn([] {
        EXPECT_TRUE(JavaSide::openLink("https://www.localhost/legal"));
        // A file's address, a bare path, an option, a word without a colon and a foreign scheme:
        // each could make the opener do something other than show a page.
        for (const char* other : {"file:///bin/sh", "/bin/sh", "--manual", "https", "otherapp://x"})
            EXPECT_FALSE(JavaSide::openLink(other)) << other;
    });
    // The environment belongs to the process, so later tests would miss their programs without
    // this.
    setenv("PATH", path.c_str(), true);
}

TEST_F(ServicesOnPhone, AMovieEndsOnceAndNeverAfterTheAppWentAway)
{
    const std::string file = folder + "movie.mp4";
    ASSERT_TRUE(writeFile(file, "movie"));
    int ends = 0;
    // Takes the film's scene away. A second call would take the test's own scene too, which the
    // checks of the running scene would notice.
    const auto end = [&] {
        ++ends;
        stage::scenes().pop();
    };
    turn([&] { playMovie(file, end, 0); });
    frames(3, 0.1f);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(stage::scenes().getRunning(), scene);

    // The click and the move to the background fall into one turn, before a frame has passed. The
    // end must then stay away, and the film's scene must be gone all the same.
    turn([&] {
        playMovie(file, end, 0);
        Java_net_pellwyn_zumora_ZumoraActivity_videoCloseButtonClicked(nullptr, nullptr);
        CurrentDevice::forceDispatchEvent("ApplicationDidEnterBackground");
    });
    frames(3, 0.1f);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(stage::scenes().getRunning(), scene);
}

TEST_F(ServicesOnPhone, ALinkBecomesASquareToRead)
{
    turn([] {
        const stage::Sprite* const code = generateQR("https://www.localhost", {60, 60});
        ASSERT_TRUE(code);
        EXPECT_EQ(code->getContentSize(), (stage::Size{60, 60}));
        // A text of 300 characters is too long and gives no picture, so callers have to expect
        // null.
        EXPECT_FALSE(generateQR(std::string(300, 'x'), {60, 60}));
    });
}

// A misspelt name or signature would be seen by nobody until a player comes by.
TEST_F(ServicesOnPhone, EveryReportReachesItsService)
{
    // All of it happens in one turn, and the list below has the same order. One call too many, too
    // few or out of place makes the comparison fail.
    turn([this] {
        googleAnalytics_appOpen();
        googleAnalytics_appClose();
        googleAnalytics_setUserId("u");
        googleAnalytics_stateUpdated();
        googleAnalytics_levelUp(3);
        googleAnalytics_login("Google");
        googleAnalytics_screenView("s");
        googleAnalytics_tutorialComplete();
        googleAnalytics_dialogOpen("d");
        googleAnalytics_dialogClose("d");
        adjust_LogEvent("Level Achieved");
        IAPProduct coins;
        coins.productId = "net.pellwyn.zumoradovel.coins7";
        // Just the product's id is set, so the price of 0.99 is looked up from it. It shows as
        // 0.9900000095367432 because it was a float before it became a double.
        adjust_LogPurchase(coins, true);
        fbAppEvents_LogEvent("e");
        fbAppEvents_LogPurchase(1.5f, "a", "b");
        OneSignal_init();
        OneSignal_setEmail("a@b.cc");
        OneSignal_setExternalUserId("u");
        // The sound arrives without its ending: "zd.x.caf" becomes "zd.x".
        CurrentDevice::scheduleNotificationWithMessage("Hello", 3600, "zd.x.caf",
                                                       NotificationCategory::Campaign);
        CurrentDevice::cancelAllNotifications();
        CurrentDevice::sendEmail(
            {"a@b.cc", "c"}, "subject", "body", "", [] {}, false);
        CurrentDevice::restartApp();
        openContextMenu({"a", "b"});
        // Creating the spinner is noted by the Java side, while starting and stopping it leave no
        // line in the list.
        ActivityIndicator spinner({1, 2});
        spinner.startAnimating();
        spinner.stopAnimating();
    });
    settle();
    const Texts expected = {
        "ga_appOpen()",
        "ga_appClose()",
        "ga_setUserId(u)",
        "ga_stateUpdated()",
        "ga_levelUp(3)",
        "ga_login(Google)",
        "ga_screenView(s)",
        "ga_tutorialComplete()",
        "ga_dialogOpen(d)",
        "ga_dialogClose(d)",
        "adjust_LogEvent(zdev00)",
        "adjust_LogPurchase(zdev02, net.pellwyn.zumoradovel.coins7, 0.9900000095367432)",
        "fbAppEvents_LogEvent(e)",
        "fbAppEvents_LogPurchase(1.5, a, b)",
        "oneSignal_init(00000000-0000-4000-8000-000000000000)",
        "oneSignal_setEmail(a@b.cc)",
        "oneSignal_seExternalUserId(u)",
        "scheduleNotificationWithMessage(Hello, 3600.0, zd.x, 1)",
        "cancelAllNotifications()",
        "sendEmail(a@b.cc|c, subject)",
        "restartApp()",
        "openContextMenu(a|b)",
        "ActivityIndicator_create(1.0, 2.0)",
    };
    EXPECT_EQ(calls(""), expected);
}

TEST_F(ServicesOnPhone, TheDeviceTellsWhatItIs)
{
    // A name beyond the 16-bit range, to see that it survives the way into Java and back, both in
    // a listing and as a path.
    ASSERT_TRUE(writeFile(folder + "\U0001F600.txt", "x"));
    turn([this] {
        const std::string id = CurrentDevice::deviceID();
        // A UUID as text: 32 digits and four hyphens.
        EXPECT_EQ(id.size(), 36u);
        EXPECT_NE(CurrentDevice::generateUUID(), CurrentDevice::generateUUID());
        EXPECT_EQ(CurrentDevice::deviceModel(), "Desktop");
        EXPECT_EQ(CurrentDevice::versionCode(), "1");
        EXPECT_TRUE(CurrentDevice::canOpenURL("https://x.localhost"));
        EXPECT_FALSE(CurrentDevice::canOpenURL("otherapp://"));
        EXPECT_FALSE(CurrentDevice::canSendMail(false));
        const Texts files = CurrentDevice::getFolderContent(folder);
        EXPECT_EQ(std::ranges::count(files, "\U0001F600.txt"), 1);
        // A folder that doesn't exist gives an empty list and no failure.
        EXPECT_EQ(CurrentDevice::getFolderContent(folder + "missing"), Texts());
        // The two bounds pin the unit to seconds. The same moment in milliseconds would be a
        // thousand times larger and lie above the upper one.
        EXPECT_GT(CurrentDevice::fileModificationDate(folder + "\U0001F600.txt"), 1'000'000'000);
        EXPECT_LT(CurrentDevice::fileModificationDate(folder + "\U0001F600.txt"), 10'000'000'000);
        // The id must come from what the phone keeps, as the app that gave it has ended.
        restart();
        EXPECT_EQ(CurrentDevice::deviceID(), id);
    });
}

// Or a test whose app is gone would wait for it for ever.
TEST_F(ServicesOnPhone, AnAppThatDoesNotStartAgainSaysWhyAndKeepsNobodyWaiting)
{
    std::filesystem::create_directories(folder + "broken/lock"); // in the place of a file
    // The message has to name the path that stood in the way, and it arrives as an exception in
    // the test that asked for the phone.
    EXPECT_THAT([this] { takePhone("broken"); },
                testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("broken/lock")));
    // There is no app to answer this. What counts is that the wait after it returns.
    turn([] { parse_LogInAsGuest([](auto&&...) {}); });
    letAnswer();
    // The failed start must not spoil the process: another phone starts in it, and a player can
    // log in.
    takePhone("whole");
    logIn();
}
