/*
 * Runs the downloader against a server on this machine and checks which files reach the documents
 * folder, in what order, and what remains there when a transfer fails. ContentNetwork leads the
 * game's requests to that server, notes the names asked for and answers through a function that a
 * test can replace. The fixture keeps the content of announced files in arrived. Most tests call
 * initializationComplete, push a file and then wait for the request, the end of the task or the
 * arrival; without that call the queue only fills. Retries need frame to move the game on.
 */
#include "base/Digest.h"
#include "base/Files.h"
#include "base/Paths.h"
#include "base/Strings.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/Settings.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "shell/SkinManager.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "stage/device/Http.h"
#include "stage/drawing/Texture.h"
#include "tests/support/Folders.h"
#include "tests/support/InGame.h"
#include "tests/support/TestServer.h"
#include "ui/sheets/AssetNames.h"

#include <algorithm>
#include <condition_variable>
#include <map>
#include <mutex>
#include <set>

namespace {

using Paths = std::vector<std::string>;

// The content network on this machine. It can be told to stop halfway through its answers.
class ContentNetwork {
public:
    using Answer = std::function<std::string(const std::string& name)>;

    ContentNetwork()
    {
        stage::http().setRoute([this](const std::string& url) {
            return url.starts_with("https://content-") ? server.url(url.substr(url.rfind('/')))
                                                       : url;
        });
    }
    // Lets go of the answers that are held in wait(), so that no thread of the server is still
    // blocked when the members are destroyed.
    ~ContentNetwork() { pause(false); }

    // What it answers for a file's name. It runs on other threads.
    void setAnswer(Answer newAnswer)
    {
        const std::lock_guard lock(mutex);
        answer = std::move(newAnswer);
    }
    // A complete answer whose ETag is the MD5 of its content in quotes. The downloader compares
    // this digest with what it has received, so a test that wants damage to pass unnoticed by it
    // has to build the answer from the damaged content.
    static std::string whole(const std::string& content)
    {
        return TestServer::reply("200 OK\r\nETag: \"" + md5(content) + "\"", content);
    }
    void pause(bool paused)
    {
        const std::lock_guard lock(mutex);
        isPaused = paused;
        changed.notify_all();
    }
    // Returns a copy, so that the caller can go through it without the lock while further requests
    // come in.
    Paths asked()
    {
        const std::lock_guard lock(mutex);
        return names;
    }

private:
    std::string answerTo(const std::string& request)
    {
        // The name begins after the first hyphen and ends at the next space, so hyphens within the
        // name are kept: "GET /0042-c-math.plist HTTP/1.1" gives c-math.plist.
        const std::size_t start = request.find('-') + 1; // "GET /0042-name HTTP/1.1"
        const std::string name = request.substr(start, request.find(' ', start) - start);
        const std::lock_guard lock(mutex);
        names.push_back(name);
        // The answer function is called under the lock, which isn't recursive: it must not call
        // asked, pause or setAnswer. Without a function, a file's content is its own name, which
        // some tests rely on.
        return answer ? answer(name) : whole(name);
    }
    // Called by the server on its own threads in the middle of an answer. The request has been
    // noted by then, so a test can wait for its name in asked() and know that the transfer has
    // begun.
    void wait()
    {
        std::unique_lock lock(mutex);
        changed.wait(lock, [this] { return !isPaused; });
    }

    std::mutex mutex;
    std::condition_variable changed;
    bool isPaused = false;
    Paths names;
    Answer answer;
    // Declared last: its threads use the members above, so it has to start after them and be
    // destroyed before them.
    TestServer server{[this](const std::string& request) { return answerTo(request); },
                      [this] { wait(); }};
};

class Downloads: public InGame {
protected:
    Downloads()
    {
        // The host's name has to begin with content-, since the route in ContentNetwork recognises
        // the game's requests by that.
        writeFile(settings, "host.content = content-%c.localhost");
        readBuildSettings(settings);
        use(phone);
        listen();
    }
    void TearDown() override
    {
        InGame::TearDown();
        // The build settings live outside the fixture, so the host is taken back for the tests
        // that follow, once the game has been torn down.
        readBuildSettings("");
    }

