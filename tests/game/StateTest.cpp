/*
 * Tests what of a player's record survives when the app is killed, and how coins, debts and tags
 * depend on it. The tests change the State and Game singletons, call restart() and read the values
 * again through the same singletons.
 */
#include "game/record/State.h"

#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "slot/engine/Game.h"
#include "stage/device/Files.h"
#include "tests/support/App.h"
#include "tests/support/InGame.h"

class PlayerRecord: public InGame {
protected:
    State& state() { return State::getInstance(); }
    std::int64_t coins() { return Game::sharedGame().credits(); }
};

TEST_F(PlayerRecord, ANewPlayerHasTheFirstCoins)
{
    EXPECT_EQ(coins(), Defaults::getInstance().initialCredits());
    EXPECT_EQ(state().xp, 0);
}

TEST_F(PlayerRecord, EverythingIsThereAfterTheGameWasKilled)
{
    game->addCredits(1234, "Testing", false);
    // Beyond the 32-bit range, so a narrower number on the way to the file and back would show.
    state().xp = 5'000'000'000;
    state().zrPoints = 7;
    state().lastDSTime = now - 0.25;
    state().gdprConsent = now;
    state().firstName = "Zoë";
    state().iapsBought.push_back(ValueMap{{"ProductID", "coins1"}, {"Date", DateTime{now}}});
    game->setGameState(ValueList{1, "a", true}, 5);
    game->setFeatureOnboarded(33);
    ValueMap before;
    state().getCurrentState(before);

    restart();
    ValueMap after;
    state().getCurrentState(after);
    // XP may come back as another type of Value, so for this key equal numbers are enough.
    for (const auto& [key, value] : before)
        EXPECT_TRUE(after[key] == value || (key == "XP" && after[key].asInt64() == value.asInt64()))
            << key;
    EXPECT_EQ(game->getGameState(5), Value(ValueList{1, "a", true}));
    // 33 is 32 + 1, so the question for 1 finds its bit and the one for 2 does not.
    EXPECT_TRUE(game->isFeatureOnboarded(1));
    EXPECT_FALSE(game->isFeatureOnboarded(2));
}

TEST_F(PlayerRecord, StaysWhenThePlayerLeavesBeforeItIsRead)
{
    game->addCredits(1234, "Testing", false);
    const std::int64_t before = coins();
    endApp();
    ZumoraDovelGame::getInstance().createInstances();
    // The record has not been read at this point, so going to the background must not write an
    // empty one over it.
    CurrentDevice::forceDispatchEvent("ApplicationDidEnterBackground");
    restart();
    EXPECT_EQ(coins(), before);
}

TEST_F(PlayerRecord, ARecordWithoutCoinsHasNone)
{
    state().readStateFrom({{"XP", 5}});
    EXPECT_EQ(coins(), 0);
    EXPECT_EQ(state().xp, 5);
}

TEST_F(PlayerRecord, KeepsTheLastFiftyTournaments)
{
    for (int i = 0; i <= 50; ++i)
        state().addWonTournament({{"rank", i}});
    ASSERT_EQ(state().wonTournaments.size(), 50u);
    EXPECT_EQ(state().wonTournaments.front().asMap().at("rank").asInt(), 1);
}

TEST_F(PlayerRecord, CoinsThatAreWonButNotYetCreditedArePaidOnce)
{
    // The temporary is gone at once, yet its debt of 200 + 300 stays. The first run pays these
    // 500, and the second must find them paid.
    OwedCoins(200, "DailySpin").raise(300);
    const OwedCoins levelUp(300, "LevelUp");
    EXPECT_EQ(levelUp.pay(), 300); // its banner has shown
    EXPECT_EQ(levelUp.pay(), 0);
    const std::int64_t before = coins();

    for (int run = 0; run < 2; ++run) {
        restart(); // killed while the wheel was turning
        game->performLaunchTasks(false);
        game->performLaunchTasks(false);
        EXPECT_EQ(coins(), before + 500) << "in run " << run;
    }
}

TEST_F(PlayerRecord, SavedTagsSelectTheirTuningValues)
{
    stage::files().writeMap(udocs("zumoradovel-defaults[VIP].plist"), {{"InitialCredits", 77}});
    state().tags = {"VIP"};
    state().writeState();
    // The tags have to be known before the tuning values are read, as they pick the file with
    // [VIP] in its name.
    restart();
    EXPECT_TRUE(game->hasTag("VIP"));
    EXPECT_EQ(Defaults::getInstance().initialCredits(), 77);
}
