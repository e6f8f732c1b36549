// Zumora Rewards: points, statuses and what they are worth.

#include "game/ZumoraDovelGame.h"
#include "game/loyalty/Rewards.h"
#include "game/record/State.h"
#include "platform/android/CurrentDevice.h"
#include "remote/Defaults.h"
#include "slot/engine/Capped.h"

#include <algorithm>
#include <iterator>

int ZumoraGame::zrPoints() const { return State::getInstance().zrPoints; }

int ZumoraGame::zrStatus()
{
    return rewardsStatus(zrPoints(), Defaults::getInstance().zumoraRewardsLimits());
}

std::string ZumoraGame::zrStatusName(int status)
{
    static constexpr const char* names[] = {"bronze", "silver", "gold", "platinum", "titanium"};
    // Statuses outside the list take the nearest name: -1 is bronze, 7 is titanium.
    return names[std::clamp<int>(status, 0, std::size(names) - 1)];
}

void ZumoraGame::addZRPoints(int points)
{
    // Must be read before the points change, since the status is worked out anew from the stored
    // points each time.
    const int oldStatus = zrStatus();
    State::getInstance().zrPoints = cappedSum(zrPoints(), points);
    const int newStatus = zrStatus();
    CurrentDevice::forceDispatchEvent("ZR_CHANGED");
    // A rise over several statuses at once shows one dialog; points that leave the status alone
    // show none.
    if (newStatus > oldStatus)
        showNewStatusDialog();
}

float ZumoraGame::statusMultiplier(int status)
{
    const auto& multipliers = Defaults::getInstance().zumoraRewardsMultipliers();
    // Without multipliers, coins stay as they are. The clamp below also needs at least one entry,
    // or its upper bound would be under its lower.
    if (multipliers.empty())
        return 1;
    // Where the list is shorter than the statuses, its last multiplier serves all higher ones.
    return multipliers[std::clamp<int>(status, 0, static_cast<int>(multipliers.size()) - 1)];
}

float ZumoraGame::zrMultiplier() { return statusMultiplier(zrStatus()); }

std::vector<std::int64_t> ZumoraGame::iapZRCredits()
{
    Defaults& tuning = Defaults::getInstance();
    return packCoins(tuning.iapCredits(), tuning.iapsMultiplier(), zrMultiplier());
}

// The new status is seen in the top bar.
void ZumoraDovelGame::showNewStatusDialog() {}