    static GameDownloader& downloader() { return GameDownloader::getInstance(); }
    // The listener is registered again so that arrived is filled in the new run as well. The
    // network and arrived belong to the fixture and keep what they have noted, which is why tests
    // count requests from a remembered number.
    void killAndStart()
    {
        restart();
        listen();
    }
    // Reads the file during the event. This shows that the new content is already in its final
    // place when the game is told about it, which a look at the end of the test couldn't.
    void listen()
    {
        stage::events().listen("GD_FILE_DOWNLOADED_NOTIFICATION", [this](void* file) {
            const std::string name
                = required(*static_cast<const ValueMap*>(file), "FileName").asString();
            arrived[name] = readFile(udocs(name));
        });
    }
    // Searches the text of all running tasks, so a name that is part of another one would be found
    // as well. Tests use names for which this can't happen.
    static bool isOnItsWay(const std::string& name)
    {
        return downloader().currentTaskDescriptions().find(name) != std::string::npos;
    }
    // Returns at once if the file has come before, so a test that waits for the same name again
    // has to clear arrived first.
    void waitForFile(const std::string& name)
    {
        waitFor([&] { return arrived.contains(name); });
    }
    // Takes the files out, so the queue is empty afterwards. It's meant for tests that don't call
    // initializationComplete, as the downloader would otherwise take files too.
    static Paths takeQueue()
    {
        Paths paths;
        while (const auto next = downloader().getNextFile())
            paths.push_back(next->path);
        return paths;
    }
    // Puts the values where a downloaded list lies and reads them directly, without an event.
    // SkinManager needs a readConfig of its own after this.
    void tell(const ValueMap& values)
    {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), values);
        Defaults::getInstance().readDefaults();
    }

    const std::string settings = folder.string() + "/settings.txt";
    ContentNetwork network;
    std::map<std::string, std::string> arrived; // what the files held when they were announced
};

}

TEST_F(Downloads, AFileIsTheOldOneOrTheNewOneWhateverGoesWrong)
{
    const std::string fresh(50, 'n');
    const std::string good = ContentNetwork::whole(fresh);
    const std::string file = udocs("x.mp4");
    // The downloader writes to a .tmp file beside the target. Through this link its bytes go to
    // /dev/full, where each write fails for lack of space.
    const auto fillDisk = [&file] { std::filesystem::create_symlink("/dev/full", file + ".tmp"); };
    // Each case spoils the first answer in a single way. Digests are compared with regard to case,
    // so capitals count as a mismatch, and an answer with neither length nor digest is refused
    // because nothing shows that it is whole.
    const struct {
        const char* trouble;
        std::string firstAnswer;
        std::function<void()> prepare;
    } cases[] = {
        {"damage", good.substr(0, good.size() - 1) + "x", {}},
        {"another digest", TestServer::reply("200 OK\r\nEtag: \"" + md5("") + "\"", fresh), {}},
        {"a digest in capitals",
         TestServer::reply("200 OK\r\nETag: \"" + toUpper(md5(fresh)) + "\"", fresh),
         {}},
        {"a short file", good.substr(0, good.size() - 1), {}},
        {"a piece without length or digest",
         "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\nnnnn",
         {}},
        {"an error page", TestServer::reply("404 Not Found", fresh), {}},
        {"no network", "", {}},
        {"a full disk", good, fillDisk},
    };
    downloader().initializationComplete();
    for (const auto& test : cases) {
        SCOPED_TRACE(test.trouble);
        writeFile(file, "old");
        arrived.clear();
        if (test.prepare)
            test.prepare();
        const std::size_t before = network.asked().size();
        // The flag lives in the function itself: exchange returns true once and false from then
        // on, so the first request gets the trouble and the second the good file.
        network.setAnswer([&test, &good, isFirst = true](const std::string&) mutable {
            return std::exchange(isFirst, false) ? test.firstAnswer : good;
        });
        downloader().pushFileAtFront({.path = "misc/ads/x.mp4", .correctedOn = 1});
        // Both conditions are needed. The request is noted while the transfer is still running,
        // and only after the task has gone can the old file be judged.
        waitFor([&] { return network.asked().size() > before && !isOnItsWay("x.mp4"); });
        EXPECT_EQ(readFile(file), "old");
        EXPECT_TRUE(arrived.empty());

        // The second try comes once the game has moved on. In the case of the full disk it also
        // shows that the link is no longer in the way, since nothing here removes it.
        frame(2);
        waitForFile("x.mp4");
        EXPECT_EQ(arrived["x.mp4"], fresh);
        EXPECT_EQ(network.asked().size(), before + 2);
        killAndStart(); // a file may fail only twice in a run
        downloader().initializationComplete();
    }
}

