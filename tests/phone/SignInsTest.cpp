/*
 * Signs players in with Google, Amazon and Facebook through the game's own screens and checks
 * whose record the device holds afterwards. The fixture keeps one person as the one sitting at the
 * device, seats him again on whichever phone starts, and answers Facebook's web requests in his
 * name. A test plans how a native call will be answered, takes one of the ways to sign in, lets
 * time pass, and compares the local record with the backend's copy. A person has to sit down
 * before his sign-in, because a token belongs to whoever sat there when it was first seen.
 */
#include "platform/android/PluginFacebook.h"
#include "platform/android/UserDefaults.h"
#include "slot/scenes/bars/ZDTopBar.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "tests/phone/GameOnPhone.h"
#include "tests/support/Alerts.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"

#include <algorithm>
#include <map>
#include <span>

namespace {

// Who the player is, whatever he signs in with and however that goes: on a shared tablet, on two
// phones, and after he has asked to be forgotten.
class SignInsOnPhone: public GameOnPhone {
protected:
    // The two differ in every field, so anything of one that stays behind with the other shows up
    // in a comparison.
    const Person ann{"1001", "Ann", "Lee", "ann@example.com"};
    const Person bob{"1002", "Bob", "Roe", "bob@example.com"};

    SignInsOnPhone()
    {
        use(phone);
        sitDown(ann);
        // A request that carries an access token is answered as Facebook, the others as the game
        // server. An empty body becomes a 404.
        stage::http().setTransport([this](const stage::HttpRequest& request, auto answer) {
            const std::size_t token = request.url.find("access_token=");
            // The token's text keeps its key and ends before the next ampersand or at the end of
            // the address: "access_token=abc&fields=x" gives "access_token=abc". It only has to be
            // distinct for each session.
            const std::string body = token == std::string::npos
                ? gameServerAnswer(request.url)
                : graphAnswer(request.url, request.url.substr(token, request.url.find('&', token)));
            answer({.succeeded = !body.empty(), .status = body.empty() ? 404 : 200, .body = body});
        });
    }
    void sitDown(const Person& person)
    {
        // The person is also remembered, because startOn seats him again and graphAnswer gives new
        // sessions to him.
        seat(person);
        sitting = person;
    }
    void startOn(const std::string& phone)
    {
        // The seat is taken after the change of phone, so that the person moves along with the
        // test from device to device.
        startOnPhone(phone);
        seat(sitting);
        passPopUps();
    }

    // --- the ways to sign in

    static ZDLobbyScene* lobby()
    {
        // Null while another scene is running.
        return dynamic_cast<ZDLobbyScene*>(stage::scenes().getRunning());
    }
    static ButtonSprite* connectButton()
    {
        // Stays null if the lobby has no top bar, so callers need the lobby to be on the screen.
        ButtonSprite* found = nullptr;
        applyToHierarchy(lobby(), [&found](stage::Node* node) {
            if (auto* bar = dynamic_cast<ZDTopBar*>(node))
                found = bar->homeButton(); // which this one has the place of
        });
        return found;
    }
    void tapInSettings(const std::string& service)
    {
        tap(lobby()->getSettingsBtn());
        stage::Label* const row = labelOn(openDialog("ZDSettingsDialog"), service);
        ASSERT_TRUE(row) << service;
        // The tap goes to a fixed column at the height of the service's label, so the order of the
        // rows doesn't matter.
        tap(stage::Vec2{430, boxOnScreen(row).center().y});
    }
    struct Way {
        std::string name;
        const char* call; // of the phone, by the player who is logged in
        // Only starts the sign-in. Settling and answering alerts is left to signIn, so that a test
        // can look at what happens in between.
        std::function<void()> take;
    };
    // The order counts: the references below and some tests pick ways by index, and the first
    // three must remain those of the settings.
    const std::vector<Way> ways{
        {"Google", "signInWithGoogle", [this] { tapInSettings("Google"); }},
        {"Amazon", "signInWithAmazon", [this] { tapInSettings("Amazon"); }},
        {"Facebook", "parse_LinkUser", [this] { tapInSettings("Facebook"); }},
        {"the lobby's button", "parse_LinkUser", [this] { tap(connectButton()); }},
        {"a share", "parse_LinkUser",
         [this] {
             turn([] { game().fbShare(); });
             tap(labelOn(openDialog("ZDWhyConnectDialog"), "LOGIN_WITH_FB"));
         }},
    };

