/*
 * Brings campaigns, tuning values and titles to the phone through the storage and a local web
 * server, and checks which files arrive, what the thumbs in the lobby show and what an open
 * machine uses. A test publishes content, makes the game ask for it by a start, a return, a tap or
 * a pushed file, and waits until the downloader is done. Corrections builds on the same helpers
 * and numbers the copies of a title's files, to tell whether those in use belong together.
 */
#include "base/Files.h"
#include "base/Lookup.h"
#include "base/PropertyList.h"
#include "platform/android/Jni.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "remote/StorageNames.h"
#include "shell/dialogs/Dialog.h"
#include "slot/scenes/lobby/ZDGameThumb.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "stage/Events.h"
#include "stage/drawing/Texture.h"
#include "tests/phone/GameOnPhone.h"
#include "tests/support/Folders.h"
#include "tests/support/InstalledTitles.h"
#include "ui/sheets/AssetNames.h"
#include "ui/sheets/AtlasTextureReader.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <ranges>

namespace {

// The title with the short name "cs". It doesn't lie in the package, so it has to be downloaded
// before it can be played.
constexpr int classic = 33;
constexpr const char* tuningFile = "zumoradovel-defaults.plist";

// Everything comes as players get it: from the storage through Java, and over HTTP.
class DownloadsOnPhone: public GameOnPhone {
protected:
    DownloadsOnPhone()
    {
        use(phone);
        // Without a transport function the requests really go out, and the route below leads them
        // to the local server.
        stage::http().setTransport(nullptr);
        stage::http().setRoute([](const std::string& url) {
            // The search begins at index 8, behind the https prefix, so it finds the slash that
            // ends the host. The path from there on is kept: a host followed by /a/b.png is asked
            // for /a/b.png here.
            return "http://127.0.0.1:" + std::to_string(webPort()) + url.substr(url.find('/', 8));
        });
    }

    // The game server is a real one here, so the log-in takes its time.
    void start()
    {
        GameOnPhone::start();
        waitForLogIn();
    }
    void killAndStart()
    {
        GameOnPhone::killAndStart();
        waitForLogIn();
    }
    void waitForLogIn()
    {
        // Touches alone don't tell enough: the game also lets a player in when the log-in has had
        // no answer, and then there may be no user id yet.
        waitFor([] { return stage::events().isEnabled() && !record().userId().empty(); });
        settleAll();
    }

    // Time passes meanwhile, for workers rest after a file that they couldn't get.
    template<class Happened>
    void waitForWorkers(Happened happened)
    {
        // The frame comes before the question, so that the answer includes what this step has
        // brought.
        waitFor([&] {
            frame(0.01f);
            return happened();
        });
    }
    void waitForDownloads()
    {
        // This looks at whole titles only. For a single file that was pushed, ask
        // isFileSchedulle() instead.
        waitForWorkers([] {
            return std::ranges::none_of(std::views::iota(0, ZumoraGame::noGame), [](int id) {
                return GameDownloader::getInstance().isDownloadInProgress(id);
            });
        });
        settleAll();
    }