TEST_F(Downloads, ATransferThatStandsStillIsBegunAnew)
{
    downloader().initializationComplete();
    network.pause(true);
    downloader().pushFileAtFront({.path = "misc/ads/x.mp4"});
    int reports = 0;
    stage::events().listen("GD_DOWNLOAD_PROGRESS_NOTIFICATION", [&](void*) { ++reports; });
    waitFor([&] { return network.asked().size() == 1; });
    // After 59 the transfer is still given a chance, after 61 in all it has been dropped. The next
    // frame call starts it anew, which makes the second request.
    frame(59);
    EXPECT_TRUE(isOnItsWay("x.mp4"));
    frame(2);
    EXPECT_FALSE(isOnItsWay("x.mp4"));
    network.pause(false);
    frame(2);
    waitForFile("x.mp4");
    EXPECT_EQ(network.asked().size(), 2u);
}

TEST_F(Downloads, AKilledGameStartsItsTransfersAnew)
{
    writeFile(udocs("x.mp4"), "old");
    downloader().initializationComplete();
    network.pause(true);
    const GDFile file{.path = "misc/ads/x.mp4", .correctedOn = 1};
    downloader().pushFileAtFront(file);
    // Waits until the request has reached the server, so that the game is killed in the middle of
    // a transfer and not before it.
    waitFor([&] { return network.asked().size() == 1; });

    killAndStart();
    EXPECT_EQ(readFile(udocs("x.mp4")), "old");
    // Longer than the new content and different from it: if the next run appended to the piece or
    // didn't cut it off, the file would not be exactly "x.mp4" at the end.
    writeFile(udocs("x.mp4.tmp"), "a piece that the killed game has left behind");
    network.pause(false);
    downloader().initializationComplete();
    downloader().pushFileAtFront(file);
    waitForFile("x.mp4");
    EXPECT_EQ(arrived["x.mp4"], "x.mp4");
}

TEST_F(Downloads, WhatAlwaysFailsIsGivenUpUntilSomebodyWantsItAgain)
{
    network.setAnswer([](const std::string&) { return TestServer::reply("404 Not Found"); });
    downloader().initializationComplete();
    const GDFile file{.path = "misc/ads/x.mp4"};
    downloader().pushFileAtFront(file);
    // Failures 1 and 2 leave the file scheduled for another try, the third one ends that. Pushing
    // it again brings a fourth transfer, but its failure is final at once: the wish doesn't reset
    // the count.
    for (std::size_t transfer = 1; transfer <= 4; ++transfer) {
        waitFor([&] { return network.asked().size() == transfer && !isOnItsWay("x.mp4"); });
        EXPECT_EQ(downloader().isFileSchedulle(file), transfer < 3);
        if (transfer == 3)
            downloader().pushFileAtFront(file);
        frame(2);
    }
}

TEST_F(Downloads, SeveralFilesComeAtOnceTheFirstOnesFirst)
{
    // The number of transfers that are expected to run together: one for each core, but at least 2
    // and at most 8. The 16 files are more than that, so some have to wait.
    const std::size_t workers = std::clamp(CurrentDevice::cpuCoreCount(), 2u, 8u);
    Paths names;
    for (char letter = 'a'; letter <= 'p'; ++letter) {
        names.push_back(std::string(1, letter) + ".mp4");
        downloader().pushFileAtBack({.path = "misc/ads/" + names.back()});
    }
    network.pause(true);
    downloader().initializationComplete();
    waitFor([&] { return network.asked().size() == workers; });
    Paths first = network.asked();
    // The threads may ask in any order, so only the set of names is compared. It has to be the
    // start of the queue.
    std::ranges::sort(first);
    EXPECT_EQ(first, Paths(names.begin(), names.begin() + static_cast<std::ptrdiff_t>(workers)));
    EXPECT_TRUE(arrived.empty());
    network.pause(false);
    waitForFile(names.back());
    waitFor([&] { return arrived.size() == names.size(); });
}

