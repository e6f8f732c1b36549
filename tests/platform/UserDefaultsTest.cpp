/*
 * Checks that the player's stored values survive restarts, damaged files, failed writes and a
 * killed process. Values are set in memory, userDefaults_Synchronize brings them to a property
 * list file, and forgetUserDefaults drops the memory so that the next read has to come from that
 * file, which stands for a restart. Several tests also read the file directly, to tell what is on
 * disk from what is merely remembered.
 */
#include "platform/android/UserDefaults.h"

#include "base/Files.h"
#include "base/PropertyList.h"
#include "tests/support/OnStage.h"

#include <csignal>
#include <sys/wait.h>

namespace {

class UserDefaultsTest: public OnStage {
protected:
    // The values belong to the whole process, so those of an earlier test would otherwise still be
    // in memory.
    UserDefaultsTest() { forgetUserDefaults(); }

    const std::string file = getUserDefaultsFilename();
};

TEST_F(UserDefaultsTest, WhatWasSynchronisedIsThereAfterARestart)
{
    const struct {
        const char* key;
        Value set;
        // Kept apart from `set` because the file can't carry everything: the control character
        // \x01 is dropped from the name, while < and & come back.
        Value found;
    } cases[] = {
        {"number", 5, 5},
        {"wide", std::int64_t{5}, 5},
        {"large", std::int64_t{1} << 40, std::int64_t{1} << 40},
        {"float", 1.5f, 1.5},
        {"date", DateTime{1.25}, DateTime{1.25}},
        {"name", "Zoë \U0001F600 \x01<&", "Zoë \U0001F600 <&"},
        {"record", ValueMap{{"coins", ValueList{1, true}}},
         ValueMap{{"coins", ValueList{1, true}}}},
        {"nothing", Value(), Value()},
    };
    EXPECT_TRUE(userDefaults_GetValueForKey("number").isNone());
    for (const auto& test : cases)
        userDefaults_SetValueForKey(test.key, test.set);
    userDefaults_Synchronize();
    // This change isn't synchronised, so the restart must bring back 5 and not 6.
    userDefaults_SetValueForKey("number", 6);
    forgetUserDefaults();
    for (const auto& test : cases)
        EXPECT_EQ(userDefaults_GetValueForKey(test.key), test.found) << test.key;
}

TEST_F(UserDefaultsTest, AnUnreadableFileIsKeptAsideBeforeItIsReplaced)
{
    userDefaults_Synchronize();
    writeFile(file, "<plist><dict><key>state.cfg</key><dict>");
    for (int start = 0; start < 3; ++start) { // nothing is worth keeping in any of them
        forgetUserDefaults();
        EXPECT_TRUE(userDefaults_GetValueForKey("state.cfg").isNone());
        userDefaults_Synchronize();
    }
    userDefaults_SetValueForKey("state.cfg", 1);
    userDefaults_Synchronize();
    // Three starts and a real write came after the damage, and none of them may replace the copy
    // that was put aside first.
    EXPECT_EQ(readFile(file + ".damaged"), "<plist><dict><key>state.cfg</key><dict>");
    EXPECT_EQ(propertylist::parse(readFile(file)).at("state.cfg").asInt(), 1);
}

TEST_F(UserDefaultsTest, ChangesThatBelongTogetherReachTheFileTogether)
{
    // Parses the file anew at each call, so it shows the disk and not the values in memory.
    const auto written = [this] { return propertylist::parse(readFile(file)); };
    {
        const UserDefaultsTogether purchase;
        userDefaults_SetValueForKey("coins", 5);
        userDefaults_Synchronize();
        {
            const UserDefaultsTogether gift;
            userDefaults_SetValueForKey("gift", 1);
        }
        // Neither the explicit userDefaults_Synchronize nor the end of the inner guard writes. The
        // file gets both values when the outer guard ends.
        EXPECT_TRUE(written().empty());
    }
    EXPECT_EQ(written(), (ValueMap{{"coins", 5}, {"gift", 1}}));
}

// It can hold his name and address.
TEST_F(UserDefaultsTest, NobodyElseOnTheMachineReadsThePlayersFile)
{
    userDefaults_SetValueForKey("firstname", "Ann");
    userDefaults_Synchronize();
    using std::filesystem::perms;
    EXPECT_EQ(std::filesystem::status(file).permissions(), perms::owner_read | perms::owner_write);
}

TEST_F(UserDefaultsTest, AFailedWriteIsTriedAgain)
{
    // A folder that isn't empty stands where the file belongs, which makes the write fail.
    std::filesystem::create_directories(file + "/in the way");
    userDefaults_SetValueForKey("coins", 5);
    userDefaults_Synchronize();
    std::filesystem::remove_all(file);
    // Nothing was set since the failure, so the store must remember by itself that "coins" is
    // still unsaved.
    userDefaults_Synchronize();
    EXPECT_EQ(propertylist::parse(readFile(file))["coins"].asInt(), 5);
}

// The player plays and is paid; the process dies at any moment. Whatever was written once is there.
TEST_F(UserDefaultsTest, KillingTheGameLosesNothing)
{
    // The bulky record makes each write longer, so that a kill is likelier to fall into one, and
    // its length later shows whether a file was cut short.
    userDefaults_SetValueForKey("record", std::string(10'000, 'r'));
    userDefaults_Synchronize();
    for (int kill = 0; kill < 100; ++kill) {
        // The child sends each count after its synchronise has returned, so the parent knows the
        // least that must be on disk.
        int told[2];
        ASSERT_EQ(pipe(told), 0);
        const int before = userDefaults_GetValueForKey("coins").asInt();
        const pid_t game = fork();
        if (game == 0) {
            for (int coins = before + 1;; ++coins) {
                userDefaults_SetValueForKey("coins", coins);
                userDefaults_Synchronize();
                if (write(told[1], &coins, sizeof coins) < 0)
                    _exit(1);
            }
        }
        // With this end left open in the parent, the loop that drains the pipe would never see its
        // end.
        close(told[1]);
        int saved = 0;
        // Waits for the first completed write, so that there is something to lose before the kill.
        ASSERT_GT(read(told[0], &saved, sizeof saved), 0);
        // The delays run 0, 37, 74 and so on up to 99 * 37 = 3,663 microseconds.
        usleep(static_cast<useconds_t>(kill * 37 % 5000)); // somewhere in a later write
        ::kill(game, SIGKILL);
        waitpid(game, nullptr, 0);
        // Drains the pipe, so that `saved` ends as the last count that the child reported.
        while (read(told[0], &saved, sizeof saved) > 0) {}
        close(told[0]);

        forgetUserDefaults();
        // More than `saved` is fine: the child may have died after writing the file and before
        // reporting it.
        ASSERT_GE(userDefaults_GetValueForKey("coins").asInt(), saved) << "kill " << kill;
        ASSERT_EQ(userDefaults_GetValueForKey("record").asString().size(), 10'000u);
    }
}

}