    static int webPort()
    {
        return jni::callStatic("net/pellwyn/zumora/Launcher", "webPort", "()I").asInt();
    }
    static void publishSample(const std::string& name)
    {
        publish(name, readFile(contentFolder() + "/" + name));
    }
    static bool isDownloaded(const std::string& name) { return stage::files().exists(udocs(name)); }
    // The page of a title, ready for taps.
    ZDGameThumb& turnTo(int gameId)
    {
        // The cast to a reference throws when the running scene is not the lobby. The thumb
        // belongs to that lobby, so it has to be taken anew after a restart.
        auto& lobby = dynamic_cast<ZDLobbyScene&>(*stage::scenes().getRunning());
        turn([&] { lobby.changePage(lobby.thumbPage(gameId), 0); });
        return *lobby.thumbOf(gameId);
    }
    void touch(const ZDGameThumb& thumb, float seconds = 0)
    {
        turn([&] { stage::events().beginTouch(0, thumb.toWorld(thumb.getPosition())); });
        // Two frames pass between finger down and finger up. With 1.1 seconds each the touch lasts
        // 2.2 seconds and counts as a long press, which offers to remove the title; with 0 it is a
        // tap.
        frames(2, seconds);
        turn([&] { stage::events().endTouch(0, thumb.toWorld(thumb.getPosition())); });
        frame();
    }
    void startInLobby()
    {
        // Set before the start, so that no pop-up covers the thumbs. The wait afterwards lets
        // downloads end that the lobby begins by itself, before a test counts files.
        game().popUpsSuppressed = true;
        start();
        waitForDownloads();
    }
    static std::ptrdiff_t filesOnDevice(int gameId)
    {
        // The collected paths are those of the storage, so each is turned into its name on the
        // device before it is looked for.
        return std::ranges::count_if(
            GameDownloader::collectFiles(game().gameName(gameId)),
            [](const auto& path) { return isDownloaded(nameOnDevice(path)); });
    }
    static bool isInMachine() { return dynamic_cast<GameScene*>(stage::scenes().getRunning()); }
    // The credits of the pack at index 2, which the campaign test buys for $9.99.
    static std::int64_t thirdPack() { return Defaults::getInstance().iapCredits().at(2); }
};

}

TEST_F(DownloadsOnPhone, ACampaignRunsFromItsScheduleToItsEnd)
{
    const std::vector<std::string> artwork{"zd_s_coinsaletmp-hd.png", "zd_s_coinsalel-hd.jpg"};
    for (const std::string& picture : artwork)
        publishSample(picture);
    publishSample("coinsale-schedulle.plist");
    publishSample(tuningFile);

    constexpr int hour = 3600;
    const double tomorrow = removeTimeInfo(now + 24 * hour);
    // The visit begins seven hours after midnight, before the sale. Two hours more, at nine, it is
    // on, and another fourteen, at twenty-three, it is over.
    pass(static_cast<int>(tomorrow - now) + 7 * hour);
    start();
    waitFor([&] { return std::ranges::all_of(artwork, isDownloaded); });
    const std::int64_t usual = thirdPack();
    EXPECT_TRUE(CampaignManager::getInstance().currentCampaign().unseen.empty());

    pass(2 * hour);
    turn([this] {
        record().lastDSTime = now; // the daily spin would come first
        // The restart reads the record from the phone, so the change must be written there first.
        record().writeState();
    });
    killAndStart();
    // Half as much again. The multiplication comes before the division, so only the end result is
    // rounded down: 5 would give 7.
    EXPECT_EQ(thirdPack(), usual * 3 / 2);
    Dialog* offer = reach("ZDCampaignDialog");
    EXPECT_TRUE(labelOn(offer, ZumoraGame::fmt_num(usual * 3 / 2) + " coins"));
    const std::int64_t before = coins();
    tap(labelOn(offer, "$9.99"));
    EXPECT_EQ(coins(), before + usual * 3 / 2);
    watch(10);
    EXPECT_FALSE(openDialog("ZDCampaignDialog")) << "the pop-up shows once";
    EXPECT_GT(CampaignManager::getInstance().currentIAPCampaignExpiration(), now);
    EXPECT_EQ(thirdPack(), usual * 3 / 2) << "the sale goes on when it has been seen";
    EXPECT_EQ(CampaignManager::getInstance().activeCampaigns(),
              std::vector<std::string>{"coinsale"});

    pass(14 * hour);
    EXPECT_EQ(thirdPack(), usual);
    EXPECT_TRUE(CampaignManager::getInstance().activeCampaigns().empty());
}

// Also like that of a sheet.
TEST_F(DownloadsOnPhone, CampaignsAndTagsMayHaveAnyName)
{
    start();
    // Both names contain _t_, as the sheets of a title do, such as zd_t_classic. They are lists
    // all the same and must arrive under the names that nameOnDevice() gives.
    for (const std::string path : {"campaign/win_t_shirt/win_t_shirt-schedulle.plist",
                                   "zumoradovel-defaults[new_t_payer].plist"}) {
        SCOPED_TRACE(path);
        const std::string name = nameOnDevice(path);
        publish(name, propertylist::write({{"Message", "Come back"}}));
        turn([&path] { GameDownloader::getInstance().pushFileAtFront({.path = path}); });
        waitForWorkers([&name] { return isDownloaded(name); });
    }
}

