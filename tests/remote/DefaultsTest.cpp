/*
 * Checks how tuning values are put together from a shipped list, downloaded lists, overlays for
 * the player's tags and a running campaign, and how each value is converted for its getter. Tests
 * put lists in place with ship or download, plug functions into defaults.sources and compare what
 * the getters return. ship only writes a file, so a call of readDefaults has to follow, whereas
 * download also sends the event that makes the game read the lists again. Time stands still unless
 * a test changes now.
 */
#include "remote/Defaults.h"

#include "base/Dates.h"
#include "base/Strings.h"
#include "platform/android/CurrentDevice.h"
#include "stage/Stage.h"
#include "stage/device/Files.h"
#include "tests/support/Folders.h"
#include "tests/support/TemporaryFolder.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

class Tuning: public testing::Test {
protected:
    Tuning()
    {
        setClock([this] { return now; });
        defaults.sources.appVersion = [] { return "1.2"; };
    }
    // The body runs before the members are destroyed, so the instance goes while the stage is
    // still there. The clock function reads a member of this object and therefore has to be taken
    // away here too.
    ~Tuning() override
    {
        Defaults::destroyInstance();
        setClock({});
        std::filesystem::remove_all(folder);
    }

    void ship(const std::string& name, const ValueMap& values)
    {
        stage::files().writeMap(folder + "packaged/" + name, values);
    }
    // The file must be in place before the event, because the handler reads it during the
    // dispatch. The tests check the getters right after this call, without readDefaults.
    void download(const std::string& name, const ValueMap& values)
    {
        stage::files().writeMap(udocs(name), values);
        ValueMap event{{"FileName", name}};
        CurrentDevice::forceDispatchEvent("GD_FILE_DOWNLOADED_NOTIFICATION", &event);
    }

    const TemporaryFolder own;
    // Members are initialised in the order of their declaration: the folder has to exist before
    // the stage is given its paths, and the stage comes before the instance of the tuning values.
    const std::string folder = [this] {
        const std::string path = own.path() + "/";
        std::filesystem::create_directories(path + "packaged");
        return path;
    }();
    stage::Stage stage{{folder + "packaged", folder + "private", true}};
    double now = 1e9;
    Defaults& defaults = ZDDefaults::getInstance();
};

constexpr const char* mainFile = "zumoradovel-defaults.plist";

// With the tags VIP and new, the main list is read first, then VIP, then new. HourlyBonusCredits
// goes from 1 to 3 to 4, DailySpinMaxDays from 2 to 3, and DailySpinCredits stays at the main
// list's 2, as the shipped overlay with its 9 is never used.
TEST_F(Tuning, LaterFilesReplaceSingleValuesOfEarlierOnes)
{
    ship(mainFile, {{"DailySpinCredits", 1}, {"DailySpinMaxDays", 1}, {"HourlyBonusCredits", 1}});
    ship("zumoradovel-defaults[VIP].plist", {{"DailySpinCredits", 9}});
    defaults.sources.playerTags = [] { return ValueList{"VIP", "new"}; };
    defaults.readDefaults();
    EXPECT_EQ(defaults.dailySpinCredits(), 1) << "an overlay counts only when it was downloaded";

    // The downloads arrive in the reverse order, main list last, to show that the order of the
    // tags decides and not the order of arrival.
    download("zumoradovel-defaults[new].plist", {{"HourlyBonusCredits", 4}});
    download("zumoradovel-defaults[VIP].plist",
             {{"DailySpinMaxDays", 3}, {"HourlyBonusCredits", 3}});
    download(mainFile, {{"DailySpinCredits", 2}, {"DailySpinMaxDays", 2}});
    EXPECT_EQ(defaults.dailySpinCredits(), 2);
    EXPECT_EQ(defaults.dailySpinMaxDays(), 3);
    EXPECT_EQ(defaults.hourlyBonusCredits(), 4) << "the later tag wins";
}

TEST_F(Tuning, AKeyThatIsGoneKeepsItsValueAndOtherFilesAreLeftAlone)
{
    download(mainFile, {{"InitialCredits", 500}});
    // Written without an event. The following event names another file, so this 2 must stay unseen
    // until the main list itself is announced.
    stage::files().writeMap(udocs(mainFile), {{"XPMultiplier", 2}});
    download("rudirav-math.plist", {});
    EXPECT_EQ(defaults.xpMultiplier(), 0);
    download(mainFile, {{"XPMultiplier", 2}});
    EXPECT_EQ(defaults.xpMultiplier(), 2);
    EXPECT_EQ(defaults.initialCredits(), 500);
}

