/*
 * Checks campaigns from the arrival of their files to the dialog the player sees: which one is
 * shown, how its values change the tuning, what its conditions and actions do, and which files are
 * fetched. The fixture writes schedules and tuning values to the documents folder as if they had
 * been downloaded. `names` and `told` gather what has been announced, since both are written out
 * in full each time. Downloads are played by posting the downloader's notification, so a test has
 * to write the file first if its content matters. Time moves when a test changes `now`.
 */
#include "base/Files.h"
#include "edition/AppInfo.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "remote/GameDownloader.h"
#include "shell/dialogs/Dialog.h"
#include "shell/scenes/CommonScene.h"
#include "slot/engine/Game.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "stage/drawing/Texture.h"
#include "tests/support/Folders.h"
#include "tests/support/InGame.h"
#include "tests/support/InstalledTitles.h"
#include "tests/support/Reading.h"

namespace {

class Campaigns: public InGame {
protected:
    static CampaignManager& manager() { return CampaignManager::getInstance(); }
    static Defaults& tuning() { return Defaults::getInstance(); }

    // Puts a campaign on the device that runs for an hour more.
    void add(const std::string& name, ValueMap schedule = {})
    {
        // emplace leaves a date alone that the schedule already brings, so a test can set its own
        // start or end.
        schedule.emplace("StartDateTime", now - 60);
        schedule.emplace("EndDateTime", now + 3600);
        stage::files().writeMap(udocs(name + "-schedulle.plist"), schedule);
        names.emplace_back(name);
        tell("AvailableCampaigns", names);
    }
    void tell(const std::string& key, const Value& value)
    {
        // The file is replaced as a whole, so earlier values must be kept here or they would be
        // lost with the next one.
        told.insert_or_assign(key, value);
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), told);
        tuning().readDefaults();
        // Values merged with those of campaigns are kept between calls and would hide what was
        // just read.
        tuning().invalidateCache();
    }
    static std::string current()
    {
        const auto unseen = manager().currentCampaign().unseen;
        // An empty text stands for no campaign left to show.
        return unseen.empty() ? "" : unseen.front();
    }
    static void download(const std::string& name, const char* event = "DOWNLOADED")
    {
        ValueMap file{{"FileName", name}};
        // Posts just the event and its file name. No file is written, so with DOWNLOADED the
        // handler finds whatever the test has put there.
        CurrentDevice::forceDispatchEvent(std::string("GD_FILE_") + event + "_NOTIFICATION", &file);
    }

    ValueList names;
    ValueMap told; // tuning values
};

}

TEST_F(Campaigns, TheMostImportantOneThatWasNotSeenIsShown)
{
    EXPECT_EQ(current(), "");
    add("first", {{"Priority", -1}});
    add("second", {{"Priority", 5}});
    add("third", {{"Priority", 5}});
    // Credits can't be below 0, so this condition fails, and the high priority must not help.
    add("hidden", {{"Priority", 9}, {"ShowCondition", ValueMap{{"CoinsBelow", 0}}}});
    add("others", {{"Priority", 9}, {"Condition", ValueMap{{"CoinsBelow", 0}}}});
    // Its end is this very moment, which already counts as over.
    add("over", {{"Priority", 9}, {"EndDateTime", now}});
    add("../second", {{"Priority", 9}});
    // Higher priority comes first, and between the two with 5 the one announced earlier. Each is
    // marked as shown to make room for the next.
    for (const char* expected : {"second", "third", "first", ""}) {
        EXPECT_EQ(current(), expected);
        manager().markCampaignAsShown(expected);
    }
    // This list keeps the order of announcement, not that of priority, and still has those that
    // were shown.
    EXPECT_EQ(manager().activeCampaigns(), (std::vector<std::string>{"first", "second", "third"}));
    EXPECT_EQ(manager().iapCampaignExpiration("first"), now + 3600);
    // 0 stands for a campaign that isn't active.
    EXPECT_EQ(manager().iapCampaignExpiration("hidden"), 0);

    manager().resetShown("first");
    manager().resetShown("third");
    // Both are unseen again, and 5 outranks -1.
    EXPECT_EQ(current(), "third");
}