TEST_F(DownloadsOnPhone, ACampaignCallsThePlayerBack)
{
    start();
    // Written straight to the device and read in at once, so that no download is needed for the
    // list of campaigns.
    stage::files().writeMap(udocs(tuningFile), {{"AvailableCampaigns", ValueList{"a", "b", "c"}}});
    Defaults::getInstance().readDefaults();
    const ValueMap message{{"Message", "Come back"}, {"MessageDateTime", now + 7200}};
    stage::files().writeMap(udocs("a-schedulle.plist"), message);
    // All three campaigns have the same text, but only one notification may follow the last
    // cancellation. Unlike a, the schedules of b and c have an empty Condition, and the time of c
    // has already come.
    for (const auto& [name, time] : {std::pair("b", now + 7200), std::pair("c", now)}) {
        ValueMap schedule = message;
        schedule["Condition"] = ValueMap();
        schedule["MessageDateTime"] = time;
        stage::files().writeMap(udocs(std::string(name) + "-schedulle.plist"), schedule);
    }
    leave();
    std::vector<std::string> notifications = calls("");
    std::erase_if(notifications, [](const std::string& call) {
        return call.find("Notification") == std::string::npos;
    });
    ASSERT_GE(notifications.size(), 2u);
    const std::string sound = game().notificationSoundFile();
    // 7200.0 is the delay in seconds until the time of the message. The sound goes without its
    // ending; a name that has no dot would be passed whole.
    EXPECT_EQ(notifications.back(),
              "scheduleNotificationWithMessage(Come back, 7200.0, "
                  + sound.substr(0, sound.rfind('.')) + ", 1)");
    EXPECT_EQ(notifications[notifications.size() - 2], "cancelAllNotifications()")
        << "what comes before must not take it back";
}

TEST_F(DownloadsOnPhone, TheStorageIsAskedAgainAfterItsTroubles)
{
    // Each case has a way to begin a trouble and a way to end it. After an error two seconds are
    // enough for a new try. Silence needs two frames: in the first, of 61 seconds, the request is
    // given up, and only then does the rest begin that the second one ends.
    const struct {
        const char* trouble;
        std::function<void()> begin;
        std::function<void()> end;
    } cases[] = {
        {"an error", [] { plan("aws_DownloadFile", "error 100 Broken"); }, [this] { frame(2); }},
        {"silence", [] { plan("aws_DownloadFile", "silent"); },
         [this] {
             frame(61);
             frame(2);
         }},
        {"no network", [] { setNetwork(false); }, [] { setNetwork(true); }},
    };
    for (int id = 0; id < ZumoraGame::noGame; ++id)
        installTitle(id); // so that the lobby fetches nothing
    int credits = 0;
    // Every call publishes a number one higher than the last, so hasArrived() can tell the newest
    // file from the one before it.
    const auto publishNewValue = [&credits] {
        std::filesystem::create_directories(phoneFiles() + "published");
        stage::files().writeMap(phoneFiles() + "published/" + tuningFile,
                                {{"InitialCredits", ++credits}, {"Skins", ValueList()}});
    };
    const auto hasArrived = [&] { return Defaults::getInstance().initialCredits() == credits; };
    publishNewValue();
    for (const auto& test : cases) {
        SCOPED_TRACE(test.trouble);
        killAndStart();
        // The trouble meets the next file that arrives, whichever it is.
        waitForDownloads();
        // The start asks for this file as well. If that request were still waiting, it could bring
        // the new value before the trouble has begun.
        waitFor([] { return !GameDownloader::getInstance().isFileSchedulle({tuningFile}); });
        publishNewValue();
        test.begin();
        turn([] { GameDownloader::getInstance().pushFileAtFront({.path = tuningFile}); });
        settleAll();
        EXPECT_FALSE(hasArrived());
        test.end();
        waitFor(hasArrived);
    }
}