    // Agreeing to every alert carries a sign-in to its end, and it also confirms the question that
    // comes before disconnecting.
    void signIn(const Way& way)
    {
        way.take();
        settleAll();
        pressAlerts(1);
    }
    // The same row of the settings, or the same button, takes him off again.
    void disconnect(const Way& way) { signIn(way); }
    const Way& google = ways[0];
    const Way& amazon = ways[1];
    // This is the lobby's button, which is hidden once he is connected. Disconnecting therefore
    // goes through ways[2], the row in the settings.
    const Way& facebook = ways[3];

    void pressAlerts(int button)
    {
        // An answer may lead to another alert, so the game settles after each press before the
        // next look.
        while (alerts.isOpen()) {
            turn([&] { alerts.press(button); });
            settleAll();
        }
    }

    Alerts alerts;
    Person sitting;

private:
    std::string graphAnswer(const std::string& url, const std::string& token)
    {
        // emplace leaves a known token alone. A session opened by Bob still answers with Bob's
        // data after Ann has sat down.
        const Person& person = sessions.emplace(token, sitting).first->second;
        if (url.find("fields=perm") != std::string::npos)
            return R"({"permissions":{"data":[{"permission":"public_profile","status":"granted"},
                                              {"permission":"email","status":"granted"}]}})";
        // Each piece leaves its last string open and the final one closes it. Without an address
        // the email field is missing altogether, instead of being empty.
        return R"({"id":")" + person.id + R"(","first_name":")" + person.firstName
            + R"(","last_name":")" + person.lastName
            + (person.email.empty() ? "" : R"(","email":")" + person.email) + R"("})";
    }

    std::map<std::string, Person> sessions; // whose each one is
};

// An account that he has elsewhere brings its player, whoever is the richer one.
TEST_F(SignInsOnPhone, EveryWayToSignInEndsWithTheRightPlayer)
{
    constexpr int nobody = 0;
    const struct {
        const char* way;
        const char* answer;
        int otherXP; // of the player who has the account; nobody has it yet
        // A call that was carried out though its answer got lost ("done error", "done silent")
        // must count as a sign-in; a plain "error" or "silent" must not.
        bool isIn;
    } cases[] = {
        {"Google", "", nobody, true},
        {"Google", "done error 100 Lost", 5000, true},
        {"Amazon", "late", 50, true},
        {"Amazon", "error 100 Refused", 5000, false},
        {"Facebook", "twice", nobody, true},
        {"Facebook", "silent", 5000, false},
        {"the lobby's button", "done silent", nobody, true},
        {"the lobby's button", "late", 5000, true},
        {"a share", "done error 100 Lost", nobody, true},
        {"a share", "", 50, true},
    };
    int phones = 0;
    for (const auto& test : cases) {
        SCOPED_TRACE(std::string(test.way) + ": " + test.answer);
        const std::string number = std::to_string(++phones);
        sitDown({"20" + number, "Ann", "Lee", "ann" + number + "@example.com"});
        // The result is used unchecked, so the names in the table must match those in ways
        // exactly.
        const Way& way = *std::ranges::find(ways, std::string(test.way), &Way::name);
        std::string expected;
        if (test.otherXP != nobody) {
            startOn("old phone " + number);
            play(test.otherXP, 1);
            signIn(way);
            // The player who owns the account is the one to be found again on the new phone.
            expected = record().userId();
            leave();
        }
        startOn("new phone " + number);
        play(500, 1);
        // He remains the guest of this phone if the sign-in fails or if no other player has the
        // account.
        if (!test.isIn || test.otherXP == nobody)
            expected = record().userId();
        // Planned only now, so that the sign-in on the old phone isn't the one that gets this
        // answer.
        if (*test.answer)
            plan(way.call, test.answer);
        signIn(way);
        stay(40); // nobody waits any longer
        // The late answers arrive when the game has already given up waiting, and must still lead
        // to the right player.
        releaseLateAnswers();
        settleAll();
        pressAlerts(1);
        stay(200);

        EXPECT_EQ(record().userId(), expected);
        // The higher XP is kept: 500 here and 50 there give 500, 5000 there gives 5000, and a
        // refused sign-in leaves 500.
        EXPECT_EQ(record().xp, std::max(500, test.isIn ? test.otherXP : 0));
        EXPECT_EQ(ofPlayer("XP").asInt64(), record().xp);
        EXPECT_EQ(record().email, test.isIn ? sitting.email : "");
        EXPECT_EQ(record().email, ofPlayer("email").asString());
        EXPECT_TRUE(connectButton()->isEnabled());
        // The button is about Facebook alone, so it remains visible after a sign-in with Google or
        // Amazon.
        turn([&] { EXPECT_EQ(connectButton()->isVisible(), !game().isLoggedInWithFacebook()); });
    }
}