TEST_F(Campaigns, AllActiveOnesChangeTheTuningValuesAsLongAsTheyRun)
{
    tell("IAPCredits", "120,250,280,400");
    tell("XPMultiplier", 1);
    // Read before any campaign exists, so it can be compared with the value during and after them.
    const float usual = tuning().hourlyBonusMultiplier();
    add("a", {{"Values", ValueMap{{"IAPCredits", "100,200,300"}, {"XPMultiplier", 2}}}});
    add("b",
        {{"Priority", 1}, {"Values", ValueMap{{"IAPCredits", "150,150"}, {"XPMultiplier", 3}}}});
    // ShowCondition keeps it from being shown, but its values apply all the same.
    add("hidden",
        {{"ShowCondition", ValueMap{{"CoinsBelow", 0}}},
         {"Values", ValueMap{{"HourlyBonusMultiplier", usual + 1}}}});
    // The best of three lists in each place: 150 from "b", 250 from the tuning, 300 from "a", and
    // 400, which neither campaign mentions.
    EXPECT_EQ(tuning().iapCredits(), (std::vector<std::int64_t>{150, 250, 300, 400}));
    EXPECT_EQ(tuning().xpMultiplier(), 3) << "the current one's value wins";
    EXPECT_EQ(tuning().hourlyBonusMultiplier(), usual + 1);

    manager().markCampaignAsShown("a");
    manager().markCampaignAsShown("b");
    // Which campaign is the current one has changed, and the kept values still rest on the old
    // answer.
    tuning().invalidateCache();
    EXPECT_EQ(tuning().xpMultiplier(), 2) << "the first one's value, when all have been seen";

    // One second past the end of all three. The cache isn't cleared here, so the end must be
    // noticed without help.
    now += 3601;
    EXPECT_EQ(tuning().iapCredits(), (std::vector<std::int64_t>{120, 250, 280, 400}));
    EXPECT_EQ(tuning().hourlyBonusMultiplier(), usual);
}

TEST_F(Campaigns, ASaleThatShowsHasItsCoinsInForce)
{
    tell("IAPCredits", "1000");
    tell("AvailableCampaigns", ValueList{"new"});
    names = {"new"};
    // Written directly and not through `add`, which would clear the cache. Here the download event
    // has to do that.
    stage::files().writeMap(udocs("new-schedulle.plist"),
                            {{"StartDateTime", now - 60},
                             {"EndDateTime", now + 3600},
                             {"Values", ValueMap{{"IAPCredits", "2000"}}}});
    download("new-schedulle.plist");
    EXPECT_EQ(tuning().iapCredits().front(), 2000) << "its schedule has come";

    add("planned", {{"StartDateTime", now + 10}, {"Values", ValueMap{{"IAPCredits", "3000"}}}});
    // The start passes without any event or call, and the next question must already see the new
    // values.
    now += 20;
    ASSERT_EQ(manager().activeCampaigns(), (std::vector<std::string>{"new", "planned"}));
    EXPECT_EQ(tuning().iapCredits().front(), 3000) << "its time has come";
}

TEST_F(Campaigns, ASuggestedPackTakesThePlaceOfACampaignsOwn)
{
    tell("IAPCredits", "1000,2000,3000");
    // Packs are numbered from 1, so the suggestion concerns the second entry of IAPCredits.
    tell("SuggestedCoinsPack", 2);
    tell("SuggestedCoinsPackCredits", 5000);
    add("suggested",
        {{"Values",
          ValueMap{{"ApplySuggestions", true}, {"IAPCredits", ""}, {"IAPBestOption", 0}}}});
    EXPECT_EQ(tuning().iapCredits(), (std::vector<std::int64_t>{1000, 5000, 3000}));
    // The campaign's own 0 gives way to the suggested pack, here counted from 0: pack 2 becomes 1.
    EXPECT_EQ(manager().valuesOf("suggested")["IAPBestOption"], Value(1));

    const auto affecting = [](int pack) {
        return manager().campaignAffectingProduct(
            "net.pellwyn.zumoradovel.coins" + std::to_string(pack), 0);
    };
    // The suggestion leaves the first pack's 1000 credits as they are, so no campaign is named for
    // it.
    EXPECT_EQ(affecting(1), "");
    EXPECT_EQ(affecting(2), "suggested");
    names.clear();
    add("own", {{"Values", ValueMap{{"IAPCredits", "0,0,4000"}}}});
    now += 61;
    // The zeros for packs 1 and 2 improve nothing, so "own" answers for pack 3 alone.
    EXPECT_EQ(affecting(3), "own");
    EXPECT_EQ(affecting(1), "");

    tell("SuggestedCoinsPack", 9);
    // There is no ninth pack, and the suggestion must not lengthen the list.
    EXPECT_EQ(tuning().iapCredits().size(), 3u);
}

