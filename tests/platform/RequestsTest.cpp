/*
 * Checks what the Facebook plugin and the push service's client hand to the HTTP layer, and how
 * answers travel back. The fixture names invented hosts in a settings file and puts in a transport
 * that notes the request in `asked` and answers it with whatever `answer` holds at that moment. A
 * request can therefore be inspected right after the call, while its result is looked at after a
 * frame() has run.
 */
#include "base/Files.h"
#include "platform/android/FacebookListener.h"
#include "platform/android/PluginFacebook.h"
#include "platform/android/PushNotifications.h"
#include "platform/android/Settings.h"
#include "stage/device/Http.h"
#include "tests/support/OnStage.h"

namespace {

using stage::HttpAnswer;
using stage::HttpRequest;

class Answers: public FacebookListener {
public:
    void onLogin(bool, const std::string&) override {}
    void onSharedSuccess(const std::string&) override {}
    void onSharedFailed(const std::string&) override {}
    void onSharedCancel() override {}
    void onAPI(const std::string& tag, const std::string& body) override
    {
        // Tag and body are joined into one entry, so that a single comparison of `heard` covers
        // both as well as the order of the answers.
        heard.push_back(tag + ":" + body);
    }
    void onPermission(bool, const std::string&) override {}
    void onFetchFriends(bool, const std::string&) override {}
    void onRequestInvitableFriends(const FBInvitableFriendsInfo&) override {}
    void onInviteFriendsWithInviteIdsResult(bool, const std::string&) override {}
    void onInviteFriendsResult(bool, const std::string&) override {}
    void onGetUserInfo(const FBGraphUser&) override {}

    std::vector<std::string> heard;
};

class RequestsTest: public OnStage {
protected:
    RequestsTest()
    {
        writeFile(folder / "settings", "host.graph = graph.example\nhost.push = push.example\n");
        readBuildSettings(folder / "settings");
        // The callback is called before the transport returns, with no thread or delay in between,
        // which keeps the order of answers predictable.
        stage::http().setTransport([this](const HttpRequest& request, const auto& take) {
            asked.push_back(request);
            take(answer);
        });
    }
    ~RequestsTest() override
    {
        // The listener is a local of the test body and already destroyed when this runs, so its
        // address must not stay with the plugin.
        PluginFacebook::removeListener();
        readBuildSettings("");
    }

    std::vector<HttpRequest> asked;
    HttpAnswer answer{.succeeded = true, .status = 200, .body = "{}"};
};

TEST_F(RequestsTest, AGraphRequestCarriesItsParametersInOrderAndComesBackUnderItsTag)
{
    Answers answers;
    PluginFacebook::setListener(&answers);
    const std::string start = "https://graph.example/v10.0/me?access_token=";
    const struct {
        const char* method;
        std::map<std::string, std::string> params;
        std::string url;
        // Method names count in their exact case: "DELETE" goes out as Delete, but "delete" as
        // Get.
        HttpRequest::Method used;
    } cases[] = {
        {"GET", {{"fields", "id,email"}}, start + "&fields=id,email", HttpRequest::Method::Get},
        {"POST",
         {{"a", "b c"}, {"access_token", "stolen"}},
         "https://graph.example/v10.0/me?a=b c&access_token=",
         HttpRequest::Method::Post},
        {"delete", {}, start, HttpRequest::Method::Get},
        {"DELETE", {}, start, HttpRequest::Method::Delete},
    };
    for (const auto& test : cases) {
        PluginFacebook::api("me", test.method, test.params, test.method);
        EXPECT_EQ(asked.back().url, test.url);
        EXPECT_EQ(asked.back().method, test.used) << test.method;
    }
    frame();
    // For a failed request the listener still hears the tag, but the body "refused" is dropped:
    // the entry is "late:".
    answer = {.succeeded = false, .status = 400, .body = "refused"};
    PluginFacebook::api("me", "GET", {}, "late");
    frame();
    EXPECT_EQ(answers.heard,
              (std::vector<std::string>{"GET:{}", "POST:{}", "delete:{}", "DELETE:{}", "late:"}));
}

TEST_F(RequestsTest, APostToThePushServiceListsItsFieldsInOrder)
{
    bool succeeded = false;
    OneSignal_postRestAPI({{"a", "1&2"}, {"app_id", "own"}}, "notifications",
                          [&](bool ok, const std::string&, const std::string&) { succeeded = ok; });
    frame();
    EXPECT_TRUE(succeeded);
    EXPECT_EQ(asked.back().url, "https://push.example/api/v1/notifications");
    // Fields go out in key order. app_id keeps its place there but loses the caller's value "own".
    // The comparison stops at game_version=, so what follows is left open.
    EXPECT_TRUE(asked.back().body.starts_with("a=1&2&app_id=&device_model=&game_version="))
        << asked.back().body;
}

}
