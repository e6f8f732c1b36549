/*
 * Checks which games the lobby offers and when it may play a promotional movie, given the games
 * played, the tuning and the purchases. Each test brings about such a state through Config, the
 * user defaults or the tuning file and then asks the game, which has to answer by the new state at
 * once.
 */
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/Defaults.h"
#include "shell/Config.h"
#include "stage/device/Files.h"
#include "tests/support/InGame.h"

class LobbyLists: public InGame {
protected:
    // Writing the file alone changes nothing in a running game; readDefaults has to take it in.
    static void tune(const ValueMap& values)
    {
        stage::files().writeMap(udocs("zumoradovel-defaults.plist"), values);
        Defaults::getInstance().readDefaults();
    }
};

TEST_F(LobbyLists, FavouritesAreWhatWasPlayedAndThenTheClassics)
{
    const std::vector<std::string> classics{"by", "hw", "ww", "gr", "bw", "dg",
                                            "wr", "lc", "xd", "ts", "wd", "ff"};
    EXPECT_EQ(game->favouritesGames({}), classics);

    // The latest game comes first, so hw leads and moves up from its place among the classics.
    // Only two played games go ahead: 3dl, the oldest, finds no place, and ff falls off the end of
    // the twelve.
    for (const char* played : {"3dl", "rd", "hw"})
        Config::getInstance().registerLastPlayedGame(played, 10);
    EXPECT_EQ(game->favouritesGames({}),
              (std::vector<std::string>{"hw", "rd", "by", "ww", "gr", "bw", "dg", "wr", "lc", "xd",
                                        "ts", "wd"}));
    // What stands elsewhere in the lobby isn't shown twice.
    const auto others = game->favouritesGames({"hw", "by", "zz"});
    // Ten classics remain without hw and by, and rd makes eleven; the twelfth place is free for
    // 3dl, now the second of the played games.
    EXPECT_EQ(others.size(), 12u);
    EXPECT_EQ(others.front(), "rd");
    EXPECT_EQ(others.back(), "ff");
}

TEST_F(LobbyLists, HotGamesThatNobodyKnowsAreLeftOut)
{
    EXPECT_TRUE(game->hotGames().empty());
    userDefaults_SetValueForKey("hot-games-list", "by,???,ww");
    EXPECT_EQ(game->hotGames(), (std::vector<int>{0, 2}));
}

TEST_F(LobbyLists, TheLastGameIsOneThatIsOpen)
{
    for (const char* played : {"rd", "hw"})
        Config::getInstance().registerLastPlayedGame(played, 10);
    EXPECT_EQ(game->getLastGamePlayed(), 1);
    // Both played games are closed now, and so is game 0, by; the answer is ww, the first open
    // one, though nobody played it.
    tune({{"GamesUnderMaintenance", "hw,rd,by"}});
    EXPECT_EQ(game->getLastGamePlayed(), 2);
    EXPECT_TRUE(game->gameIsUnderMaintenance(1));
    EXPECT_FALSE(game->gameIsSelectable(ZumoraGame::noGame));
}

TEST_F(LobbyLists, ADefinitionTakesTheTuningOfItsTitleBeforeItIsExpanded)
{
    // The tuning replaces the formula while it is still text, so BET*3 is worked out with the
    // file's own BET of 5 and gives 15. Reels, which the tuning doesn't name, stays as it was.
    const std::string file = udocs(game->gameName(2) + "-math.plist");
    stage::files().writeMap(
        file, {{"Define", ValueMap{{"BET", "5"}}}, {"lines", "NUM(BET*2)"}, {"reels", 3}});
    tune({{"GameParameters", ValueMap{{"ww", ValueMap{{"lines", "NUM(BET*3)"}}}}}});
    const ValueMap definition = game->mathInfoForGame(2);
    EXPECT_EQ(definition.at("lines").asInt(), 15);
    EXPECT_EQ(definition.at("reels").asInt(), 3);
}

TEST_F(LobbyLists, APaidMovieIsOnlyForWhoHasBoughtNothing)
{
    const ValueMap app{{"ShortName", "ZK"},
                       {"UrlScheme", "zk"},
                       {"FileAdVideo", "zk.mp4"},
                       {"FileAdStill", "zk.jpg"}};
    tune({{"PromotedApps", ValueList{app}}, {"HourlyBonusVideoFrequency", 2}});
    EXPECT_FALSE(game->shouldPlayLocalMovie()) << "its files aren't there";
    for (const char* file : {"zk.mp4", "zk.jpg"})
        stage::files().write(udocs(file), "x");
    EXPECT_TRUE(game->shouldPlayLocalMovie());

    game->postLocalMovieWatched();
    // The frequency of 2 means two hours between movies, so one second less is still too early.
    now += 2 * 3600 - 1;
    EXPECT_FALSE(game->shouldPlayLocalMovie());
    now += 1;
    EXPECT_TRUE(game->shouldPlayLocalMovie());
    State::getInstance().iapsBought.push_back(ValueMap{{"ProductID", "coins1"}});
    EXPECT_FALSE(game->shouldPlayLocalMovie());
}
