/*
 * Plays through signing in with outside accounts and sharing, and checks what the game reports,
 * whom the record belongs to and what the player is paid. A fake transport answers the profile and
 * permission requests, and listeners count the Facebook events. Tests start a request with after
 * and, where the game asks a question, answer it with pressed; both let everything settle before
 * they return what the game was told.
 */
#include "remote/Defaults.h"
#include "stage/Events.h"
#include "tests/phone/GameOnPhone.h"
#include "tests/support/Alerts.h"

#include <map>

// The player and his accounts elsewhere.
class AccountsOnPhone: public GameOnPhone {
protected:
    AccountsOnPhone()
    {
        // The URL decides the answer: "fields=id," gets the profile of Ann, "fields=perm" the
        // granted permissions, and everything else a 404.
        stage::http().setTransport([](const stage::HttpRequest& request, auto answer) {
            const bool isProfile = request.url.find("fields=id,") != std::string::npos;
            const bool isGraph = isProfile || request.url.find("fields=perm") != std::string::npos;
            answer({.succeeded = isGraph,
                    .status = isGraph ? 200 : 404,
                    .body = isProfile ? R"({"id":"77","first_name":"Ann"})" : R"({"permissions":
                        {"data":[{"permission":"public_profile","status":"granted"},
                                 {"permission":"email","status":"granted"}]}})"});
        });
        for (const char* event : {"FB_STATE_CHANGED", "FB_SHARE_DONE"})
            stage::events().listen(event, [this, event](void*) { ++heard[event]; });
    }

    // What the game was told, such as "yes", or "" as long as it hasn't been told anything.
    using Asked = void (ZumoraGame::*)(const ZumoraGame::SignInCompletion&);
    std::string after(Asked ask)
    {
        told.clear();
        // Answers are appended, so a completion that is called twice shows as "yesyes" and fails
        // the comparison.
        turn([&] { (game().*ask)([this](bool signedIn) { told += signedIn ? "yes" : "no"; }); });
        settleAll();
        return told;
    }
    std::string pressed(int button)
    {
        // told isn't cleared here: the answer belongs to the request that after started, which is
        // still waiting for the button.
        turn([&] { alerts.press(button); });
        settleAll();
        return told;
    }

    Alerts alerts;
    std::string told;
    std::map<std::string, int> heard;
};

TEST_F(AccountsOnPhone, ThePlayerConnectsWithFacebookAndLeavesItAgain)
{
    start();
    EXPECT_EQ(after(&ZumoraGame::toggleFacebook), "yes");
    EXPECT_EQ(record().firstName, "Ann");
    EXPECT_EQ(game().fbUserId(), "77");
    EXPECT_EQ(heard["FB_STATE_CHANGED"], 1);
    // Already connected, so the answer is yes without another change event. The count of 2 at the
    // end depends on that.
    EXPECT_EQ(after(&ZumoraGame::loginWithFacebook), "yes");

    // An empty answer means that the game is still asking. Button 0 keeps the connection and
    // answers yes, button 1 ends it and answers no.
    EXPECT_EQ(after(&ZumoraGame::toggleFacebook), "");
    EXPECT_EQ(pressed(0), "yes");
    EXPECT_EQ(after(&ZumoraGame::toggleFacebook), "");
    EXPECT_EQ(pressed(1), "no");
    turn([] {
        EXPECT_FALSE(game().isLoggedInWithFacebook());
        EXPECT_FALSE(game().fbSessionOpened());
        // Leaving Facebook doesn't log out the backend user.
        EXPECT_TRUE(parse_CurrentUser());
    });
    EXPECT_EQ(heard["FB_STATE_CHANGED"], 2);
}