TEST_F(Campaigns, ASuggestedPackNeverMakesASaleWorse)
{
    tell("IAPCredits", "1000,2000,3000");
    tell("SuggestedCoinsPack", 3);
    tell("SuggestedCoinsPackCredits", 3500);
    add("sale", {{"Priority", 5}, {"Values", ValueMap{{"IAPCredits", "2000,4000,6000"}}}});
    add("suggested", {{"Values", ValueMap{{"ApplySuggestions", true}, {"IAPCredits", ""}}}});
    // The suggested 3500 for pack 3 stays below the sale's 6000, so the sale's number stands and
    // the sale is named as its cause.
    EXPECT_EQ(tuning().iapCredits(), (std::vector<std::int64_t>{2000, 4000, 6000}));
    EXPECT_EQ(manager().campaignAffectingProduct("net.pellwyn.zumoradovel.coins3", 0), "sale");
}

TEST_F(Campaigns, TheFirstKeyOfAConditionDecides)
{
    State& state = State::getInstance();
    state.xp = 50;
    state.zrPoints = 10;
    state.tags = {"VIP"};
    // The conditions below are evaluated for a campaign called "taken", so its gift counts as
    // collected.
    state.addPromoGiftCollected("taken");
    state.email = "a@b.cc";
    // Brings the balance to exactly 1000, whatever it was, to test the limits of CoinsAbove and
    // CoinsBelow.
    Game::sharedGame().addCredits(1000 - Game::sharedGame().credits());
    AppInfo::getInstance().appVersion = "2.5.0";
    const int level = game->level();

    using Map = ValueMap;
    struct Case {
        ValueMap condition;
        // Two rows have two keys. XPAbove 100 fails although LevelBelow 99 would hold, and
        // LevelBelow holds although the platform is wrong, so neither "any" nor "all" is the rule.
        bool holds;
    };
    // "Above" and "HigherVersion" include the value itself: 50 points satisfy XPAbove "50", and
    // 2.5.0 equals 2.5. "Below" and "LowerVersion" exclude it. An unknown key holds, an empty
    // "And" holds, an empty "Or" doesn't. FBLoggedOut disregards the value beside it, whereas
    // SubscribedToEmail asks for it.
    const Case cases[] = {
        {{}, true},
        {{{"Unknown", 1}}, true},
        {{{"FBLoggedIn", false}}, false},
        {{{"FBLoggedOut", false}}, true},
        {{{"XPAbove", 100}, {"LevelBelow", 99}}, false},
        {{{"XPAbove", "50"}}, true},
        {{{"XPBelow", 50}}, false},
        {{{"ZRPointsAbove", std::int64_t(5'000'000'000)}}, false},
        {{{"CoinsAbove", 1000}}, true},
        {{{"CoinsBelow", 1000}}, false},
        {{{"LevelBelow", level + 1}, {"Platform", "other"}}, true},
        {{{"SpendAbove", 0.01}}, false},
        {{{"AvgSpentByIAPBelow", 0.01}}, true},
        {{{"HasTag", "VIP"}}, true},
        {{{"HasTag", "VI"}}, false},
        {{{"DoesNotHaveTag", "VIP"}}, false},
        {{{"PromoGiftNotCollected", 1}}, false},
        {{{"BuyDialogManuallyClosed", 1}}, false},
        {{{"StoreKitAck", 1}}, false},
        {{{"GameDownloaded", "by"}}, true},
        {{{"SubscribedToEmail", true}}, true},
        {{{"SubscribedToEmail", false}}, false},
        {{{"SubscribedToNotifications", false}}, true},
        {{{"HasAppInstalled", Map{{"URLScheme", "x://"}}}}, true},
        {{{"HasAppInstalled", Map{{"URLScheme", "x://"}, {"State", true}}}}, false},
        {{{"HasAppInstalled", Map{}}}, false},
        {{{"HigherVersion", "2.5"}}, true},
        {{{"LowerVersion", "2.5"}}, false},
        {{{"LowerVersion", "2.5.1"}}, true},
        {{{"And", ValueList{}}}, true},
        {{{"And", ValueList{Map{{"XPAbove", 1}}, Map{{"XPAbove", 99}}}}}, false},
        {{{"Or", ValueList{}}}, false},
        {{{"Or", ValueList{Map{{"PromoGiftNotCollected", 1}}, Map{{"XPAbove", 1}}}}}, true},
        {{{"Or", ValueList{"no map"}}}, true},
        {{{"Platform", "Android"}}, true},
    };
    for (const Case& test : cases)
        EXPECT_EQ(manager().evaluateCondition(test.condition, "taken"), test.holds)
            << (test.condition.empty() ? "nothing" : test.condition.begin()->first);
}

TEST_F(Campaigns, ATapDoesWhatTheCampaignSays)
{
    std::string opened;
    // Takes the place of the system's browser and notes the address.
    stage::view().urlOpener = [&opened](const std::string& url) {
        opened = url;
        return true;
    };
    manager().performAction({{"OpenURL", "https://x.localhost"}, {"CollectPromoGift", 7}}, "c");
    EXPECT_EQ(opened, "https://x.localhost");

    const std::int64_t before = Game::sharedGame().credits();
    const ValueMap gift{{"CollectPromoGift", 5000}};
    // Both steps of the sequence are started by one tap: the gift is paid, then the shop is asked
    // for.
    manager().performAction({{"Sequence", ValueList{gift, ValueMap{{"OpenBuyDialog", 1}}}}}, "c");
    EXPECT_EQ(Game::sharedGame().credits(), before + 5000);
    // Nothing is saved explicitly, so the gift and the mark that it was collected must have
    // reached the disk with the action.
    restart();
    EXPECT_EQ(Game::sharedGame().credits(), before + 5000);
    EXPECT_TRUE(State::getInstance().hasPromoGiftCollected("c"));

    // There is nothing to compare here. An action with an unknown target or of the wrong type just
    // has to return.
    for (const char* key : {"BuyProduct", "OpenGameNamed", "Sequence", "Nothing"})
        manager().performAction({{key, "no such thing"}}, "c");
}

TEST_F(Campaigns, AMachineUnderMaintenanceStaysShut)
{
    use(phone);
    // With the title installed, maintenance is the one thing that can keep the scene from opening.
    installTitle(game->gameForShortName("hw"));
    const auto isInMachine = [this] {
        manager().performAction({{"OpenGameNamed", "hw"}}, "c");
        frames(3, 1);
        return dynamic_cast<GameScene*>(stage::scenes().getRunning()) != nullptr;
    };
    // The closed case comes first, because once the machine is open its scene would stay the
    // running one.
    tell("GamesUnderMaintenance", "hw");
    EXPECT_FALSE(isInMachine());
    tell("GamesUnderMaintenance", "");
    EXPECT_TRUE(isInMachine());
}

TEST_F(Campaigns, NewTuningValuesFetchSchedulesAndForgetWhatIsGone)
{
    State& state = State::getInstance();
    for (const char* gift : {"gone", "a", "{id}"})
        state.addPromoGiftCollected(gift);
    tell("AvailableCampaigns", ValueList{"a", "b"});
    download("zumoradovel-defaults.plist");
    // "gone" isn't announced any more and is dropped. "{id}" isn't announced either but is kept.
    EXPECT_EQ(state.promoGiftCollected, (ValueList{"a", "{id}"}));
    // "b" was announced last and is fetched first. Asking for a file also takes it off the queue.
    for (const char* path : {"campaign/b/b-schedulle.plist", "campaign/a/a-schedulle.plist"}) {
        const auto next = GameDownloader::getInstance().getNextFile();
        EXPECT_EQ(next ? next->path : "nothing", path);
    }
}

TEST_F(Campaigns, AGiftIsNotForgottenUntilAllTuningFilesHaveAnswered)
{
    const std::string mainFile = "zumoradovel-defaults.plist";
    // The tag in brackets marks an overlay, a tuning file for players who carry that tag. It can
    // announce campaigns of its own, such as "vip".
    const std::string overlay = "zumoradovel-defaults[VIP].plist";
    State& state = State::getInstance();
    state.tags = {"VIP"};
    for (const char* gift : {"gone", "vip"})
        state.addPromoGiftCollected(gift);
    const ValueList all = state.promoGiftCollected;
    tell("AvailableCampaigns", ValueList{});
    download(mainFile);
    EXPECT_EQ(state.promoGiftCollected, all) << "the overlay isn't there";

    // An overlay from earlier lies on the device now, but no answer about it has come in this
    // session.
    stage::files().writeMap(udocs(overlay), {});
    download(mainFile);
    EXPECT_EQ(state.promoGiftCollected, all) << "the overlay couldn't be asked for";
    GameDownloader::getInstance().pushFileAtBack({overlay});
    download(mainFile);
    EXPECT_EQ(state.promoGiftCollected, all) << "a newer overlay is about to come";

    // Now both files have answered. "vip" is announced by the overlay and stays, while "gone" is
    // in neither list.
    stage::files().writeMap(udocs(overlay), {{"AvailableCampaigns", ValueList{"vip"}}});
    download(overlay);
    EXPECT_EQ(state.promoGiftCollected, ValueList{"vip"});
    const auto next = GameDownloader::getInstance().getNextFile();
    EXPECT_EQ(next ? next->path : "nothing", "campaign/vip/vip-schedulle.plist");
}

TEST_F(Campaigns, AGiftIsForgottenAlsoWhenATagHasNoTuningFile)
{
    State& state = State::getInstance();
    state.tags = {"VIP"};
    state.addPromoGiftCollected("gone");
    tell("AvailableCampaigns", ValueList{});
    // A file reported as missing is an answer too, so this tag needn't be waited for any longer.
    download("zumoradovel-defaults[VIP].plist", "MISSING");
    download("zumoradovel-defaults.plist", "MISSING");
    EXPECT_TRUE(state.hasPromoGiftCollected("gone"))
        << "without its main file the storage is in trouble";

    // Coming to the foreground starts a new round, in which the earlier answer about the overlay
    // no longer counts.
    CurrentDevice::forceDispatchEvent("ApplicationWillEnterForeground");
    while (GameDownloader::getInstance().getNextFile()) {} // the network is down
    download("zumoradovel-defaults.plist");
    EXPECT_TRUE(state.hasPromoGiftCollected("gone")) << "the tag may have a file by now";
    // The main file has arrived and the tag's file is known not to exist, so the gift can finally
    // go.
    download("zumoradovel-defaults[VIP].plist", "MISSING");
    EXPECT_FALSE(state.hasPromoGiftCollected("gone"));
}

TEST_F(Campaigns, ArtworkIsFetchedWhenTheCampaignIsNear)
{
    use(phone);
    struct Case {
        // Seconds from now, negative for a start in the past. The campaign lasts one hour.
        double startsIn;
        ValueMap schedule;
        std::vector<std::string> files; // in the order in which they are taken
    };
    const std::string folder = "campaign/near/";
    // The thumb picture and the banner, in the names they have for a phone.
    const std::vector<std::string> both{folder + "zd_s_nearl-hd.jpg",
                                        folder + "zd_s_neartmp-hd.png"};
    // The window is 24 hours: a start in 20 hours fetches, one in 30 doesn't, and one 20 hours ago
    // has long ended. A video adds its own file, SkipThumb and SkipBanner each drop one, and a
    // fullscreen widget turns the banner from png into jpg.
    const Case cases[] = {
        {20 * 3600, {}, both},
        {30 * 3600, {}, {}},
        {-20 * 3600, {}, {}},
        {-60, {{"HasVideo", true}, {"SkipThumb", true}}, {folder + "zd_m_near.mp4", both[1]}},
        {-60,
         {{"SkipThumb", true}, {"Widgets", ValueMap{{"fullscreen", true}}}},
         {folder + "zd_s_neartmp-hd.jpg"}},
        {-60, {{"SkipBanner", true}}, {both[0]}},
    };
    tell("DownloadCampaignsWindow", 86400);
    for (const Case& test : cases) {
        SCOPED_TRACE(test.startsIn);
        ValueMap schedule = test.schedule;
        schedule["StartDateTime"] = now + test.startsIn;
        schedule["EndDateTime"] = now + test.startsIn + 3600;
        // The same name is added for each case and would otherwise pile up in the list.
        names.clear();
        add("near", schedule);
        download("near-schedulle.plist");
        std::vector<std::string> queued;
        // Empties the queue as well, so that no file is left over for the next case.
        while (const auto next = GameDownloader::getInstance().getNextFile())
            queued.push_back(next->path);
        EXPECT_EQ(queued, test.files);
    }
}

TEST_F(Campaigns, DamagedArtworkIsFetchedAgain)
{
    use(phone);
    add("coinsale");
    // A whole picture isn't fetched again. Cut to half or to nothing, each of the two pictures is.
    const std::pair<std::size_t, std::size_t> quartersKeptAndFilesWanted[]
        = {{4, 0}, {2, 2}, {0, 2}};
    for (const auto& [quarters, wanted] : quartersKeptAndFilesWanted) {
        // A fresh start, so that nothing remembered about the pictures of the round before counts.
        restart();
        use(phone);
        for (const char* name : {"zd_s_coinsaletmp-hd.png", "zd_s_coinsalel-hd.jpg"}) {
            const std::string picture = readFile(contentFolder() + "/" + name);
            // Cuts the file off after the given number of quarters: 2 of 4 keeps the first half of
            // the bytes, 4 keeps all of them.
            writeFile(udocs(name), picture.substr(0, picture.size() * quarters / 4));
        }
        download("coinsale-schedulle.plist");
        std::size_t queued = 0;
        while (GameDownloader::getInstance().getNextFile())
            ++queued;
        EXPECT_EQ(queued, wanted) << quarters << " quarters";
    }
}

TEST_F(Campaigns, OneFollowsTheOtherAndOffersMayComeAgain)
{
    int closed = 0;
    stage::events().listen("CAMPAIGN_DIALOG_MANUALLY_CLOSED", [&closed](void*) { ++closed; });
    add("offer", {{"Values", ValueMap{{"IAPCredits", "1"}}}});
    add("news");
    // Its picture isn't there yet, so nothing opens and the campaign isn't used up.
    EXPECT_FALSE(manager().runCampaign(false));
    EXPECT_EQ(current(), "offer") << "it waits for its picture";
    // A single transparent pixel is enough for a picture that can be loaded.
    for (const char* name : {"offer", "news"})
        stage::Image{1, 1, {0, 0, 0, 0}}.writePng(udocs(manager().bannerFileNameFrom(name)));

    const auto closeAll = [this] {
        // Closing one dialog lets the next one open a few frames later, so one pass isn't enough.
        // Four turns leave room for more than the two expected.
        for (int turn = 0; turn < 4; ++turn) {
            Dialog::closeOpenDialogs();
            frames(3, 0);
        }
    };
    stage::scenes().replace(stage::create<CommonScene>());
    frame();
    manager().runCampaign(false);
    closeAll();
    EXPECT_EQ(closed, 2);
    EXPECT_EQ(current(), "");
    manager().runCampaign(true);
    closeAll();
    // Both have been seen, yet with true one dialog more is shown: the count goes from 2 to 3, not
    // to 4.
    EXPECT_EQ(closed, 3);
}

TEST_F(Campaigns, TextsShowPricesAndTimes)
{
    tell("IAPCredits", "12000,25000");
    tell("IAPPercentFree", "20,30");
    tell("SuggestedCoinsPack", 1);
    tell("SuggestedCoinsPackCredits", 60000);
    tell("SuggestedCoinsPackPercentFree", 50);
    // 3725 seconds are 1 hour, 2 minutes and 5 seconds.
    add("c", {{"EndDateTime", now + 3725}});
    manager().currentCampaign();
    struct Case {
        const char* text;
        const char* shown;
        const char* suggested;
    };
    // The number after the colon is a pack counted from 1, and without it the first pack is meant.
    // An unknown name or number leaves nothing, and a $ without its partner swallows the rest.
    // With a suggestion, the iapZR names show the suggested pack whatever the number. Base credits
    // take out the free share: 12,000 / 1.2 = 10,000 and 60,000 / 1.5 = 40,000.
    const Case cases[] = {
        {"no variable", "no variable", "no variable"},
        {"a$$b", "ab", "ab"},
        {"50$ off", "50", "50"},
        {"<$IAPCredits:2$>", "<25,000>", "<25,000>"},
        {"$IAPCredits$", "12,000", "12,000"},
        {"$IAPCredits:3$$IAPCredits:0$$iapZRCredits:-1$$iapcredits$", "", "60,000"},
        {"$iapZRCredits:2$", "25,000", "60,000"},
        {"$iapZRBaseCredits:1$", "10,000", "40,000"},
        {"$IAPPercentFree:2$", "30", "50"},
        {"$ExpiresIn$", "1:02:05", "1:02:05"},
    };
    for (const Case& test : cases) {
        EXPECT_EQ(manager().expandText("c", test.text, false), test.shown) << test.text;
        EXPECT_EQ(manager().expandText("c", test.text, true), test.suggested) << test.text;
    }
    // 9.2 seconds are left and shown as 10: a part of a second counts as a whole one.
    now += 3725 - 9.2;
    EXPECT_EQ(manager().expandText("c", "$ExpiresIn$", false), "10 secs");
    speak("ja");
    EXPECT_EQ(manager().expandText("c", "$ExpiresIn$", false), "10秒");
    speak("en");
    // Long past the end the text stays at 0 and doesn't turn negative.
    now += 100;
    EXPECT_EQ(manager().expandText("c", "$ExpiresIn$", false), "0 secs");
}
