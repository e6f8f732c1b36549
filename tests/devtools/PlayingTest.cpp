// The edition's tests at screens that a walk through the catalogue meets only by chance.

#include "devtools/autotests/ZDATManager.h"
#include "devtools/autotests/ZDATPlayGames.h"
#include "game/record/State.h"
#include "shell/Config.h"
#include "slot/engine/Slot.h"
#include "slot/machine/ZDReelsNode.h"
#include "slot/scenes/lobby/ZDLobbyScene.h"
#include "slot/scenes/wheels/ZDJackpotWheelScene.h"
#include "stage/drawing/Texture.h"
#include "tests/support/AtMachine.h"
#include "tests/support/Finger.h"
#include "tests/support/InstalledTitles.h"

namespace {

class Playing: public AtMachine {
protected:
    Playing()
    {
        stage::scenes().setNotificationNode(stage::create<stage::Node>());
        // The manager is shared by all tests and outlives this fixture, so each fixture puts in
        // its own observer before it runs anything.
        manager.resultObserver = [this](const ATResult& ended) { result = ended.message; };
        installTitle(0);
        installTitle(1);
        stage::scenes().replace(stage::create<ZDLobbyScene>());
        frames(3, 0);
    }
    // Both ends of the range count, so 0, 0 walks through one title. The range has to be set
    // before the test starts, and the test is looked up by name because the manager takes only its
    // place in the current list.
    void walk(const std::string& name, int first, int last)
    {
        ZDATPlayGames::setNextGameToOpen(first);
        ZDATPlayGames::setLastGameToOpen(last);
        const auto& tests = manager.availableTests();
        manager.runTestAt(std::ranges::find(tests, name, &TestData::name) - tests.begin());
    }
    // Nobody but the test presses anything.
    bool until(const std::function<bool()>& happened)
    {
        // Gives up after 20,000 frames, about 333 seconds of play, or as soon as the running test
        // has a result. The condition is asked once more at the end, so the answer is right in
        // each of these cases.
        for (int i = 0; i < 20'000 && !happened() && result.empty(); ++i)
            frame(1.0f / 60);
        return happened();
    }
    bool arrive()
    {
        return until([this] {
            machine = dynamic_cast<ZDMainScene*>(stage::scenes().getRunning());
            return bool(machine);
        });
    }
    std::string outcome()
    {
        // A condition that never holds leaves only a result or the frame limit to end the wait;
        // after the limit the outcome is empty.
        until([] { return false; });
        return result;
    }

    ATManager& manager = ZDATManager::getInstance();
    std::string result;
};

}

TEST_F(Playing, AWalkSpinsAHundredTimesThroughABigWinAndTheJackpotsWheel)
{
    walk("Play Games", 0, 0);
    ASSERT_TRUE(arrive());
    Config::getInstance().setShareStories(true);
    forceStops(stopsThatWin(21 * slot().totalBet()));
    ASSERT_TRUE(until([] { return openDialog("ZDBigWinDialog"); }));
    // The reels can turn again only once the running test has dealt with the big win by itself.
    ASSERT_TRUE(until([&] { return reels().spinning(); }));
    game->payJackpot(slot().totalBet(), {5000, "Testing"});
    ASSERT_TRUE(
        until([] { return dynamic_cast<ZDJackpotWheelScene*>(stage::scenes().getRunning()); }));
    EXPECT_EQ(outcome(), "[Passed]");
    EXPECT_EQ(State::getInstance().spinsDone, 100);
}

TEST_F(Playing, MissingCoinsStopNeitherKindOfTest)
{
    const auto playsOnWithoutCoins = [&] {
        until([&] { return !reels().isBusy(); });
        machine->setBetPerLine(10);
        // Adds a difference that leaves the player one coin short: with 1000 coins and a total bet
        // of 250 it adds -751, which leaves 249.
        game->addCredits(slot().totalBet() - 1 - coins(), "Testing", false);
        return until([] { return openDialog("ZDNotEnoughDialog"); })
            && until([&] { return reels().spinning(); }) && coins() > 900'000;
    };
    walk("Play Games", 0, 0);
    ASSERT_TRUE(arrive());
    EXPECT_TRUE(playsOnWithoutCoins());
    // The second test replaces the walk in the same machine, and the list now comes from that
    // scene, where "Test Game" is the first.
    until([&] { return !reels().isBusy(); });
    ASSERT_EQ(manager.availableTests().at(0).name, "Test Game");
    manager.runTestAt(0);
    EXPECT_TRUE(playsOnWithoutCoins());
}

TEST_F(Playing, ATapThatStartsNoPlayIsNotOneOfTheHundred)
{
    walk("Play Games", 0, 0);
    ASSERT_TRUE(arrive());
    machine->setBetPerLine(10);
    // The first tap on spin now meets the dialog about missing coins, and the count must still end
    // at exactly 100.
    game->addCredits(slot().totalBet() - 1 - coins(), "Testing", false);
    EXPECT_EQ(outcome(), "[Passed]");
    EXPECT_EQ(State::getInstance().spinsDone, 100);
}

TEST_F(Playing, AWalkFailsWhenAnotherTitleOpens)
{
    walk("Open Games", 0, 1);
    game->changeToGame(1);
    EXPECT_EQ(outcome(), "[AssertionFailed] Game 1 has opened in place of 0");
}

TEST_F(Playing, AnInterruptedWalkGoesOnWithTheNextTitle)
{
    walk("Open Games", 0, 1);
    // The walk has moved its counter on to title 1 by now. The test started below sets no range,
    // so it must go on from that counter.
    ASSERT_TRUE(until([] { return ZDATPlayGames::nextGameToOpen() == 1; }));
    pressBackKey();
    game->showMainScene();
    frames(30, 0.1f);
    manager.runTestAt(0);
    ASSERT_TRUE(arrive());
    EXPECT_EQ(reels().gameId(), 1);
    EXPECT_EQ(outcome(), "[Passed]");
    EXPECT_EQ(State::getInstance().spinsDone, 0);
}

TEST_F(Playing, ATitleThatWasLeftKeepsNoPicturesInMemory)
{
    walk("Open Games", 1, 1);
    ASSERT_TRUE(arrive());
    game->currentGame = 1; // only a launched game keeps track of it
    const stage::Ref<stage::Texture> symbols = reels().gameTexture();
    // The fixture's own pointer has to go too, so that the Ref above is the one holder left when
    // the title has been freed.
    machine = nullptr;
    ASSERT_EQ(outcome(), "[Passed]");
    frames(3, 0);
    EXPECT_EQ(symbols->holderCount(), 1);
}
