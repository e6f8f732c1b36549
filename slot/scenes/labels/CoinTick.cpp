/*
 * Plays the tick unless the last one came less than 0.15 seconds ago; the time is static, so all
 * callers share one limit.
 */
#include "slot/scenes/labels/CoinTick.h"

#include "game/ZumoraGame.h"
#include "shell/SoundManager.h"
#include "ui/Sounds.h"

#include <cmath>

namespace {

constexpr double secondsBetweenTicks = 0.15;

const int tickSnd = SoundManager::newSoundId("Menu", "zk_credit_ramp_unit.caf");

}

void playCoinTick()
{
    static double lastTickTime = 0;
    const double now = ZumoraGame::currentTime();
    if (std::abs(now - lastTickTime) < secondsBetweenTicks) // a clock can be set back
        return;
    // Refused calls leave the time alone, so calls every 0.1 seconds tick at every second one.
    lastTickTime = now;
    playSound(tickSnd);
}
