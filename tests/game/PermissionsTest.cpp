/*
 * Feeds made-up answers of the social network to onAPI and checks what the game does with the
 * player's permissions, address and id. The fixture counts the profile requests that go out, so
 * the tests can tell when the game starts to read the profile.
 */
#include "stage/device/Http.h"
#include "tests/support/Alerts.h"
#include "tests/support/InGame.h"

// What the social network may tell the game about the player.
class Permissions: public InGame {
protected:
    Permissions()
    {
        // Requests are answered at once with an empty answer; only those that ask for profile
        // fields are counted.
        stage::http().setTransport([this](const stage::HttpRequest& request, auto answer) {
            profileRequests += request.url.find("fields=id,") != std::string::npos ? 1 : 0;
            answer({});
        });
    }
    void answer(const std::string& data)
    {
        game->onAPI("ZumoraGame::refreshPermissionList", R"({"permissions":{)" + data + "}}");
        frame();
    }

    const std::string all = R"("data":[{"permission":"email","status":"granted"},
                                       {"permission":"public_profile","status":"granted"}])";
    const std::string some = R"("data":[{"permission":"email","status":"declined"},
                                        {"permission":"public_profile","status":"granted"}])";
    Alerts alerts;
    int profileRequests = 0;
};

TEST_F(Permissions, AreAskedForOnceInARun)
{
    answer(some);
    ASSERT_TRUE(alerts.isOpen());
    // The message ends with the list of what was refused, and email stands there alone because
    // public_profile was granted.
    EXPECT_NE(alerts.top().message.find(": email."), std::string::npos) << alerts.top().message;
    // The profile has to wait until the player has closed the alert.
    EXPECT_EQ(profileRequests, 0);
    alerts.press(0);
    frame();
    EXPECT_EQ(profileRequests, 1) << "the game reads what it may";

    answer(some);
    EXPECT_FALSE(alerts.isOpen());
    EXPECT_EQ(profileRequests, 1);
    // Without any data every permission counts as missing. When all are granted afterwards, the
    // game reads the profile again, hence the second request.
    answer("");
    EXPECT_EQ(game->missingReadPermissions(), game->readPermissions());
    answer(all);
    EXPECT_FALSE(alerts.isOpen());
    EXPECT_EQ(profileRequests, 2);
}

TEST_F(Permissions, AnAnswerThatIsNoneChangesNothing)
{
    answer(all);
    for (const char* body : {"", "<html>", "[]", R"({"error":{}})"}) {
        game->onAPI("ZumoraGame::refreshPermissionList", body);
        game->onAPI("ZumoraDovelGame::requestFBUserInfo", body);
    }
    EXPECT_TRUE(game->missingReadPermissions().empty());
    game->setUserEmail("ann@example.com");
    // This answer leaves a known address alone, but the one after it, which has no address either,
    // clears it.
    game->onAPI("ZumoraDovelGame::requestFBUserInfo2", R"({"id":"1"})");
    EXPECT_EQ(game->getUserEmail(), "ann@example.com");
    game->onAPI("ZumoraDovelGame::requestFBUserInfo", R"({"id":"1","last_name":"Lee"})");
    EXPECT_EQ(game->getUserEmail(), "");
    EXPECT_EQ(game->fbUserId(), "1");
}