// On a shared tablet one player disconnects, and another one signs in to his own account.
TEST_F(SignInsOnPhone, NothingOfTheFormerPlayerMovesToTheNextOne)
{
    for (const Way* way : {&google, &amazon}) {
        SCOPED_TRACE(way->name);
        sitDown(bob);
        startOn("Bob's phone for " + way->name);
        signIn(*way);
        play(100, 1);
        leave();

        sitDown(ann);
        startOn("tablet for " + way->name);
        signIn(facebook);
        // She leaves as much as possible behind: both consents and a pending request for deletion,
        // none of which may apply to Bob.
        turn([] {
            record().termsOfServiceConsent = record().gdprConsent = currentDate();
            record().writeState();
            game().deletePersonalData([](auto) {});
            ASSERT_TRUE(game().deletePersonalDataRequested());
        });
        ASSERT_EQ(record().facebookId, ann.id);
        turn([] { game().facebookUnlinkUser(parse_CurrentUser()); });
        settleAll();

        sitDown(bob);
        signIn(*way);
        stay(200);
        EXPECT_EQ(record().facebookId, "");
        // Amazon's sign-in fills in no last name, so here the field has to be emptied, or Ann's
        // would remain.
        EXPECT_EQ(record().lastName, way == &google ? bob.lastName : "");
        EXPECT_EQ(record().email, bob.email);
        // Both are times, so the sum is zero only if neither consent was taken over.
        EXPECT_EQ(record().termsOfServiceConsent + record().gdprConsent, 0);
        EXPECT_TRUE(ofPlayer("facebookId").isNone());
        EXPECT_FALSE(game().deletePersonalDataRequested()) << "he would get no time to think";
        // The last call counts: messages have to go to the player who is here now.
        EXPECT_EQ(calls("oneSignal_seExternalUserId").back(),
                  "oneSignal_seExternalUserId(" + record().userId() + ")");
        EXPECT_EQ(calls("oneSignal_setEmail").back(), "oneSignal_setEmail(" + bob.email + ")");
    }
}

