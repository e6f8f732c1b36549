/*
 * Follows the hourly bonus from its button in the lobby to the player's coins, with the wait for
 * the next one and the text of the countdown. The tests set the time of the last bonus or move the
 * device's clock, then compare the credits and times in Game with what the lobby shows.
 */
#include "game/record/State.h"
#include "remote/Defaults.h"
#include "slot/engine/Game.h"
#include "tests/lobby/InLobby.h"
#include "tests/support/Alerts.h"
#include "tests/support/Finger.h"
#include "tests/support/Reading.h"
#include "ui/Geometry.h"
#include "ui/Nodes.h"
#include "ui/buttons/ButtonSprite.h"

namespace {

class HourlyBonus: public InLobby {
protected:
    void collect() { tap(midPoint(lobby->hourlyBonusButton())); }
    bool isOffered() const { return lobby->hourlyBonusButton()->isVisible(); }
    bool showsTip() const { return lobby->getChildByName("Free coins tip")->isVisible(); }
    static std::int64_t coins() { return Game::sharedGame().credits(); }
    // Counts the whole tree below the lobby, so that an effect which does not clean up after
    // itself raises the number.
    int nodes() const
    {
        int count = 0;
        applyToHierarchy(lobby.get(), [&count](stage::Node*) { ++count; });
        return count;
    }
};

}

TEST_F(HourlyBonus, IsPaidOnceAndCountedWhenTheCoinsArrive)
{
    game->clockVerified = true;
    enter();
    EXPECT_TRUE(showsTip());
    pass(3); // all pages have their pictures
    int counted = 0;
    // The coins are credited at the tap, but this event has to wait for the flying ones, which
    // arrive roughly 3 seconds later.
    stage::events().listen("ZK_CREDITS_CHANGED", [&counted](void*) { ++counted; });
    const std::int64_t before = coins();
    const int atRest = nodes();
    collect();
    collect();
    EXPECT_EQ(coins(), before + game->hourlyBonusCredits());
    pass(2.5f);
    EXPECT_FALSE(isOffered());
    EXPECT_EQ(counted, 0);
    pass(0.5f);
    EXPECT_EQ(counted, 1);
    pass(4);
    EXPECT_EQ(nodes(), atRest) << "coins or sparks have stayed";

    enter();
    EXPECT_FALSE(showsTip());
    EXPECT_FALSE(isOffered());
    now += Defaults::getInstance().hourlyBonusSeconds();
    pass(1.1f);
    EXPECT_TRUE(isOffered());
}

TEST_F(HourlyBonus, WaitsForAClockThatTheServerHasChecked)
{
    Alerts alerts;
    enter();
    const std::int64_t before = coins();
    collect();
    ASSERT_TRUE(alerts.isOpen());
    EXPECT_EQ(alerts.top().title, "No connection");
    alerts.press(0);
    pass(1.1f);
    EXPECT_EQ(coins(), before);
    EXPECT_TRUE(isOffered());
}

TEST_F(HourlyBonus, IsNotLostToAClockThatWasAYearAhead)
{
    // Taken literally, a time in the future would mean a wait of more than a year; it has to count
    // as no wait at all.
    State::getInstance().lastHBTime = now + 365 * 24 * 3600;
    State::getInstance().fbSharedTime = now + 365 * 24 * 3600;
    EXPECT_TRUE(game->hourlyBonusEnabled());
    EXPECT_EQ(game->hourlyBonusRemainingSeconds(), 0);
    EXPECT_EQ(game->fbShareRemainingSeconds(), 0);
}

TEST_F(HourlyBonus, ALongCountdownStaysOneLineInsideItsWindow)
{
    State::getInstance().lastHBTime = now;
    const auto countdownIn = [this](const char* language) {
        speak(language);
        enter();
        // The label is found by its text, so the lobby must show just what fmtTime() gives in the
        // language set before enter().
        return boxOnScreen(
            labelOn(lobby.get(), ZDLobbyScene::fmtTime(game->hourlyBonusRemainingSeconds())));
    };
    for (const char* language : {"ja", "es", "en"}) {
        const stage::Size size = countdownIn(language).size;
        EXPECT_LT(size.width, 165) << language;
        EXPECT_LT(size.height, 22) << language << " has more than one line";
    }
}

TEST_F(HourlyBonus, TheCountdownRoundsUpToWholeSeconds)
{
    const std::string start = std::to_string(game->hourlyBonusCredits()) + " free coins in ";
    // 3599.2 rounds up to 3600 seconds, which carry over into a full hour; 7325 is 2 * 3600 + 2 *
    // 60 + 5.
    EXPECT_EQ(ZDLobbyScene::fmtTime(3599.2), start + "1:00:00");
    EXPECT_EQ(ZDLobbyScene::fmtTime(7325), start + "2:02:05");
    EXPECT_EQ(ZDLobbyScene::fmtTime(0.01), start + "0:00:01");
}