// Both files called s.mp4 end up in the same place on the device although their folders differ, so
// two transfers at once would write over each other.
TEST_F(Downloads, FilesOfOneNameComeOneAfterTheOther)
{
    downloader().initializationComplete();
    network.pause(true);
    for (const char* path : {"misc/a/s.mp4", "misc/b/s.mp4", "misc/b/t.mp4"})
        downloader().pushFileAtBack({.path = path, .correctedOn = 1});
    // The first and the last place of a name are the same if it's listed once. t.mp4 stands behind
    // the second s.mp4 in the queue and has to overtake it, for which the minimum of two transfers
    // is enough.
    const std::string running = downloader().currentTaskDescriptions();
    EXPECT_EQ(running.find("s.mp4"), running.rfind("s.mp4")) << running;
    EXPECT_TRUE(isOnItsWay("t.mp4")) << "others needn't wait";
    network.pause(false);
    waitFor(
        [&] { return std::ranges::count(network.asked(), "s.mp4") == 2 && !isOnItsWay("s.mp4"); });
    EXPECT_EQ(readFile(udocs("s.mp4")), "s.mp4");
}

TEST_F(Downloads, OnlyWhatHasChangedIsTransferredInFull)
{
    const auto published = [](const std::string& name) {
        return name.ends_with("plist") ? "<plist><dict><key>a</key><true/></dict></plist>" : name;
    };
    network.setAnswer(
        [published](const std::string& name) { return ContentNetwork::whole(published(name)); });
    downloader().initializationComplete();
    // A file that is there is kept unless it has a correction date, but property lists are fetched
    // in full even without one. Files that are kept are announced too, or the wait in the loop
    // would not end.
    const struct {
        GDFile file;
        bool isNew;
    } cases[] = {
        {{.path = "misc/ads/a.mp4"}, false},
        {{.path = "misc/ads/b.mp4", .correctedOn = 1}, true},
        {{.path = "misc/skins/winter/c.plist"}, true},
    };
    for (const auto& test : cases) {
        const std::string name = test.file.path.substr(test.file.path.rfind('/') + 1);
        // As long as the published file, so that the size doesn't give the change away.
        const std::string old(published(name).size(), 'o');
        writeFile(udocs(name), old);
        downloader().pushFileAtBack(test.file);
        waitForFile(name);
        EXPECT_EQ(readFile(udocs(name)), test.isNew ? published(name) : old);
    }
}

TEST_F(Downloads, WhatWasPublishedDamagedReplacesNoGoodCopy)
{
    const int title = game->gameForShortName("100"); // it has files of all kinds
    downloader().initializationComplete();
    std::set<std::string> kinds;
    for (const std::string& path : GameDownloader::collectFiles(game->gameName(title))) {
        const std::string name = nameOnDevice(path);
        // The test for definitions has to come first: if one were inserted into kinds, it would
        // use up "plist" and no other list would be tried. After that, the first file of each
        // extension is taken.
        if (name.ends_with("-math.plist") || !kinds.insert(getPathExtension(name)).second)
            continue; // definitions come through the Java side
        SCOPED_TRACE(name);
        const std::string good = readFile(downloadsFolder() + "/" + name);
        const std::string damaged = good.substr(0, good.size() / 2);
        writeFile(udocs(name), good);
        // The digest is made from the half file, so length and digest are both right. Only a look
        // into the content can show the damage.
        network.setAnswer([damaged](const std::string&) { return ContentNetwork::whole(damaged); });
        const std::size_t before = network.asked().size();
        downloader().pushFileAtFront({.path = path});
        waitFor([&] { return network.asked().size() > before && !isOnItsWay(name); });
        // Compared within EXPECT_TRUE so that a failure doesn't print whole pictures and sounds.
        EXPECT_TRUE(readFile(udocs(name)) == good);
        EXPECT_TRUE(arrived.empty());
    }
    EXPECT_EQ(kinds, (std::set<std::string>{"fnt", "jpg", "ogg", "plist", "png"}));
}

