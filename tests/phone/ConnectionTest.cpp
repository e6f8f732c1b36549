/*
 * Plays through starts, returns and log-ins in which the network or a server stays away, answers
 * late or refuses, and checks that the player gets in and stays the same player. A test sets up
 * the trouble with setNetwork(), plan() or its own HTTP transport before the step that meets it,
 * and then lets time pass with stay().
 */
#include "shell/scenes/SceneProtocol.h"
#include "stage/Events.h"
#include "tests/phone/GameOnPhone.h"

// Networks that come late, and log-ins that nobody answers.
using ConnectionOnPhone = GameOnPhone;

TEST_F(ConnectionOnPhone, AGameThatStartedWithoutANetworkGetsEverythingWhenItComes)
{
    // The kill() that ends the first round keeps what is stored on the phone, so the second start
    // already has a user id.
    for (const bool isKnown : {false, true}) {
        SCOPED_TRACE(isKnown ? "a known player" : "a new player");
        setNetwork(false);
        start();
        EXPECT_EQ(record().userId().empty(), !isKnown);
        EXPECT_FALSE(game().dateTimeVerified());
        play(40, 250);
        stay(300);

        setNetwork(true);
        stay(60);
        EXPECT_TRUE(game().dateTimeVerified()) << "no free coins";
        EXPECT_GT(game().jackpotValueForLevel(0), 0);
        EXPECT_FALSE(record().userId().empty());
        EXPECT_TRUE(game().tournamentTicket());
        EXPECT_EQ(ofPlayer("XP").asInt64(), record().xp);
        EXPECT_EQ(ofPlayer("Money").asInt64(), coins());
        kill();
    }
}

TEST_F(ConnectionOnPhone, ALogInThatNobodyAnswersLetsThePlayerIn)
{
    for (const char* call : {"parse_LogInAsGuest", "parse_Become"}) {
        for (const char* answer : {"silent", "late"}) {
            SCOPED_TRACE(std::string(call) + " " + answer);
            // Every round begins logged out and with a token that is no longer good, so the start
            // has to log in. The log-out is settled before the plan is made, to keep the two
            // apart.
            sessionToken = "of a session that has ended";
            turn([] { parse_LogOutCurrentUser(false); });
            settleAll();
            plan(call, answer);
            start();
            EXPECT_FALSE(SceneProtocol::runningScene()) << "the loading picture";
            stay(40);
            // After forty seconds the game has stopped waiting: a scene runs and takes touches,
            // though the call has had no answer.
            EXPECT_TRUE(SceneProtocol::runningScene());
            EXPECT_TRUE(stage::events().isEnabled());
            play(40, 250);

            releaseLateAnswers();
            stay(10);
            leave();
            comeBack();
            stay(10);
            EXPECT_FALSE(record().userId().empty());
            EXPECT_EQ(ofPlayer("XP").asInt64(), record().xp);
            kill();
        }
    }
}

TEST_F(ConnectionOnPhone, AGameServerThatNeverAnswersLetsThePlayerIn)
{
    // Keeps the answer function of the token request, so that it can be called after the game has
    // gone on without it.
    std::function<void(const stage::HttpAnswer&)> answerLate;
    stage::http().setTransport([&](const stage::HttpRequest& request, auto answer) {
        if (request.url.find("recoverSessionToken") != std::string::npos)
            answerLate = answer;
        else
            answer({.status = 404});
    });
    start();
    EXPECT_FALSE(SceneProtocol::runningScene()) << "the loading picture";
    stay(40);
    ASSERT_TRUE(SceneProtocol::runningScene());
    const std::string player = record().userId();
    EXPECT_FALSE(player.empty());

    // This answer succeeds, but too late: the player who got in meanwhile must not be exchanged
    // for another.
    turn([&] { answerLate({.succeeded = true, .status = 200, .body = "of somebody else"}); });
    settleAll();
    EXPECT_EQ(record().userId(), player);
}

TEST_F(ConnectionOnPhone, AReadThatNobodyAnswersHoldsUpNothing)
{
    passIntoTournament(60); // so that none ends meanwhile
    start();
    kill();
    plan("parse_QueryCurrentUser", "silent");
    start();
    stay(60);
    EXPECT_TRUE(game().dateTimeVerified());
    EXPECT_TRUE(game().tournamentTicket());
}

TEST_F(ConnectionOnPhone, ASessionThatEndsDoesNotMakeHimAnotherPlayer)
{
    start();
    play(40, 250);
    const std::string player = record().userId();
    leave();
    // Planned only after leaving, so that the query on coming back meets it.
    plan("parse_QueryCurrentUser", "error 209 The session has ended");
    comeBack();
    stay(10);
    EXPECT_EQ(record().userId(), player);
}

TEST_F(ConnectionOnPhone, NothingCoversTheAgeGateOnComingBack)
{
    // The stored settings and the copy in memory must both go, or the start would not be that of a
    // new player.
    std::filesystem::remove(getUserDefaultsFilename());
    forgetUserDefaults();
    start();
    leave();
    comeBack();
    EXPECT_FALSE(openDialog("ZDConnectionDialog"));
}