TEST_F(DownloadsOnPhone, ATitleComesOnATapIsPlayedAndGoesAgain)
{
    startInLobby();
    ZDGameThumb* thumb = &turnTo(classic);
    ASSERT_FALSE(stage::files().exists("classic-math.plist")) << "it lies in the package";
    EXPECT_EQ(thumb->shownProgress(), 0);

    plan("aws_DownloadFile", "late"); // the definition; the pictures come over HTTP
    touch(*thumb);
    const auto files = std::ssize(GameDownloader::collectFiles("classic"));
    // Everything but the definition is there, since that one is held back. The progress therefore
    // has to stand between a half and the end, and a tap must not open the machine.
    waitFor([&] { return filesOnDevice(classic) == files - 1; });
    settleAll();
    frames(10, 0.1f);
    EXPECT_TRUE(thumb->downloading());
    EXPECT_GT(thumb->shownProgress(), 0.5);
    EXPECT_LT(thumb->shownProgress(), 1);
    touch(*thumb);
    frames(3, 1);
    ASSERT_FALSE(isInMachine()) << "it has opened without all its files";

    releaseLateAnswers();
    waitFor([&] { return !thumb->downloading(); });
    EXPECT_EQ(thumb->shownProgress(), 1);
    touch(*thumb);
    frames(3, 1);
    ASSERT_TRUE(isInMachine());
    EXPECT_EQ(game().currentGame, classic);

    kill();
    startInLobby();
    // The lobby of the first visit went with the kill, and its thumb with it.
    thumb = &turnTo(classic);
    EXPECT_EQ(thumb->shownProgress(), 1);
    touch(*thumb, 1.1f);
    EXPECT_EQ(filesOnDevice(classic), files);
    tap(labelOn(openDialog("ZDRemoveGameDialog"), "DIALOG_REMOVE_GAME_OK"));
    EXPECT_EQ(filesOnDevice(classic), 0);
    EXPECT_EQ(thumb->shownProgress(), 0);
}

TEST_F(DownloadsOnPhone, ADamagedTitleIsFetchedAgain)
{
    // One that has files of all kinds.
    const int title = game().gameForShortName("100");
    startInLobby();
    touch(turnTo(title));
    waitForDownloads();
    // A list that can be read but holds no frames, too.
    const std::string emptySheet = "<plist><dict><key>frames</key><dict/></dict></plist>";
    for (const auto& [ending, content] : {std::pair<const char*, std::string>{"-math.plist", ""},
                                          {".png", ""},
                                          {".jpg", ""},
                                          {"-hd.plist", ""},
                                          {"-hd.plist", emptySheet},
                                          {".fnt", ""},
                                          {".ogg", ""}}) {
        SCOPED_TRACE(ending + content);
        for (const std::string& path : GameDownloader::collectFiles(game().gameName(title))) {
            const std::string file = udocs(nameOnDevice(path));
            if (path.ends_with(ending))
                writeFile(file,
                          content.empty() ? std::string(readFile(file).size(), '?') : content);
            stage::textures().drop(file); // the stage outlives a kill
        }
        kill();
        startInLobby();
        const ZDGameThumb& thumb = turnTo(title);
        // The first tap has to find the damage and fetch the files; the second, after the
        // download, opens the machine.
        touch(thumb);
        EXPECT_TRUE(thumb.downloading());
        waitForDownloads();
        touch(thumb);
        frames(3, 1);
        EXPECT_TRUE(isInMachine());
    }
}

TEST_F(DownloadsOnPhone, ATitleThatHasLostAFileIsFetchedInsteadOfOpening)
{
    startInLobby();
    touch(turnTo(classic));
    waitForDownloads();
    kill();
    startInLobby();
    const ZDGameThumb& thumb = turnTo(classic);
    // Removed only after the lobby has started, so the tap itself has to notice that the file is
    // gone.
    std::filesystem::remove(udocs(Hdname("zd_t_classic.plist")));
    touch(thumb);
    EXPECT_TRUE(thumb.downloading()) << "it opens without symbols";
    waitForDownloads();
    touch(thumb);
    frames(3, 1);
    EXPECT_TRUE(isInMachine());
}

