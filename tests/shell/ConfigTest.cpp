/*
 * Checks that the player's options and the machines played last come back from their file after a
 * restart. A restart destroys the one configuration, makes a new one and reads the file, so the
 * tests compare what was set before with what is found after it, even when a process was killed
 * while writing.
 */
#include "shell/Config.h"

#include "platform/android/CurrentDevice.h"
#include "shell/SoundManager.h"
#include "stage/Events.h"
#include "stage/device/Files.h"
#include "tests/support/OnStage.h"

#include <gmock/gmock.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

using testing::ElementsAre;
using testing::Pair;

struct PlainConfig: SingletonImpl<PlainConfig, Config> {};

class Options: public OnStage {
protected:
    // What the next start of the game finds.
    Config& restart()
    {
        // This ends the life of the previous configuration. References from an earlier call must
        // not be used afterwards, which is why the tests then ask for the instance again.
        Config::destroyInstance();
        Config& config = PlainConfig::getInstance();
        config.readConfig();
        return config;
    }
    ValueMap file() const { return stage::files().readMap(udocs("options.cfg")); }
};

TEST_F(Options, SurviveARestart)
{
    Config& first = restart();
    EXPECT_TRUE(first.sfx() && first.music() && !first.shareStories()) << "a new player's";
    first.setMusic(false);
    first.setShareStories(true);
    first.writeConfig();
    EXPECT_FALSE(file().contains("AskForMissingFBReadPermissions"));

    // Turning the music on here makes sure that it is the reading of the file that mutes it again.
    SoundManager::getInstance().muteMusic(false);
    std::vector<std::string> heard;
    for (const char* name : {"Config.sfx", "Config.music", "Config.shareStories"})
        stage::events().listen(name, [&heard, name](void*) { heard.push_back(name); });
    Config& second = restart();
    EXPECT_TRUE(second.sfx() && !second.music() && second.shareStories());
    EXPECT_TRUE(SoundManager::getInstance().mutedMusic());
    EXPECT_THAT(heard, ElementsAre("Config.sfx", "Config.music", "Config.shareStories"));
}

TEST_F(Options, RememberTheLastTenMachinesThatWerePaidFor)
{
    Config& config = restart();
    config.registerLastPlayedGame("rr", 0);
    EXPECT_FALSE(stage::files().exists(udocs("options.cfg"))) << "a free spin changes nothing";
    for (const char* machine : {"aa", "bb", "aa"})
        config.registerLastPlayedGame(machine, 25);
    // The latest machine stands last and is listed once, so the second spin on aa moves it behind
    // bb.
    EXPECT_THAT(config.lastPlayedGames(), ElementsAre("bb", "aa"));
    EXPECT_THAT(restart().spinsPerGame(), ElementsAre(Pair("aa", 2), Pair("bb", 1)));
    // Nine more make eleven with the two from before, so the oldest, bb, drops out and aa becomes
    // the first.
    for (int machine = 0; machine < 9; ++machine)
        Config::getInstance().registerLastPlayedGame(std::to_string(machine), 25);
    EXPECT_EQ(restart().lastPlayedGames().size(), 10);
    EXPECT_EQ(Config::getInstance().lastPlayedGames().front(), "aa");

    // Dropping one entry for each one added would leave such a list at 15.
    stage::files().writeMap(udocs("options.cfg"), {{"LastPlayedGames", ValueList(15, "bb")}});
    restart().registerLastPlayedGame("aa", 25);
    EXPECT_EQ(Config::getInstance().lastPlayedGames().size(), 10) << "however many the file had";
}

TEST_F(Options, OtherFilesOfTheDeviceAreKeptTheSameWay)
{
    EXPECT_TRUE(Config::readDataFrom("own.cfg").empty());
    EXPECT_TRUE(Config::writeData({{"a", 1}}, "own.cfg"));
    EXPECT_EQ(Config::readDataFrom("own.cfg"), (ValueMap{{"a", 1}}));
    EXPECT_FALSE(Config::writeData({{"a", 1}}, "no such folder/own.cfg"));
}

// The game writes them after every paid spin, so the device may well end it on the way.
TEST_F(Options, SurviveAKillInTheMiddleOfAWrite)
{
    restart().registerLastPlayedGame("rr", 25);
    const pid_t player = fork();
    if (player == 0) {
        const rlimit killedAfter{100, 100}; // bytes
        // Writing past this limit raises a signal that ends the process, and the limit holds for
        // the child alone.
        setrlimit(RLIMIT_FSIZE, &killedAfter);
        Config::getInstance().registerLastPlayedGame("rr", 25);
        // Leaves without the cleanup of the test program, which belongs to the parent.
        _exit(0);
    }
    int end = 0;
    waitpid(player, &end, 0);
    // If the file fitted into 100 bytes, nothing would have been interrupted and the check below
    // would prove nothing.
    ASSERT_TRUE(WIFSIGNALED(end)) << "it has ended by itself";
    EXPECT_THAT(restart().spinsPerGame(), ElementsAre(Pair("rr", 1)));
}

}
