/*
 * Drives the lobby's campaign thumb through its life: a schedule file makes a campaign active, the
 * arrival of its banner gives it a page, taps perform its action, and a collected gift or the end
 * time takes it away. arrive() plays the downloader by writing the banner and sending the event
 * for it. Time is moved by pass() and drag(), so pages turn and campaigns end without real
 * waiting.
 */
#include "base/Files.h"
#include "platform/android/CurrentDevice.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "slot/engine/Game.h"
#include "slot/scenes/lobby/ZDCampaignThumb.h"
#include "stage/device/Files.h"
#include "tests/lobby/InLobby.h"
#include "tests/support/Finger.h"
#include "tests/support/Folders.h"

namespace {

constexpr stage::Vec2 place{200, 160};

// Three campaigns run; each gives coins when it is tapped, the first two only once.
class CampaignThumb: public InLobby {
protected:
    CampaignThumb()
    {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                                {{"AvailableCampaigns", ValueList{"a", "b", "c"}}});
        Defaults::getInstance().readDefaults();
        const ValueMap once{{"PromoGiftNotCollected", true}};
        for (const std::string name : {"a", "b", "c"})
            stage::files().writeMap(udocs(name + "-schedulle.plist"),
                                    {{"StartDateTime", DateTime{now - 1000}},
                                     {"EndDateTime", DateTime{now + 1000}},
                                     {"Condition", name == "c" ? ValueMap() : once},
                                     {"Action", ValueMap{{"CollectPromoGift", 100}}}});
        thumb = stage::create<ZDCampaignThumb>();
        thumb->setPosition(place);
        scene->addChild(thumb);
    }
    static void arrive(const std::string& campaign, const char* task = "promotions")
    {
        const std::string file = CampaignManager::getInstance().lobbyBannerFileNameFrom(campaign);
        // The file for b cannot be read as a picture, yet the test of the turning pages counts a
        // page for it like for the others.
        writeFile(udocs(file),
                  campaign == "b" ? "no picture"
                                  : readFile(contentFolder() + "/zd_s_coinsalel-hd.jpg"));
        ValueMap told{{"FileName", file}, {"FilePath", ""}, {"TaskDescription", task}};
        CurrentDevice::forceDispatchEvent("GD_FILE_DOWNLOADED_NOTIFICATION", &told);
    }
    static std::int64_t coins() { return Game::sharedGame().credits(); }

    ZDCampaignThumb* thumb = nullptr;
};

}

TEST_F(CampaignThumb, ACampaignShowsAndTakesTapsOnceItsPictureIsThere)
{
    const std::int64_t before = coins();
    tap(place);
    // The file is there, but the event names another task, so no page may appear.
    arrive("c", "skins");
    EXPECT_EQ(thumb->shownCampaign(), "");
    arrive("c");
    EXPECT_EQ(thumb->shownCampaign(), "c");
    // Right after the arrival the page is not in place yet; the 5 seconds show that the tap is not
    // kept for later either.
    tap(place);
    pass(5);
    EXPECT_EQ(coins(), before) << "a tap counted before the page was there";
    drag(place, -30, 0.5f);
    pass(0.1f);
    EXPECT_EQ(coins(), before) << "a swipe counted as a tap";
    tap(place);
    pass(0.1f);
    EXPECT_EQ(coins(), before + 100);
}

TEST_F(CampaignThumb, AGiftIsGivenOnceWhereverItIsCollected)
{
    const std::int64_t before = coins();
    const auto tapOften = [this] {
        for (int taps = 0; taps < 3; ++taps) {
            // Gives the page time to settle, so that each of the three taps would pay if the gift
            // could be had again.
            pass(1.1f);
            tap(place);
            pass(0.1f);
        }
    };
    arrive("a");
    tapOften();
    EXPECT_EQ(coins(), before + 100);
    EXPECT_EQ(thumb->shownCampaign(), "");

    arrive("b");
    CampaignManager& manager = CampaignManager::getInstance();
    manager.performAction(manager.actionOf("b"), "b"); // as its dialog does
    tapOften();
    EXPECT_EQ(coins(), before + 200);
}

TEST_F(CampaignThumb, ACampaignThatHasEndedLeavesByItself)
{
    // The campaigns were set up to end after 1000 seconds, so 30 are left: after 29 the page still
    // stands, after 31 it is gone.
    now += 1000 - 30;
    arrive("c");
    pass(29);
    EXPECT_EQ(thumb->shownCampaign(), "c");
    pass(2);
    EXPECT_EQ(thumb->shownCampaign(), "");
}

TEST_F(CampaignThumb, PagesGoRoundByThemselvesAndFollowASwipe)
{
    for (const char* name : {"a", "b", "c"})
        arrive(name);
    // The pages follow the manager's order, which need not be the order of arrival.
    const std::vector<std::string> order = CampaignManager::getInstance().activeCampaigns();
    ASSERT_EQ(order.size(), 3u);
    pass(1);
    for (const int page : {1, 2, 0}) {
        pass(3.55f);
        EXPECT_EQ(thumb->shownCampaign(), order[page]);
    }
    // From page 0 a swipe to the right wraps round to 2 and the next leads to 1; one to the left
    // gives 2, and a plain tap stays there. The four rounds take over 5 seconds, so a swipe must
    // also hold up the turn that would come within 3.55.
    for (const auto& [distance, page] : {std::pair(80.0f, 2), {80.0f, 1}, {-80.0f, 2}, {0.0f, 2}}) {
        drag(place, distance, 0.2f);
        pass(1.1f);
        EXPECT_EQ(thumb->shownCampaign(), order[page]) << "after a swipe of " << distance;
    }
}

TEST_F(CampaignThumb, ItsTextsNameTheCoinsThatThePacksHaveAlsoAfterAnotherSale)
{
    const ValueMap text{{"Type", "SystemLabel"},
                        {"Text", "$iapZRCredits$"},
                        {"Font", "RobotoCondensed-Bold.ttf"},
                        {"FontSize", 20}};
    // Both sales run at first and the packs have the 600,000 of a, so the thumb must show that
    // number though the page is b's. The sale a ends after 30 seconds, the two waits below last
    // 32, and then the 400,000 of b hold.
    for (const auto& [name, coins, end] :
         {std::tuple{"a", 600'000, now + 30}, {"b", 400'000, now + 900}}) {
        const std::string file = std::string(name) + "-schedulle.plist";
        stage::files().writeMap(udocs(file),
                                {{"StartDateTime", now - 1000},
                                 {"EndDateTime", end},
                                 {"Values", ValueMap{{"IAPCredits", coins}}},
                                 {"Widgets", ValueMap{{"Thumb", ValueList{text}}}}});
        ValueMap told{{"FileName", file}, {"TaskDescription", "promotions"}};
        CurrentDevice::forceDispatchEvent("GD_FILE_DOWNLOADED_NOTIFICATION", &told);
    }
    arrive("b");
    pass(2);
    EXPECT_EQ(textsOn(thumb), std::vector<std::string>{"600,000"});
    pass(30);
    EXPECT_EQ(textsOn(thumb), std::vector<std::string>{"400,000"});
    EXPECT_EQ(game->iapZRCredits().front(), 400'000);
}
