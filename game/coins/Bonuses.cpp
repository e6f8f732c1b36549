// The daily spin and the hourly bonus: when the player may have them, and what the hourly one
// gives. The wheel of the daily spin is a screen of its own.

#include "base/KeptTime.h"
#include "game/ZumoraDovelGame.h"
#include "game/coins/Claims.h"
#include "game/coins/DailySpin.h"
#include "game/loyalty/Rewards.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "shell/scenes/SceneProtocol.h"

#include <algorithm>

// The record has a spin when its coins are paid; until then they are owed.
double ZumoraGame::lastDailySpin() const
{
    double last = keptTime(State::getInstance().lastDSTime, currentTime());
    for (const OwedCredits::Owed& owed : owedCredits.all())
        last = std::max(last, claims::dailySpinTime(owed.details));
    return last;
}

double ZumoraGame::dailySpinRemainingSeconds()
{
    return secondsUntilDailySpin(lastDailySpin(), currentTime());
}

bool ZumoraGame::dailySpinEnabled()
{
    SceneProtocol* scene = SceneProtocol::runningScene();
    return scene && isDailySpinDue(lastDailySpin(), currentTime()) && canOpenDailySpinOn(scene);
}

int ZumoraGame::dailySpinReturnDayCount() { return State::getInstance().getDsReturnDayCount(); }

double ZumoraGame::hourlyBonusRemainingSeconds()
{
    const double last = keptTime(State::getInstance().lastHBTime, currentTime());
    return std::max(last + Defaults::getInstance().hourlyBonusSeconds() - currentTime(), 0.0);
}

bool ZumoraGame::hourlyBonusEnabled()
{
    return State::getInstance().lastHBTime == 0 || hourlyBonusRemainingSeconds() <= 0;
}

int ZumoraGame::hourlyBonusCredits()
{
    Defaults& tuning = Defaults::getInstance();
    return hourlyBonusCoins(tuning.hourlyBonusMultiplier(), tuning.hourlyBonusCredits(),
                            zrMultiplier());
}

void ZumoraGame::collectHourlyBonus(bool notify)
{
    State::getInstance().lastHBTime = currentTime();
    addHourlyBonusCredits(notify);
    CurrentDevice::forceDispatchEvent("HOURLY_BONUS_COLLECTED");
}

void ZumoraGame::addHourlyBonusCredits(bool notify)
{
    addCredits(hourlyBonusCredits(), "BonusCollect", notify);
}

std::string ZumoraDovelGame::notificationSoundFile() { return "zk_credit_ramp_unit.caf"; }

bool ZumoraDovelGame::canOpenDailySpinOn(SceneProtocol* scene)
{
    return (scene->sceneKindMask() & SceneProtocol::lobbyKind) != 0;
}
