#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "slot/engine/Slot.h"
#include "stage/device/Files.h"
#include "tests/support/InGame.h"

#include <limits>

TEST_F(InGame, AbsurdTuningTakesNoExperienceAndNoPointsAway)
{
    stage::files().writeMap(udocs("zumoradovel-defaults.plist"), {{"XPMultiplier", 1e30}});
    Defaults::getInstance().readDefaults();
    Slot machine(5, 3, "");
    for (int bets = 0; bets < 2; ++bets) {
        game->reportBet(100, machine);
        EXPECT_EQ(game->xp(), std::numeric_limits<std::int64_t>::max());
        game->addZRPoints(2'000'000'000);
        EXPECT_GE(game->zrPoints(), 2'000'000'000);
    }
}