TEST_F(Downloads, AListWithoutFramesReplacesNoSheet)
{
    downloader().initializationComplete();
    // Each list is well-formed but has only one of the two parts, frames or metadata. Neither part
    // is enough to replace a sheet that is there.
    for (const char* key : {"frames", "metadata"}) {
        const std::string name = std::string("zd_t_") + key + "-hd.plist";
        writeFile(udocs(name), "good");
        const std::string list = std::string("<plist><dict><key>") + key
            + "</key><dict><key>a</key><dict/></dict></dict></plist>";
        network.setAnswer([list](const std::string&) { return ContentNetwork::whole(list); });
        const std::size_t before = network.asked().size();
        downloader().pushFileAtFront({.path = "games/x/" + name});
        waitFor([&] { return network.asked().size() > before && !isOnItsWay(name); });
        EXPECT_EQ(readFile(udocs(name)), "good") << key;
    }
}

TEST_F(Downloads, ANewPictureShowsAtOnce)
{
    const auto draw = [](int width, const std::string& path) {
        stage::Image{width, 1, std::vector<std::uint8_t>(width * 4u)}.writePng(path);
    };
    const std::string path = udocs("x.png");
    // The wide picture is drawn only to get its bytes for the server. The narrow one then takes
    // its place as the old copy.
    draw(2, path);
    const std::string fresh = readFile(path);
    draw(1, path);
    // This also loads the old picture into the texture store. Without it the last check would pass
    // even if an arriving file didn't replace a loaded texture.
    EXPECT_EQ(stage::textures().get(path)->getPixelWidth(), 1);
    network.setAnswer([fresh](const std::string&) { return ContentNetwork::whole(fresh); });
    downloader().initializationComplete();
    downloader().pushFileAtFront({.path = "misc/ads/x.png", .correctedOn = 1});
    waitForFile("x.png");
    EXPECT_EQ(stage::textures().get(path)->getPixelWidth(), 2);
}

TEST_F(Downloads, ATitleComesWithItsProgressAndGoesAgain)
{
    constexpr int title = 7;
    const auto published
        = [](const std::string& name) { return readFile(downloadsFolder() + "/" + name); };
    // One file of four is there: a definition comes through the Java side.
    const std::string definition = game->gameName(title) + "-math.plist";
    // Has to be there before initializationComplete, which counts the files: one of four gives the
    // 0.25 below.
    writeFile(udocs(definition), published(definition));
    Paths told;
    for (const char* event :
         {"GD_DOWNLOAD_GAME_STARTED_NOTIFICATION", "GD_GAME_REMOVED_NOTIFICATION"})
        stage::events().listen(event, [&told, event](void* data) {
            if (required(*static_cast<const ValueMap*>(data), "Game").asInt() == title)
                told.emplace_back(event);
        });
    EXPECT_EQ(downloader().downloadProgressForGame(title), 1) << "nobody has counted yet";
    downloader().initializationComplete();
    EXPECT_EQ(downloader().downloadProgressForGame(title), 0.25f);
    EXPECT_FALSE(downloader().isRemovable(title));

    network.setAnswer(
        [published](const std::string& name) { return ContentNetwork::whole(published(name)); });
    network.pause(true);
    downloader().downloadGame(title, true);
    EXPECT_TRUE(downloader().isDownloadInProgress(title));
    waitFor([&] { return downloader().downloadProgressForGame(title) > 0.25f; });
    // At most three files are under way, each worth a quarter and stopped halfway: 0.25 + 3 *
    // 0.125 = 0.625 is the limit that isn't reached.
    EXPECT_LT(downloader().downloadProgressForGame(title), 0.625f) << "the answers stop halfway";
    network.pause(false);
    waitFor([&] { return downloader().isRemovable(title); });
    EXPECT_EQ(arrived.size(), 3u);
    // The definition was there from the start and never arrives, but it counts for the size and is
    // deleted with the title as well.
    std::size_t size = published(definition).size();
    for (const auto& [name, content] : arrived) {
        EXPECT_TRUE(content == published(name)) << name;
        size += content.size();
    }
    EXPECT_EQ(downloader().getResourcesSize(title), size);

    downloader().removeGame(title);
    EXPECT_EQ(downloader().downloadProgressForGame(title), 0);
    EXPECT_FALSE(stage::files().exists(udocs(definition)));
    EXPECT_EQ(told.size(), 2u);
}