// Whether an empty value counts depends on the key's type. For numbers and lists of numbers or
// packs it's as if the key were absent, whereas an empty text or an empty list of campaigns is a
// real value that replaces the shipped one.
TEST_F(Tuning, ABlankNumberOrListLeavesEarlierFilesInForce)
{
    ValueMap campaign{{"IAPPacksOrder", ""}};
    defaults.sources.campaignValues = [&] { return campaign; };
    ship(mainFile,
         {{"ZumoraRewardsMultipliers", "1,2"},
          {"BetSequence-Android", "5"},
          {"XPMultiplier", 3},
          {"IAPPacksOrder", "a"},
          {"GamesUnderMaintenance", "hw"},
          {"AvailableCampaigns", ValueList{"sale"}}});
    download(mainFile,
             {{"ZumoraRewardsMultipliers", ""},
              {"BetSequence-Android", ValueList{}},
              {"XPMultiplier", ""},
              {"GamesUnderMaintenance", ""},
              {"AvailableCampaigns", ValueList{}}});
    EXPECT_EQ(defaults.zumoraRewardsMultipliers(), (std::vector<float>{1, 2}));
    EXPECT_EQ(defaults.betSequence(), std::vector<int>{5});
    EXPECT_EQ(defaults.xpMultiplier(), 3);
    EXPECT_EQ(defaults.iapPacksOrder(), std::vector<std::string>{"a"});
    EXPECT_EQ(defaults.gamesUnderMaintenance(), "");
    EXPECT_TRUE(defaults.availableCampaigns().empty());
}

TEST_F(Tuning, TheMostSpecialFormOfAKeyWins)
{
    ship(mainFile,
         {{"InitialCredits", 1},
          {"InitialCredits-Android", 2},
          {"InitialCredits-Android-1.2", 3},
          {"UpdateAppCoins", 1},
          {"UpdateAppCoins-Android", 2},
          {"UpdateAppCoins-Android-1.3", 3}});
    defaults.readDefaults();
    EXPECT_EQ(defaults.initialCredits(), 3);
    EXPECT_EQ(defaults.updateAppCoins(), 2);
}

// The odd results are fixed on purpose: the empty piece after a trailing comma counts as 0, a list
// where text is expected gives a single 0, blanks in texts are kept, and a number ends at the
// first character that doesn't belong to it. 5000000000 needs 64 bits.
TEST_F(Tuning, ValuesAreReadByTheTypeOfTheirKey)
{
    ship(mainFile,
         {{"BetSequence", "1, 2,"},
          {"LinesSequence", ValueList{1, 2}},
          {"IAPPacksOrder", "a, b"},
          {"IAPCredits", "5000000000"},
          {"ZumoraRewardsMultipliers", "1,1.25"},
          {"IAPRestoreSinceDate", DateTime{1e9}},
          {"EnableSupportForm", "false"},
          {"HourlyBonusSeconds", "3600 s"},
          {"Skins", "none"}});
    defaults.readDefaults();
    EXPECT_EQ(defaults.betSequence(), (std::vector<int>{1, 2, 0}));
    EXPECT_EQ(defaults.linesSequence(), std::vector<int>{0});
    EXPECT_EQ(defaults.iapPacksOrder(), (std::vector<std::string>{"a", " b"}));
    EXPECT_EQ(defaults.iapCredits(), std::vector<std::int64_t>{5000000000});
    EXPECT_EQ(defaults.zumoraRewardsMultipliers(), (std::vector<float>{1, 1.25f}));
    EXPECT_EQ(defaults.iapRestoreSinceDate(), 1e9);
    EXPECT_FALSE(defaults.enableSupportForm());
    EXPECT_EQ(defaults.hourlyBonusSeconds(), 3600);
    EXPECT_TRUE(defaults.skins().empty());
}