TEST_F(AccountsOnPhone, AnAccountBringsItsPlayerBack)
{
    start();
    play(5000, 60000);
    const std::int64_t rich = coins();
    const std::string player = record().userId();
    EXPECT_EQ(after(&ZumoraGame::toggleFacebook), "yes");
    leave();

    // Somebody else plays on the same phone.
    turn([] {
        // The reset record has to be written as well, or the next start would read the old
        // player's state again.
        parse_LogOutCurrentUser(false);
        record().reset();
        record().writeState();
    });
    killAndStart();
    const std::string guest = record().userId();
    // If both were the same user, the rest of the test would prove nothing.
    ASSERT_NE(guest, player);
    // The account belongs to another player than the guest, so the game asks first. Button 0
    // leaves the guest as he is; button 1 changes to the account's player with his experience and
    // coins.
    EXPECT_EQ(after(&ZumoraGame::toggleFacebook), "");
    EXPECT_EQ(pressed(0), "no");
    EXPECT_EQ(record().userId(), guest);

    EXPECT_EQ(after(&ZumoraGame::toggleFacebook), "");
    EXPECT_EQ(pressed(1), "yes");
    EXPECT_EQ(record().userId(), player);
    EXPECT_EQ(record().xp, 5000);
    EXPECT_EQ(coins(), rich);
}

TEST_F(AccountsOnPhone, GoogleAndAmazonTellWhoThePlayerIs)
{
    start();
    // The choice holds for one sign-in: the first is cancelled without an alert, and the second
    // goes through.
    choose("signInWithGoogle", "Cancel");
    EXPECT_EQ(after(&ZumoraGame::loginWithGoogle), "no");
    EXPECT_FALSE(alerts.isOpen());
    EXPECT_EQ(after(&ZumoraGame::loginWithGoogle), "yes");
    EXPECT_EQ(alerts.top().message, "Successfully logged in with Google");
    EXPECT_EQ(record().lastName, "Player");
    EXPECT_EQ(game().getUserEmail(), "alex@example.com");
    // Closes the message about the success, so that an alert found open after the next login could
    // only come from that login.
    pressed(0);
    EXPECT_EQ(after(&ZumoraGame::loginWithGoogle), "yes");
    EXPECT_FALSE(alerts.isOpen()) << "he was signed in already";

    EXPECT_EQ(after(&ZumoraGame::loginWithAmazon), "yes");
    EXPECT_EQ(record().firstName, "Alex Player");
    // The completion isn't called at all here.
    EXPECT_EQ(after(&ZumoraGame::loginWithApple), "");
}

TEST_F(AccountsOnPhone, OnlyASharePaysAndOnce)
{
    start();
    turn([] { EXPECT_FALSE(game().fbShare()) << "not connected"; });
    after(&ZumoraGame::toggleFacebook);
    const struct {
        const char* call;
        const char* answer;
        // Whether this answer earns the credits. In the last case the dialog answers twice, and
        // they must still be added once.
        bool pays;
    } cases[] = {
        {"parse_CallFunc generateFreeCoinsLink", "error 100 Lost on the way", false},
        {"Facebook_shareDialog", "error 100 Lost on the way", false},
        {"Facebook_shareDialog", "twice", true},
    };
    // A running total: failed shares leave it alone, so coins paid wrongly in one case would show
    // at once.
    std::int64_t expected = coins();
    for (const auto& test : cases) {
        SCOPED_TRACE(std::string(test.call) + " " + test.answer);
        heard.clear();
        plan(test.call, test.answer);
        turn([] { EXPECT_TRUE(game().fbShare()); });
        settleAll();
        expected += test.pays ? Defaults::getInstance().fbShareCredits() : 0;
        EXPECT_EQ(coins(), expected);
        // The event comes after a failure, too, and more than one is allowed.
        EXPECT_GE(heard["FB_SHARE_DONE"], 1);
    }
    // The wait has its full length right after the paid share.
    EXPECT_EQ(game().fbShareRemainingSeconds(), Defaults::getInstance().shareDisableTime());
    turn([] { EXPECT_TRUE(game().fbBigWinShare("5,000", 5)); });
    settleAll();
    EXPECT_EQ(coins(), expected) << "this one is for the fun of it";
}
