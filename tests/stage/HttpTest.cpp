#include "stage/device/Http.h"

#include "base/Files.h"
#include "stage/GameThread.h"
#include "stage/device/Files.h"
#include "tests/support/OnStage.h"
#include "tests/support/TestServer.h"

using stage::HttpAnswer;
using stage::HttpRequest;

namespace {

const auto reply = TestServer::reply;

class HttpTest: public OnStage {
protected:
    stage::Http& http = stage::http();
    const std::string file = stage::files().getWritablePath() + "fetched.tmp";

    HttpAnswer ask(HttpRequest request)
    {
        std::vector<HttpAnswer> answers;
        // The callback writes into a local vector, so all answers have to arrive before ask
        // returns.
        http.send(std::move(request), [&answers](const HttpAnswer& answer) {
            EXPECT_TRUE(stage::isGameThread());
            answers.push_back(answer);
        });
        EXPECT_TRUE(answers.empty()) << "answered inside the call";
        waitFor([&answers] { return !answers.empty(); });
        // Further frames give a second answer the chance to show up; without them the count of one
        // would prove little.
        frames(3, 0);
        EXPECT_EQ(answers.size(), 1u);
        return answers.front();
    }
};

TEST_F(HttpTest, ARequestReachesTheServerWhole)
{
    // Declared ahead of the server, which is therefore destroyed first and cannot write into a
    // dead string.
    std::string heard;
    const TestServer server([&heard](const std::string& request) {
        heard = request;
        return reply("200 OK", "fine");
    });
    const HttpAnswer answer = ask({.method = HttpRequest::Method::Put,
                                   .url = server.url("/a?b=c"),
                                   .headers = {"Accept: text/plain"},
                                   .body = "x=1&y=2"});
    EXPECT_TRUE(heard.starts_with("PUT /a?b=c HTTP/1.1\r\n")) << heard;
    EXPECT_NE(heard.find("\r\nAccept: text/plain\r\n"), heard.npos) << heard;
    // The blank line ends the headers, so this shows that the body follows them unchanged and that
    // nothing comes after it.
    EXPECT_TRUE(heard.ends_with("\r\n\r\nx=1&y=2")) << heard;
    EXPECT_TRUE(answer.succeeded);
    EXPECT_EQ(answer.body, "fine");
}

TEST_F(HttpTest, EveryRequestIsAnsweredWhateverTheServerDoes)
{
    const TestServer server([](const std::string& request) -> std::string {
        if (request.starts_with("GET /moved"))
            return reply("302 Found\r\nLocation: /there", "elsewhere");
        if (request.starts_with("GET /there"))
            return reply("200 OK", "there");
        if (request.starts_with("GET /none"))
            return reply("404 Not Found", "nothing here");
        // Announces 1000 bytes but delivers nine, so the transfer breaks off after a status line
        // that looked good.
        if (request.starts_with("GET /cut"))
            return "HTTP/1.1 200 OK\r\nContent-Length: 1000\r\n\r\nonly this";
        // Reached by "/hangs-up", which gets no answer at all.
        return "";
    });
    struct Case {
        std::string url;
        bool succeeds;
        int status;
    };
    // A redirect is followed, so "/moved" reports the 200 of "/there" and not its own 302. A 404
    // is a failure that keeps its status. Status 0 stands for everything that brought no complete
    // answer, which includes the cut one in spite of its 200, and addresses that are malformed or
    // not for HTTP.
    const Case cases[] = {
        {server.url("/moved"), true, 200},  {server.url("/none"), false, 404},
        {server.url("/cut"), false, 0},     {server.url("/hangs-up"), false, 0},
        {"http://127.0.0.1:1/", false, 0},  {"no address", false, 0},
        {"file:///etc/hostname", false, 0},
    };
    for (const Case& test : cases) {
        const HttpAnswer answer = ask({.url = test.url});
        EXPECT_EQ(answer.succeeded, test.succeeds) << test.url;
        EXPECT_EQ(answer.status, test.status) << test.url;
        // An error text is there exactly when the request failed.
        EXPECT_EQ(answer.error.empty(), test.succeeds) << test.url;
    }
}

TEST_F(HttpTest, AFileArrivesWithItsHeadersAfterItsWholeProgress)
{
    const std::string content(300'000, 'z');
    const TestServer server(
        [&content](const std::string&) { return reply("200 OK\r\nETag: \"abc\"", content); });
    std::int64_t progress = 0;
    std::string tag;
    http.fetch(server.url("/f"), file,
               {.progress =
                    [&](std::int64_t received, std::int64_t expected) {
                        // tag is filled by the success callback, so an empty tag proves that no
                        // progress is reported after the end.
                        EXPECT_TRUE(tag.empty());
                        EXPECT_EQ(expected, 300'000);
                        progress = received;
                    },
                .succeeded =
                    [&](const stage::Headers& headers) {
                        for (const auto& [name, value] : headers)
                            if (name == "ETag")
                                tag = value;
                    },
                .failed = [](int, const std::string& error) { FAIL() << error; }});
    waitFor([&tag] { return !tag.empty(); });
    EXPECT_EQ(tag, "\"abc\"");
    // progress keeps the last report only, which has to be the full size.
    EXPECT_EQ(progress, 300'000);
    EXPECT_EQ(readFile(file), content);
}

TEST_F(HttpTest, AFailedTransferLeavesNoFile)
{
    const TestServer server([](const std::string&) { return reply("404 Not Found", "page"); });
    // Zero doubles as "not ended yet", which works because the expected failure carries a real
    // status.
    int status = 0;
    http.fetch(server.url("/f"), file,
               {.progress = nullptr,
                .succeeded = [](const stage::Headers&) { FAIL(); },
                .failed = [&status](int failed, const std::string&) { status = failed; }});
    waitFor([&status] { return status != 0; });
    EXPECT_EQ(status, 404);
    // The body of the error page must not be left behind as if it were the wanted file.
    EXPECT_FALSE(std::filesystem::exists(file));
}

TEST_F(HttpTest, NothingArrivesForATransferThatItsOwnProgressCancelled)
{
    const TestServer server(
        [](const std::string&) { return reply("200 OK", std::string(2'000'000, 'z')); });
    int reports = 0;
    int ends = 0;
    // Has its own line because the progress callback refers to it: fetch assigns the number on
    // returning, and the first report comes in a later frame.
    int transfer = 0;
    transfer = http.fetch(server.url("/f"), file,
                          {.progress =
                               [&](std::int64_t, std::int64_t) {
                                   ++reports;
                                   http.cancel(transfer);
                               },
                           .succeeded = [&ends](const stage::Headers&) { ++ends; },
                           .failed = [&ends](int, const std::string&) { ++ends; }});
    waitFor([&reports] { return reports > 0; });

    // The next one into the same file is not disturbed.
    bool fetched = false;
    http.fetch(server.url("/f"), file,
               {.progress = nullptr,
                .succeeded = [&fetched](const stage::Headers&) { fetched = true; },
                .failed = nullptr});
    // Waiting for the whole second transfer also gives the cancelled one time to report again or
    // to end, so the counts are compared only after it.
    waitFor([&fetched] { return fetched; });
    EXPECT_EQ(std::filesystem::file_size(file), 2'000'000u);
    EXPECT_EQ(reports, 1);
    EXPECT_EQ(ends, 0);
}

TEST_F(HttpTest, AStandInForTheNetworkMayAnswerTwiceOrForget)
{
    using Take = std::function<void(HttpAnswer)>;
    // behaves plays the network: it gets the function that takes the answer and may call it twice
    // or not at all. In both cases ask still demands one answer: the second is dropped, and a
    // forgotten one turns into a failure.
    struct Case {
        std::function<void(const Take&)> behaves;
        bool succeeds;
    };
    const HttpAnswer good{.succeeded = true, .status = 200, .body = "saved"};
    const Case cases[] = {
        {[&good](const Take& take) { take(good), take(good); }, true},
        {[](const Take&) {}, false},
    };
    for (const Case& test : cases) {
        http.setTransport([&test](const HttpRequest&, const Take& take) { test.behaves(take); });
        EXPECT_EQ(ask({.url = "https://game.example/"}).succeeded, test.succeeds);
    }

    // This one answers inside the call. The body has to be in the file before the success callback
    // runs, because the callback reads it from there.
    http.setTransport([&good](const HttpRequest&, const Take& take) { take(good); });
    std::string content;
    http.fetch("https://game.example/f", file,
               {.progress = nullptr,
                .succeeded = [&](const stage::Headers&) { content = readFile(file); },
                .failed = nullptr});
    frames(2, 0);
    EXPECT_EQ(content, "saved");
}

}
