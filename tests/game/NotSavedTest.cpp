/*
 * Makes saving fail, checks that one alert tells the player, then lets saving work again and
 * checks that nothing played meanwhile is lost.
 */
#include "game/record/State.h"
#include "platform/android/UserDefaults.h"
#include "tests/support/Alerts.h"
#include "tests/support/InGame.h"

TEST_F(InGame, ThePlayerIsToldOnceThatNothingCanBeSaved)
{
    Alerts alerts;
    const std::string inTheWay = getUserDefaultsFilename() + ".new";
    // A directory under the name that the save needs for its new file keeps it from being written.
    std::filesystem::create_directories(inTheWay);
    for (int spin = 0; spin < 3; ++spin) {
        ++State::getInstance().xp;
        State::getInstance().writeState();
    }
    EXPECT_TRUE(userDefaults_LastSaveFailed());
    ASSERT_TRUE(alerts.isOpen());
    EXPECT_EQ(alerts.top().title, "Your game can't be saved");
    // Three saves have failed, so a second alert would show up behind this one.
    alerts.press(0);
    EXPECT_FALSE(alerts.isOpen());

    std::filesystem::remove(inTheWay);
    userDefaults_Synchronize();
    EXPECT_FALSE(userDefaults_LastSaveFailed());
    const std::int64_t played = State::getInstance().xp;
    restart();
    EXPECT_EQ(State::getInstance().xp, played);
}