namespace {

// Three files of a title belong together. Each published copy has its number: the list as the width
// of a frame, the picture as a pixel, the definition as a value.
class Corrections: public DownloadsOnPhone {
protected:
    using Copies = std::vector<int>;
    using Paths = std::vector<std::string>;

    void startWithTitle()
    {
        startInLobby();
        touch(turnTo(classic));
        waitForDownloads();
        // The dates are set back so that an announced correction is later than every file of the
        // title.
        for (const std::string& path : all)
            setModificationDate(udocs(nameOnDevice(path)), 1); // they came long ago
    }

    void publishList(int number) const
    {
        std::string frames = readFile(downloadsFolder() + "/" + list);
        // The new frame becomes the first entry under frames: the six characters skipped are those
        // of the opening tag. The width is written doubled, because an hd list is read at half its
        // size. Number 3 is written as 6 and copiesInUse() gets 3 back.
        frames.insert(frames.find("<dict>", frames.find("<key>frames</key>")) + 6,
                      "<key>copy</key><dict><key>rect</key><string>{{0,0},{"
                          + std::to_string(2 * number) + ",2}}</string></dict>");
        publish(list, frames);
    }
    void publishPicture(int number) const
    {
        auto image = stage::Image::decode(readFile(downloadsFolder() + "/" + picture));
        // The number must fit into a byte. PNG loses nothing, so the same value is found again
        // when the picture is decoded.
        image.pixels[0] = static_cast<std::uint8_t>(number);
        image.writePng(folder + "copy.png");
        publish(picture, readFile(folder + "copy.png"));
    }
    static void publishDefinition(int title, int number)
    {
        const std::string name = game().gameName(title) + "-math.plist";
        // The rules that the game has loaded are the base, so the published definition can be
        // played and differs only by its number.
        ValueMap rules = game().mathInfoForGame(title);
        rules["Copy"] = number;
        publish(name, propertylist::write(rules));
    }
    void publishCopy(int number) const
    {
        publishList(number);
        publishPicture(number);
        publishDefinition(classic, number);
    }
    static int definitionInUse(int title)
    {
        // 0 stands for a definition without a number, as it was before any correction.
        return valueOr(game().mathInfoForGame(title), "Copy", 0);
    }
    Copies copiesInUse() const
    {
        // The result has the order list, picture, definition. Sheet and texture are used without a
        // check, so the title must have been opened before.
        const auto* const sheet = AtlasTextureReader::readerFor(udocs(list));
        const auto* const texture = stage::textures().get(udocs(picture));
        return {static_cast<int>(sheet->getSpriteRect("copy").size.width),
                texture->getImage().pixels[0], definitionInUse(classic)};
    }

    // The tuning values tell of them.
    void announce(const Paths& paths, int clockBehind = 0)
    {
        // Whole seconds, so that the date read back from the published file equals the one kept in
        // announced; waitForCorrections() compares the two. A positive clockBehind puts the date
        // ahead of the phone's clock.
        const DateTime date{std::floor(now) + clockBehind};
        announced.clear();
        for (const std::string& path : paths)
            announced.push_back(ValueMap{{"File", path}, {"Date", date}});
        publish(tuningFile, propertylist::write({{"UpdateFilesToDate", announced}}));
    }
    // They come in the same visit.
    void correct(const Paths& paths, int clockBehind = 0)
    {
        // An hour goes by first, so that the new date is later than that of an earlier correction.
        pass(3600);
        announce(paths, clockBehind);
        comeBack();
        waitForCorrections();
    }
    void waitForCorrections()
    {
        waitForWorkers([this] {
            // The tuning values have to be there first: before that the files aren't waiting
            // either, simply because nobody has asked for them. A file that arrives damaged leaves
            // the queue too, so this doesn't prove that each correction has been accepted.
            return Defaults::getInstance().updateFilesToDate() == announced
                && std::ranges::none_of(announced, [](const Value& file) {
                       return GameDownloader::getInstance().isFileSchedulle(
                           {textOf(file.asMap(), "File")});
                   });
        });
    }

