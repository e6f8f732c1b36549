/*
 * Checks that the rewards of a level arrive once each, whether the player stays, leaves the
 * machine or the game is restarted, and what a jackpot's banner shows and fetches. The tests let
 * time pass in set steps and then compare the texts under banners() with the credits and points in
 * the game's state.
 */
#include "game/Screens.h"
#include "game/coins/Claims.h"
#include "game/record/State.h"
#include "slot/engine/Game.h"
#include "slot/machine/ZDReelsNode.h"
#include "stage/device/Http.h"
#include "tests/bars/UnderBars.h"
#include "ui/numbers/LabelFormatters.h"

using testing::ElementsAre;
using Banners = UnderBars;

TEST_F(Banners, ALevelsRewardsComeWithItsBannerEvenWhenTheMachineIsGone)
{
    const std::int64_t coins = Game::sharedGame().credits();
    const auto points = State::getInstance().zrPoints;
    openMachine();
    machine->showLevelUp(OwedCoins(100, "LevelUp", claims::level(3)));
    machine->showLevelUp(OwedCoins(2000, "LevelUp", claims::level(4)));
    pass(1.6f);
    // The first banner's coins are already counted while the second banner is still to come.
    EXPECT_THAT(visibleTexts(banners()), ElementsAre("LEVEL 1", "BONUS COINS", "100"));
    EXPECT_EQ(display(top, "Coins"), labelFormatterWithSeparator(coins + 100));
    EXPECT_EQ(Game::sharedGame().credits(), coins + 100) << "the second one waits";

    leaveMachine();
    // The old bar went with the machine, so a new one is needed to read the coins from.
    top = stage::create<ZDTopLobbyBar>(480.0f);
    stage::scenes().getRunning()->addChild(top);
    pass(10);
    EXPECT_EQ(Game::sharedGame().credits(), coins + 2100);
    EXPECT_EQ(display(top, "Coins"), labelFormatterWithSeparator(coins + 2100));
    EXPECT_EQ(State::getInstance().zrPoints, points + 7);
    EXPECT_TRUE(banners()->getChildren().empty());
}

TEST_F(Banners, AKillWhileALevelsBannerShowsLosesNoneOfItsRewards)
{
    openMachine();
    State::getInstance().xp = 4999;
    const auto points = State::getInstance().zrPoints;
    const BetRewards rewards = game->reportBet(100, *machine->reelsNode()->getSlot());
    // Taken after the bet was reported, so that just the level's coins are still to be added.
    const std::int64_t expected = Game::sharedGame().credits() + rewards.levelUp.coins();
    machine->showLevelUp(rewards.levelUp);
    // No time passes between the banner's start and the restart; after the launch tasks the coins
    // must be there exactly once.
    restart();
    game->performLaunchTasks(false);
    EXPECT_EQ(Game::sharedGame().credits(), expected);
    EXPECT_EQ(State::getInstance().zrPoints, points + game->levelUpZRPointsReward(0));
}

TEST_F(Banners, AJackpotsWinnerDecidesNeitherTextNorAddress)
{
    std::vector<std::string> fetched;
    stage::http().setTransport([&](const stage::HttpRequest& request, auto answer) {
        fetched.push_back(request.url);
        answer({});
    });
    const std::string title = game->gameTitle(3);
    // The given address must not be fetched, and the name must appear as it is though it looks
    // like the key of a text.
    screens::showWonJackpot("http://elsewhere.test/a.png", "TOP_BAR_JACKPOT", 1234567, 3);
    screens::showWonJackpot("", "", 500, 3);
    pass(1);
    EXPECT_THAT(visibleTexts(banners()),
                ElementsAre("TOP_BAR_JACKPOT", "won the jackpot in " + title, "1,234,567"));
    pass(4.5f);
    EXPECT_THAT(visibleTexts(banners()), ElementsAre("Jackpot won in " + title + "!", "500"));
    pass(5);
    // Each also holds for an empty list, so something must have been fetched first.
    ASSERT_FALSE(fetched.empty());
    EXPECT_THAT(fetched, testing::Each(game->gamePictureId(3)));
}