TEST_F(Downloads, ATitleThatIsRemovedDuringItsCorrectionComesBackWhole)
{
    constexpr int title = 7;
    const auto published
        = [](const std::string& name) { return readFile(downloadsFolder() + "/" + name); };
    network.setAnswer(
        [published](const std::string& name) { return ContentNetwork::whole(published(name)); });
    std::set<std::string> paths;
    ValueList corrected;
    for (const std::string& path : GameDownloader::collectFiles(game->gameName(title))) {
        const std::string name = nameOnDevice(path);
        writeFile(udocs(name), published(name));
        if (name.ends_with("-math.plist"))
            continue; // it comes through the Java side
        paths.insert(path);
        // The files are all on the device, so it's only the correction date that puts them into
        // the queue again.
        corrected.push_back(ValueMap{{"File", path}, {"Date", DateTime{now}}});
    }
    tell({{"UpdateFilesToDate", corrected}});
    // Holds the transfers, so that the title is removed while its corrections are still running or
    // waiting.
    network.pause(true);
    downloader().initializationComplete();
    // Finds a file by its path alone, although the scheduled one has a correction date.
    const auto isComing
        = [](const std::string& path) { return downloader().isFileSchedulle({.path = path}); };
    ASSERT_TRUE(std::ranges::all_of(paths, isComing));

    downloader().removeGame(title);
    EXPECT_TRUE(std::ranges::none_of(paths, isComing));
    downloader().downloadGame(title, true);
    network.pause(false);
    // Three of the four files come back. The definition was removed with the title and isn't sent
    // by this network, so the progress ends at 0.75.
    waitFor([&] { return downloader().downloadProgressForGame(title) == 0.75f; });
    for (const std::string& path : paths)
        EXPECT_TRUE(readFile(udocs(nameOnDevice(path))) == published(nameOnDevice(path))) << path;
}

// Files after an error go behind those pushed to the front but ahead of those pushed to the back.
// A file that is waiting already keeps its place, so b stays last. Once taken out, a file can be
// queued again.
TEST_F(Downloads, TheQueueServesWhatIsWantedNowFirst)
{
    for (const char* path : {"a", "b"})
        downloader().pushFileAtBack({.path = path});
    downloader().pushFileAtFront({.path = "now"});
    downloader().pushFileAtFront({.path = "b"}); // has its place already
    downloader().pushFileAfterError({.path = "failed"});
    EXPECT_EQ(takeQueue(), (Paths{"now", "failed", "a", "b"}));
    downloader().pushFileAfterError({.path = "failed"});
    EXPECT_EQ(takeQueue(), Paths{"failed"});
}

TEST_F(Downloads, EverythingThatTheTuningValuesNameIsCollected)
{
    const auto app = [](const char* video, const char* still) {
        return ValueMap{{"FileAdVideo", video}, {"FileAdStill", still}, {"PlayBanner", "p.png"}};
    };
    // Each list has entries that must be left out: a file that isn't on the device needs no
    // correction, a repeated one comes once, an app needs its still and banner besides the video,
    // and names that lead out of the folder or would replace the tuning list are refused.
    tell(
        {{"UpdateFilesToDate",
          ValueList{ValueMap{{"File", "misc/old.png"}, {"Date", DateTime{now}}},
                    ValueMap{{"File", "misc/absent.png"}, {"Date", DateTime{now}}},
                    ValueMap{{"File", "misc/old.png"}}}},
         {"PromotedApps",
          ValueList{app("v.mp4", "s.png"), ValueMap{{"FileAdVideo", "alone.mp4"}},
                    app("../options.cfg", "../../rudirav-math.plist")}},
         {"Skins",
          ValueList{ValueMap{{"Folder", "winter"}, {"LaunchScreen", "l.png"}},
                    ValueMap{{"Folder", "winter"}, {"TapParticle", "zumoradovel-defaults.plist"}}}},
         {"AvailableCampaigns", ValueList{}}});
    SkinManager::getInstance().readConfig();
    // The tag becomes part of a file name, so the one with slashes gives no overlay.
    Defaults::getInstance().sources.playerTags = [] { return ValueList{"VIP", "a/../b", "Whale"}; };
    writeFile(udocs("old.png"), "old");
    downloader().downloadMissingFiles(true);
    EXPECT_EQ(takeQueue(),
              (Paths{"zumoradovel-defaults.plist", "zumoradovel-defaults[VIP].plist",
                     "zumoradovel-defaults[Whale].plist", "misc/old.png", "misc/ads/v.mp4",
                     "misc/ads/s.png", "misc/ads/p.png", "misc/skins/winter/l-hd.png"}));
}