    void open(int title = classic)
    {
        turn([title] { game().changeToGame(title); });
        frames(3, 1);
        ASSERT_TRUE(isInMachine());
    }
    void leaveMachine()
    {
        turn([] { game().showMainScene(); });
        frames(3, 1);
    }

    const std::string list = Hdname("zd_t_classic.plist");
    const std::string picture = Hdname("zd_t_classic.png");
    const std::string definition = "classic-math.plist";
    // Built from the three members above and therefore declared after them, as members are
    // initialized in the order of their declaration. Tests rely on the order here: the picture is
    // at index 1 and the definition comes last.
    const Paths all{"games/classic/" + list, "games/classic/" + picture,
                    "games/classic/" + definition};
    ValueList announced;
};

}

TEST_F(Corrections, OfATitleCountTogetherWhenItOpens)
{
    startWithTitle();
    open();
    const Copies first = copiesInUse();
    publishCopy(1);
    // The announced date is a minute ahead of the phone. The files come at once but leave the open
    // machine alone; the 120 seconds after leaving it take the clock past that date.
    correct(all, 60);
    EXPECT_EQ(copiesInUse(), first) << "the machine is being played";
    leaveMachine();
    pass(120);
    open();
    EXPECT_EQ(copiesInUse(), (Copies{1, 1, 1})) << "the phone's clock is a little behind";

    publishCopy(2);
    // A definition that breaks off can't be read, so only list and picture of number 2 arrive.
    // They have to wait, and the title opens with number 1 throughout.
    publish(definition, "<plist><dict>");
    correct(all);
    leaveMachine();
    open();
    EXPECT_EQ(copiesInUse(), (Copies{1, 1, 1})) << "the definition hasn't come yet";

    // Now the definition is whole again, and the restart fetches what was still missing.
    publishCopy(2);
    kill();
    startInLobby();
    waitForCorrections();
    open();
    EXPECT_EQ(copiesInUse(), (Copies{2, 2, 2}));

    leaveMachine();
    // Number 3 comes complete but is never opened. Number 4 then brings only its list and picture,
    // so what waits is 4, 4 and 3. That is no set, and the title stays with number 2, the last
    // that was used together.
    publishCopy(3);
    correct(all);
    publishCopy(4);
    publish(definition, "<plist><dict>");
    correct(all);
    open();
    EXPECT_EQ(copiesInUse(), (Copies{2, 2, 2})) << "two corrections are mixed";
}

TEST_F(Corrections, CountTogetherAlsoWhenTheClockIsPutRightMeanwhile)
{
    startWithTitle();
    publishCopy(1);
    correct(all);
    open();
    leaveMachine();

    // In seconds, so two hours: that far the phone's clock is behind when the correction is
    // announced.
    constexpr int hours = 7200;
    publishCopy(2);
    publish(definition, "<plist><dict>");
    correct(all, hours);
    // The clock moves to the announced time. List and picture came before this step and the
    // definition comes after it, though all three belong to one correction.
    pass(hours);
    publishDefinition(classic, 2);
    // After the step, now is close to the date that was announced, so the definition is asked for
    // as part of the same correction.
    const GDFile late{.path = all.back(), .correctedOn = static_cast<std::int64_t>(now)};
    turn([&late] { GameDownloader::getInstance().pushFileAtFront(late); });
    waitForWorkers([&late] { return !GameDownloader::getInstance().isFileSchedulle(late); });
    open();
    EXPECT_EQ(copiesInUse(), (Copies{2, 2, 2}));
}

TEST_F(Corrections, DontWaitForAFileThatTheTitleHasnt)
{
    constexpr int packaged = 0;
    startWithTitle();
    for (const int title : {classic, packaged}) {
        const std::string remote = "games/" + game().gameName(title) + "/";
        // This picture is announced but is none of the title's own files. If the definition waited
        // for it as for a partner, the correction would never count.
        const std::string nowhere = remote + Hdname("zd_t_general.png");
        publishDefinition(title, 1);
        correct({nowhere, remote + game().gameName(title) + "-math.plist"});
        open(title);
        EXPECT_EQ(definitionInUse(title), 1) << "a wrong pay table goes on paying";
        leaveMachine();
    }
}