// In a family the tablet goes from hand to hand.
TEST_F(SignInsOnPhone, WhoeverHandsTheTabletOverKeepsWhatHasJustBeenWon)
{
    const struct {
        const Way& way;
        bool isSaveLost; // so that the next one has to read the backend's copy first
    } cases[] = {{google, false}, {amazon, true}, {ways[2], true}};
    for (const auto& [way, isSaveLost] : cases) {
        SCOPED_TRACE(way.name);
        // The service's name is part of the id and the address, which keeps the three families
        // apart.
        const Person he{"3" + way.name, "Bob", "Roe", "bob@" + way.name};
        const Person she{"4" + way.name, "Ann", "Lee", "ann@" + way.name};
        sitDown(he);
        startOn("his phone for " + way.name);
        signIn(way);
        play(50'000, 1);
        const std::string his = record().userId();
        leave();
        sitDown(she);
        startOn("her phone for " + way.name);
        signIn(way);
        const std::string hers = record().userId();
        leave();

        startOn("tablet for " + way.name);
        signIn(way);
        ASSERT_EQ(record().userId(), hers);
        stay(200);
        // The silent answer is planned before a small win, and the big one follows after a wait,
        // so her coins are still to be saved when she hands the tablet over.
        if (isSaveLost)
            plan("parse_SaveEventually", "silent");
        play(1, 1);
        stay(40);
        play(1, 70'000);
        // Noted before she disconnects, because afterwards coins() is about another player.
        const std::int64_t won = coins();
        disconnect(way);
        stay(15);
        sitDown(he);
        signIn(way);
        EXPECT_EQ(record().userId(), his);
        // Exactly his own XP, with nothing of her games added.
        EXPECT_EQ(record().xp, 50'000);

        sitDown(she);
        startOn("her phone for " + way.name);
        EXPECT_EQ(record().userId(), hers);
        // More would be no harm; only a loss of what she has won breaks the promise.
        EXPECT_GE(coins(), won);
        EXPECT_FALSE(openDialog("ZDSessionAlreadyOpenDialog"));
    }
}

// The game has only just started on the tablet, and couldn't read her record yet.
TEST_F(SignInsOnPhone, WhatIsOwedToHerIsHersThoughSomebodyElseSignsIn)
{
    sitDown(bob);
    startOn("his phone");
    signIn(google);
    play(50'000, 1);
    const std::int64_t his = coins();
    leave();
    sitDown(ann);
    startOn("her phone");
    signIn(google);
    leave();
    startOn("tablet");
    signIn(google);
    // Taken before the debt is noted, so that the 700 can be told apart at the end.
    const std::int64_t hers = coins();
    turn([] {
        OwedCoins(700, "LevelUp");
        record().writeState();
    });
    // Killed instead of left, so the debt has to survive in what writeState has stored.
    kill();
    // Both reads fail, so the game starts without her record from the backend and has not settled
    // the debt when Bob takes over.
    for (int reads = 0; reads < 2; ++reads)
        plan("parse_QueryCurrentUser", "error 100 Lost");
    start();
    sitDown(bob);
    turn([] {
        game().googleUnlinkUser(parse_CurrentUser());
        game().loginWithGoogle([](bool) {});
    });
    settleAll();
    ASSERT_EQ(record().xp, 50'000);
    // His coins are unchanged, so the 700 didn't go to whoever came next.
    EXPECT_EQ(coins(), his);
    leave();
    // Not startOn, which would seat Bob here, since he was the last to sit down.
    startOnPhone("her phone");
    EXPECT_EQ(coins(), hers + 700);
}

// The notice that she plays elsewhere comes while he signs in.
TEST_F(SignInsOnPhone, WhoeverPlaysOnHerPhoneDoesntKeepTheNextOneFromTheTablet)
{
    sitDown(bob);
    startOn("his phone");
    signIn(facebook);
    const std::string his = record().userId();
    leave();
    sitDown(ann);
    startOn("tablet");
    signIn(facebook);
    stay(60);
    pass(200);
    // A save from another device, made while the tablet still believes that it is the one she
    // plays on.
    saveElsewhere(R"({"SpinsDone":1})");
    disconnect(ways[2]);

    sitDown(bob);
    // Taken without signIn, so that the dialog can be checked before any alert is answered.
    facebook.take();
    settleAll();
    ASSERT_TRUE(openDialog("ZDSessionAlreadyOpenDialog"));
    pressAlerts(1);
    EXPECT_EQ(record().userId(), his);
    EXPECT_FALSE(openDialog("ZDSessionAlreadyOpenDialog"));
}

// Bob's Facebook session stays open on the tablet while Ann signs in there with Google. Her player
// is linked to her own Facebook account, and the open session must not replace her id, name or
// address with his.
TEST_F(SignInsOnPhone, AnOpenSessionOfFacebookTellsNobodyElseWhoHeIs)
{
    sitDown(bob);
    startOn("his phone");
    signIn(facebook);
    leave();
    startOn("tablet");
    signIn(facebook);
    leave();
    startOn("his phone");
    // This removes the link to his player but leaves the session on the tablet open, which is
    // asserted below.
    disconnect(ways[2]);
    leave();
    sitDown(ann);
    startOn("her phone");
    signIn(google);
    signIn(facebook);
    const std::string player = record().userId();
    leave();

    startOn("tablet");
    ASSERT_TRUE(game().fbSessionOpened());
    signIn(google);
    ASSERT_EQ(record().userId(), player);
    // Checked once after the sign-in and once after a restart, because a start meets the open
    // session again.
    for (int starts = 0; starts < 2; ++starts) {
        EXPECT_EQ(record().facebookId, ann.id);
        EXPECT_EQ(record().firstName, ann.firstName);
        EXPECT_EQ(record().email, ann.email);
        startOn("tablet");
    }

    signIn(facebook);
    leave();
    // With a wrong note of the record's owner, a session that really is hers must still be
    // recognised.
    userDefaults_SetValueForKey("RecordOwner", "another player");
    startOn("tablet");
    turn([] { EXPECT_TRUE(game().isLoggedInWithFacebook()) << "the session is her own"; });

    // Ends the session on this device, so that Carl's sign-in has to open one of its own.
    PluginFacebook::logout();
    startOn("tablet");
    const Person carl{"1003", "Carl", "Poe", "carl@example.com"};
    sitDown(carl);
    signIn(facebook);
    turn([] { EXPECT_TRUE(game().isLoggedInWithFacebook()) << "the session is new"; });
    EXPECT_NE(record().userId(), player);
    EXPECT_EQ(record().facebookId, carl.id);
}

// After a new install, or on another device.
TEST_F(SignInsOnPhone, WhoeverIsLinkedButHasNoSessionHereIsConnectedByOneTap)
{
    startOn("tablet");
    signIn(facebook);
    for (const Way& way : ways) {
        if (way.call != facebook.call)
            continue;
        SCOPED_TRACE(way.name);
        // Only the session goes; the player remains linked to Facebook at the backend, as after a
        // new install.
        turn([] { PluginFacebook::logout(); });
        startOn("tablet");
        EXPECT_TRUE(connectButton()->isVisible());
        // Not signIn, which would press away the very alert that must not appear.
        way.take();
        settleAll();
        EXPECT_FALSE(alerts.isOpen()) << "he is asked whether to disconnect";
        EXPECT_FALSE(connectButton()->isVisible());
        turn([] { EXPECT_TRUE(game().fbShare()); });
    }
}

// Twice he is asked to log in with Facebook and cancels: on the way to an account that was found,
// and after his session has ended. Both times he must keep the user he had.
TEST_F(SignInsOnPhone, ThePlayerNeverLosesHisUser)
{
    startOn("old phone");
    signIn(facebook);
    startOn("new phone");
    const std::string guest = record().userId();
    choose("parse_LogInWithFacebook", "Cancel");
    signIn(facebook); // "Account found", and he goes there, but not all the way
    EXPECT_EQ(record().userId(), guest);

    startOn("old phone");
    const std::string player = record().userId();
    leave();
    // The backend refuses his session when he comes back, so the game has to ask him to log in
    // again.
    plan("parse_QueryCurrentUser", "error 209 The session has ended");
    choose("parse_LogInWithFacebook", "Cancel");
    comeBack();
    pressAlerts(0);
    settleAll();
    EXPECT_EQ(record().userId(), player);
    play(5, 5);
    stay(200);
    // Keeping the id isn't enough; his progress must reach the backend again too.
    EXPECT_EQ(ofPlayer("XP").asInt64(), record().xp);
}

// While a call is unanswered its button is disabled or its dialog stays open, and after the wait
// both must be released, or he could never try again.
TEST_F(SignInsOnPhone, AConnectButtonThatNobodyAnswersIsThereAgain)
{
    startOn("phone");
    plan("parse_LinkUser", "silent");
    signIn(facebook);
    EXPECT_FALSE(connectButton()->isEnabled());
    stay(40);
    EXPECT_TRUE(connectButton()->isEnabled());

    for (const Way& way : std::span(ways).first(3)) { // those in the settings
        plan(way.call, "silent");
        way.take();
        EXPECT_TRUE(openDialog("ZDSettingsDialog")) << "its buttons wait";
        stay(40);
        // The dialog has to be gone before the next round, which opens it anew for another
        // service.
        EXPECT_FALSE(openDialog("ZDSettingsDialog")) << way.name;
    }
}

// The name and the address come from three services in turn, and each must replace what the one
// before has left, on this device and at the backend.
TEST_F(SignInsOnPhone, TheNameAndTheAddressAreThoseOfTheLastService)
{
    startOn("phone");
    signIn(google);
    play(1, 1);
    leave();
    startOn("tablet");
    signIn(google);
    leave();
    startOn("phone");
    turn([] { game().loginWithAmazon([](bool) {}); });
    settleAll();
    play(1, 1);
    leave();
    // The phone made the change itself, while the tablet still has Google's version and must learn
    // of it from the backend.
    for (const char* device : {"phone", "tablet"}) {
        startOn(device);
        stay(200);
        // The space shows that Amazon's whole name replaced the two parts from Google, which would
        // give "AnnLee".
        EXPECT_EQ(record().firstName + record().lastName, "Ann Lee");
        EXPECT_TRUE(ofPlayer("lastname").isNone());
        leave();
    }

    startOn("phone");
    // The same person without an address: graphAnswer then leaves the field out, and the former
    // address must be removed, not kept.
    sitDown({ann.id, ann.firstName, ann.lastName, ""});
    signIn(facebook);
    EXPECT_EQ(record().email, "");
    stay(200);
    EXPECT_TRUE(ofPlayer("email").isNone());
}

// Google tells them only once.
TEST_F(SignInsOnPhone, TheNameAndTheAddressStayThoughTheBackendNeverHeardOfThem)
{
    startOn("phone");
    // Enough unanswered saves that the backend hears nothing of the name and the address before
    // the game is killed.
    for (int saves = 0; saves < 9; ++saves)
        plan("parse_SaveEventually", "silent");
    signIn(google);
    kill();
    pass(200);
    // The backend's copy is ahead in XP but lacks the name and the address. Taking it over must
    // not wipe out what only this phone knows.
    saveElsewhere(R"({"XP":5000,"currentInstallationId":"<close-session>"})");
    start();
    ASSERT_EQ(record().xp, 5000);
    EXPECT_EQ(record().lastName, ann.lastName);
    stay(200);
    // What was kept locally is also sent again, since nobody else could supply it.
    EXPECT_EQ(ofPlayer("email").asString(), ann.email);
}

TEST_F(SignInsOnPhone, ASignInThatIsAnsweredLateIsWelcomedOnce)
{
    startOn("phone");
    plan("signInWithGoogle", "late");
    google.take();
    stay(40);
    // The wait has ended with an alert. Once that is dismissed, the late answer must take effect
    // without opening another.
    ASSERT_TRUE(alerts.isOpen());
    pressAlerts(0);
    releaseLateAnswers();
    settleAll();
    EXPECT_FALSE(alerts.isOpen());
    EXPECT_EQ(record().email, ann.email);
}

// His player is deleted elsewhere between the tap and the answer, so the answer finds a different
// player and must not greet him.
TEST_F(SignInsOnPhone, NobodyIsWelcomedWhoIsLoggedOutByThen)
{
    for (const Way* way : {&google, &facebook}) {
        SCOPED_TRACE(way->name);
        startOn("phone");
        const std::string forgotten = record().userId();
        plan(way->call, "late");
        way->take();
        pass(200);
        saveElsewhere(R"({"forgotten":true})");
        releaseLateAnswers();
        settleAll();
        EXPECT_NE(record().userId(), forgotten);
        // The message is read only if the check fails, so there is an alert to read it from.
        EXPECT_FALSE(alerts.isOpen()) << alerts.top().message;
        EXPECT_TRUE(connectButton()->isEnabled());
        EXPECT_TRUE(connectButton()->isVisible());
    }
}

// The tablet lies open while he has his data deleted on the phone.
TEST_F(SignInsOnPhone, WhoeverWasForgottenConnectsAsSomebodyNew)
{
    int phones = 0;
    for (const Way* way : {&google, &amazon, &facebook}) {
        SCOPED_TRACE(way->name);
        const std::string number = std::to_string(++phones);
        sitDown({"50" + number, "Ann", "Lee", "ann" + number + "@example.com"});
        startOn("tablet " + number);
        play(500, 5000);
        const std::string forgotten = record().userId();
        pass(200);
        // The game on the tablet doesn't know of this yet and still shows the old player when he
        // signs in.
        saveElsewhere(R"({"forgotten":true,"IDFA":null})");
        signIn(*way);
        stay(60);
        EXPECT_NE(record().userId(), forgotten);
        // Zero, not the 500 played above: nothing of the forgotten player may pass to the new one.
        EXPECT_EQ(record().xp, 0);
        EXPECT_EQ(record().email, sitting.email);
        const std::string player = record().userId();
        leave();
        // The services he hasn't used yet must also lead to this new player, and none may bring
        // the forgotten one back.
        for (const Way* other : {&google, &amazon, &facebook}) {
            startOn("phone for " + other->name + number);
            signIn(*other);
            EXPECT_EQ(record().userId(), player) << other->name;
            leave();
        }
    }
}

// Deletion takes two steps, a request and a confirmation after time to think. Afterwards no device
// may bring the old player back, not even the phone that was still signed in to him.
TEST_F(SignInsOnPhone, ADeletionStaysOne)
{
    startOn("phone");
    signIn(facebook);
    const std::string player = record().userId();
    leave();
    startOn("tablet");
    signIn(facebook);
    ASSERT_EQ(record().userId(), player);
    // The picture is stored under the Facebook id, outside the record, so it has to be deleted
    // separately.
    const std::string picture = udocs(ann.id + ".jpg");
    stage::files().write(picture, "her face");
    const auto confirm = [this] {
        // Starts as a failure, so a callback that never comes can't pass for a success.
        auto outcome = ZumoraGame::Deletion::Failed;
        turn([&] { game().deletePersonalData([&](auto told) { outcome = told; }); });
        settleAll();
        return outcome;
    };
    EXPECT_EQ(confirm(), ZumoraGame::Deletion::Requested);
    // One second more than two days, 172,801 in all.
    pass(2 * 86400 + 1);
    EXPECT_EQ(confirm(), ZumoraGame::Deletion::Done);
    // The empty name checks the running game as it is; the other two check after a start on each
    // device.
    for (const char* where : {"", "tablet", "phone"}) {
        SCOPED_TRACE(where);
        if (*where)
            startOn(where);
        stay(200);
        EXPECT_FALSE(record().userId().empty());
        EXPECT_NE(record().userId(), player);
        EXPECT_EQ(record().firstName + record().lastName + record().email + record().facebookId,
                  "");
        EXPECT_TRUE(ofPlayer("firstname").isNone());
        EXPECT_EQ(ofPlayer("Money").asInt64(), coins());
        EXPECT_FALSE(stage::files().exists(picture));
        // The jackpots don't belong to the player and must still have a value.
        EXPECT_GT(game().jackpotValueForLevel(0), 0);
    }
}

TEST_F(SignInsOnPhone, WhatThePlayerHasDecidedOutlivesAnUpdateOfTheGame)
{
    startOn("phone");
    // Whole seconds, so that the comparisons below don't depend on how fractions are stored.
    const double agreed = std::floor(now);
    turn([&] {
        game().deletePersonalData([](auto) {});
        record().termsOfServiceConsent = record().gdprConsent = agreed;
        record().writeState(); // and the backend doesn't hear of it any more
    });
    ASSERT_TRUE(game().deletePersonalDataRequested());
    userDefaults_SetValueForKey("RecordOwner", Value()); // earlier versions don't note it
    // Written out before the restart, so that the next start finds no owner noted.
    userDefaults_Synchronize();
    startOn("phone");
    stay(60);
    EXPECT_TRUE(game().deletePersonalDataRequested());
    // The backend has no consent to offer, so the local one must be kept even without a note of
    // whose it is.
    EXPECT_EQ(record().termsOfServiceConsent, agreed);
    EXPECT_EQ(record().gdprConsent, agreed);
}

}
