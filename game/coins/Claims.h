#pragma once

#include "base/Value.h"

#include <string>

// What comes along with coins that are owed: the rest of the reward, and whatever forbids the next
// one. It belongs into the player's record exactly when the coins do. That record can be exchanged
// for another device's while they are still owed, so all this stands in the details of their
// `OwedCoins`.
namespace claims {

ValueMap dailySpin(double time, int nextDayCount);
ValueMap gift(const std::string& name);
ValueMap level(int loyaltyPoints);

// When the daily wheel was spun for coins with these details; 0 when they are for something else.
double dailySpinTime(const ValueMap& details);

// Takes the details over into the record; the coins follow, and are saved with it. False when the
// player has had them on another device.
bool redeem(const ValueMap& details);

}