TEST_F(Corrections, ThatAreDamagedNeverCloseTheTitleThatComesWithTheGame)
{
    constexpr int packaged = 0;
    const std::string file = game().gameName(packaged) + "-math.plist";
    // Hides the member of the same name, which belongs to another title.
    const Paths definition{"games/" + game().gameName(packaged) + "/" + file};
    startInLobby();
    publishDefinition(packaged, 1);
    correct(definition);
    open(packaged);
    leaveMachine();
    // This spoils the corrected copy on the device. The title must still open, with the definition
    // from the package, which has no number.
    writeFile(udocs(file), "?");
    open(packaged);
    EXPECT_EQ(definitionInUse(packaged), 0);

    leaveMachine();
    comeBack();
    waitForWorkers([&] {
        // The new copy lies beside the damaged one under its own ending until the title opens. The
        // queue is checked as well, so that the download is really over.
        return stage::files().exists(udocs(file + ".corrected"))
            && !GameDownloader::getInstance().isFileSchedulle({definition.front()});
    });
    open(packaged);
    EXPECT_EQ(definitionInUse(packaged), 1) << "it is fetched again";
}

TEST_F(Corrections, OfATitleThatIsHalfThereComeWithItsOtherHalf)
{
    startWithTitle();
    kill();
    // The title is now incomplete, so the tap will fetch the list, which comes as number 1. The
    // picture is damaged in the storage, and the old one on the phone has no partner any more.
    std::filesystem::remove(udocs(list));
    publishCopy(1);
    publish(picture, "damaged");
    announce(all);
    startInLobby();
    ZDGameThumb& thumb = turnTo(classic);
    touch(thumb);
    waitForDownloads();
    frame(1);
    EXPECT_LT(thumb.shownProgress(), 1) << "the old picture doesn't go with the new list";

    // Only the picture is published again; list and definition of number 1 are there already, so
    // one more tap completes the set.
    publishPicture(1);
    touch(thumb);
    waitForDownloads();
    open();
    EXPECT_EQ(copiesInUse(), (Copies{1, 1, 1}));
}

TEST_F(Corrections, ThatCantComeLeaveTheOldFilesToATitleThatHasLostAnother)
{
    startWithTitle();
    kill();
    std::filesystem::remove(udocs(list)); // which was never corrected
    publish(picture, "damaged");
    // Just the picture is announced, and its correction can't be read. The lost list comes back as
    // it was and fits the old picture, so the title can be played. The check for that is the
    // ASSERT in open().
    announce({all[1]});
    startInLobby();
    touch(turnTo(classic));
    waitForDownloads();
    open();
}

TEST_F(DownloadsOnPhone, ATagBringsItsTuningValuesAtOnceAndTakesThemAway)
{
    const std::string overlay = "zumoradovel-defaults[vip].plist";
    publish(overlay, propertylist::write({{"DailySpinCredits", 7}}));
    start();
    const int usual = Defaults::getInstance().dailySpinCredits();
    const auto giveTags = [&](const std::string& tags) {
        passTime(200);
        // The other device changes the tags and gives up its session in the same save, so the game
        // isn't covered when the player comes back.
        saveElsewhere(R"({"Tags":)" + tags + R"(,"currentInstallationId":"<close-session>"})");
        comeBack();
    };
    giveTags(R"(["vip"])");
    waitFor([] { return Defaults::getInstance().dailySpinCredits() == 7; });
    // Half a file says less than the old one.
    publish(overlay, "<plist><dict><key>DailySpinCredits</key>");
    // Coming back asks for the broken file, and the restart reads what is stored. The 7 shows that
    // the old file was kept.
    comeBack();
    killAndStart();
    EXPECT_EQ(Defaults::getInstance().dailySpinCredits(), 7);
    giveTags("[]");
    waitFor([&] { return Defaults::getInstance().dailySpinCredits() == usual; });
}