TEST_F(Tuning, ACampaignOverridesAsLongAsItRuns)
{
    ValueMap campaign{{"BetSequence", "10,20"}, {"XPMultiplier-Android", 5}};
    // Captured by reference, so later changes of the map are what the next look at the campaign
    // finds.
    defaults.sources.campaignValues = [&] { return campaign; };
    ship(mainFile, {{"BetSequence", "1"}, {"XPMultiplier", 1}});
    defaults.readDefaults();
    EXPECT_EQ(defaults.betSequence(), (std::vector<int>{10, 20}));
    EXPECT_EQ(defaults.default_betSequence(), std::vector<int>{1});
    EXPECT_EQ(defaults.xpMultiplier(), 1) << "only the plain key overrides";

    campaign.clear();
    now += 60;
    EXPECT_EQ(defaults.betSequence().size(), 2u) << "campaigns are looked at once in a minute";
    // The last look is now 61 seconds old, one more than the 60 that still counted as fresh.
    now += 1;
    EXPECT_EQ(defaults.betSequence().size(), 1u);

    campaign = {{"BetSequence", "10,20"}};
    defaults.invalidateCache();
    EXPECT_EQ(defaults.betSequence().size(), 2u);

    campaign.clear();
    // The age of the last look becomes negative. If only ages above 60 led to a new look, an ended
    // campaign would go on for over eleven days, until the clock had caught up.
    now -= 1e6;
    EXPECT_EQ(defaults.betSequence().size(), 1u) << "the device's clock was set back";
}

TEST_F(Tuning, FindingTheCampaignMayAskForTuningValues)
{
    bool isFinding = true;
    int asked = 0;
    defaults.sources.isFindingCampaign = [&] { return isFinding; };
    // Reads a tuning value while the campaign's values are being fetched. The inner call must
    // return the plain 0 instead of asking again, or the two would call each other without end; 0
    // + 5 gives the 5 below.
    defaults.sources.campaignValues = [&] {
        ++asked;
        return ValueMap{{"InitialCredits", defaults.initialCredits() + 5}};
    };
    EXPECT_EQ(defaults.initialCredits(), 0);
    EXPECT_EQ(asked, 0);
    isFinding = false;
    EXPECT_EQ(defaults.initialCredits(), 5);
    EXPECT_EQ(asked, 1);
}

// The second argument picks an entry from a list, counted from 0, and one past the end gives an
// empty text. Fractions are cut off, not rounded: 1234.9 becomes 1,234.
TEST_F(Tuning, CampaignTextsShowAmounts)
{
    ship(mainFile,
         {{"IAPCredits", "1000,25000"},
          {"XPMultiplier", 1234.9},
          {"SuggestedCoinsPackCredits", 5000},
          {"IAPBestOption", "3"}});
    defaults.readDefaults();
    EXPECT_EQ(defaults.text("IAPCredits", 1), "25,000");
    EXPECT_EQ(defaults.text("IAPCredits", 2), "");
    EXPECT_EQ(defaults.text("XPMultiplier"), "1,234");
    EXPECT_EQ(defaults.text("SuggestedCoinsPackCredits"), "");
    EXPECT_EQ(defaults.text("IAPBestOption"), "3");
    EXPECT_EQ(defaults.text("nothing"), "");
}

TEST_F(Tuning, TheGameCanBePlayedWithTheShippedValues)
{
    // Nothing is written by ship here, so the values come from the real content folder. The checks
    // tie together lists that must have equal lengths and numbers that must fit each other.
    stage::files().addSearchFolder(contentFolder());
    defaults.readDefaults();
    for (const auto& [key, value] : defaults.defaults())
        EXPECT_TRUE(defaults.isKey(key)) << key << " is no tuning key";

    constexpr std::size_t packs = 10;
    EXPECT_EQ(defaults.iapCredits().size(), packs);
    EXPECT_EQ(defaults.iapPercentFree().size(), packs);
    EXPECT_EQ(defaults.zumoraRewardsIAPPoints().size(), packs);
    EXPECT_GE(defaults.suggestedCoinsPack(), 1);
    EXPECT_LE(defaults.suggestedCoinsPack(), static_cast<int>(packs));
    EXPECT_EQ(defaults.zumoraRewardsLimits().size(), defaults.zumoraRewardsMultipliers().size());

    const std::vector<std::string> prizes = tokenize(defaults.dailySpinPrizes(), ",");
    EXPECT_EQ(prizes.size(), 12u) << "slices of the wheel";
    for (const std::string& prize : prizes)
        EXPECT_LE(utils::atoi(prize), utils::atoi(prizes.back()))
            << "the last one is the top prize";
    EXPECT_GE(defaults.dailySpinMaxDays(), 1);
    EXPECT_GT(defaults.hourlyBonusSeconds(), 0);
    // Must stop the test if it fails, since front() on an empty list is undefined.
    ASSERT_FALSE(defaults.betSequence().empty());
    for (const int bet : defaults.betSequence())
        EXPECT_GE(defaults.initialCredits(), bet);
    EXPECT_GT(defaults.betSequence().front(), 0);
    EXPECT_FALSE(defaults.parseEndPoint().ends_with('/'));
}

}
