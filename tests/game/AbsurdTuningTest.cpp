/*
 * Writes extreme tuning to the file that Defaults reads, plays with it and checks that the player
 * isn't left with less. The file has to be written before readDefaults is called, and the bets and
 * bonuses come after both.
 */
#include "game/record/Levels.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "slot/engine/Game.h"
#include "slot/engine/Slot.h"
#include "stage/device/Files.h"
#include "tests/support/InGame.h"

#include <limits>

TEST_F(InGame, AbsurdTuningTakesNoExperienceAndNoPointsAway)
{
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"), {{"XPMultiplier", 1e30}});
    Defaults::getInstance().readDefaults();
    Slot machine(5, 3, "");
    // The second bet starts from a full count, where one more addition would wrap below zero.
    // Likewise two gifts of 2,000,000,000 points come to more than a 32-bit int can hold.
    for (int bets = 0; bets < 2; ++bets) {
        game->reportBet(100, machine);
        EXPECT_EQ(game->xp(), std::numeric_limits<std::int64_t>::max());
        game->addZRPoints(2'000'000'000);
        EXPECT_GE(game->zrPoints(), 2'000'000'000);
    }
}

TEST_F(InGame, TuningBelowZeroTakesNothingFromThePlayer)
{
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"),
                            {{"XPMultiplier", 1},
                             {"BetToXPRules", "5000:-2"},
                             {"LevelUpFixedPrizes", "-500,-500,-500"},
                             {"ZumoraRewardsLevelUpPoints", -10},
                             {"HourlyBonusMultiplier", -1},
                             {"HourlyBonusCredits", 1000},
                             {"IAPsMultiplier", -1},
                             {"IAPCredits", "30000"}});
    Defaults::getInstance().readDefaults();

    const std::int64_t before = Game::sharedGame().credits();
    game->collectHourlyBonus(false);
    Slot machine(5, 3, "");
    // This is exactly where level 2 begins, so a single point taken away by the rule of -2 would
    // cost the player a level.
    State::getInstance().xp = levelUpLimit(1);
    game->reportBet(100, machine);
    EXPECT_GE(game->xp(), levelUpLimit(1));
    OwedCoins(game->levelUpCoinsReward(), "LevelUp").pay();
    EXPECT_GE(Game::sharedGame().credits(), before);
    EXPECT_GE(game->levelUpZRPointsReward(0), 0);
    for (const std::int64_t pack : game->iapZRCredits())
        EXPECT_GE(pack, 0) << "bought, and poorer for it";
}