// Marks of gifts go with their campaigns, but only when all tuning files have told which those are.
TEST_F(DownloadsOnPhone, AGiftThatReturnsIsOfferedAgainAlsoToPlayersWithATagOfNoTuningFile)
{
    start();
    passTime(200);
    saveElsewhere(R"({"Tags":["vip"],"currentInstallationId":"<close-session>"})");
    comeBack();
    ASSERT_EQ(record().tags, ValueList{"vip"});
    turn([] { record().addPromoGiftCollected("gone"); });

    // No campaign is available any more, so the mark "gone" belongs to none and may go once this
    // is certain.
    publish(tuningFile, propertylist::write({{"AvailableCampaigns", ValueList()}}));
    const auto fetchTuningFiles = [&] {
        comeBack();
        waitForWorkers([] {
            // The names include the file for the tag, which is not published here. It leaves the
            // queue without having arrived, so the wait ends all the same.
            return std::ranges::none_of(Defaults::getInstance().fileNames(), [](const auto& name) {
                return GameDownloader::getInstance().isFileSchedulle({name});
            });
        });
    };
    setNetwork(false);
    fetchTuningFiles();
    EXPECT_TRUE(record().hasPromoGiftCollected("gone")) << "nobody could be asked";
    // With a network the storage can say that there is no file for the tag. That counts as an
    // answer, unlike the silence before, and the mark is dropped.
    setNetwork(true);
    fetchTuningFiles();
    EXPECT_FALSE(record().hasPromoGiftCollected("gone"));
}

TEST_F(DownloadsOnPhone, AFeaturedTitleComesUnasked)
{
    startInLobby();
    EXPECT_GT(filesOnDevice(1), 0);
    // The other title shows that the lobby doesn't simply fetch everything.
    EXPECT_EQ(filesOnDevice(classic), 0);
}

TEST_F(DownloadsOnPhone, AfterAFailedDownloadTheThumbTakesANewTap)
{
    startInLobby();
    ZDGameThumb& thumb = turnTo(classic);
    setNetwork(false);
    touch(thumb);
    EXPECT_TRUE(thumb.downloading());
    // The download fails only as answers are let through and time goes on, so each try does both
    // before it looks at the thumb.
    waitFor([&] {
        letAnswer();
        frame(0.1f);
        return !thumb.downloading();
    });
    EXPECT_LT(thumb.shownProgress(), 1);

    setNetwork(true);
    touch(thumb);
    waitForDownloads();
    EXPECT_EQ(thumb.shownProgress(), 1);
}

TEST_F(DownloadsOnPhone, ADownloadGoesOnWhileItsTitleIsUnderMaintenance)
{
    startInLobby();
    const ZDGameThumb& thumb = turnTo(classic);
    plan("aws_DownloadFile", "late");
    touch(thumb);
    const auto close = [this](const char* titles) {
        // The change goes to the file on the device and is read in at once; an empty text opens
        // all titles again. The frames give the thumb time to follow.
        stage::files().writeMap(udocs(tuningFile), {{"GamesUnderMaintenance", titles}});
        turn([] { Defaults::getInstance().readDefaults(); });
        frames(3, 0.5f);
    };
    ASSERT_TRUE(thumb.downloading());
    close("cs");
    EXPECT_FALSE(thumb.downloading());
    close("");
    EXPECT_TRUE(thumb.downloading());
    close("cs");
    // The download ends while the title is closed. When it opens again the thumb has to show it
    // complete, without another tap.
    releaseLateAnswers();
    waitForDownloads();
    close("");
    EXPECT_EQ(thumb.shownProgress(), 1);
    touch(thumb);
    frames(3, 1);
    EXPECT_TRUE(isInMachine());
}

TEST_F(DownloadsOnPhone, ACampaignFetchesATitleThatIsNotThereInsteadOfOpeningIt)
{
    startInLobby();
    const ZDGameThumb& thumb = turnTo(classic);
    // The action names the title by its short name. As the files aren't on the phone, it has to
    // start the download, and the thumb shows it as after a tap.
    turn([] { CampaignManager::getInstance().performAction({{"OpenGameNamed", "cs"}}, "a"); });
    EXPECT_TRUE(thumb.downloading());
    waitForDownloads();
    EXPECT_EQ(thumb.shownProgress(), 1);
}
