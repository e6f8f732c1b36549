/*
 * Packs the part of a reward that isn't coins into a map and writes it into the player's record
 * when the coins are paid. A spin or gift the record already has refuses the whole claim, coins
 * included; absent keys are skipped, so empty details pass. The keys stand in notes that a later
 * run may pay, so renaming one would strand those.
 */
#include "game/coins/Claims.h"

#include "base/Dates.h"
#include "base/KeptTime.h"
#include "base/Lookup.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"

namespace {

constexpr const char* spinTime = "LastDSTime";
constexpr const char* spinDays = "DSReturnDayCount";
constexpr const char* giftName = "PromoGiftCollected";
constexpr const char* points = "ZRPoints";

bool redeemDailySpin(double time, int nextDayCount)
{
    State& record = State::getInstance();
    if (record.hasSpunOn(time))
        return false;
    // A spin older than the recorded one still pays but mustn't turn the time or the day count
    // back: with day 10 recorded and day 9 owed, day 10 stays.
    if (keptTime(record.lastDSTime, currentDate()) < time) {
        record.lastDSTime = time;
        record.setDsReturnDayCount(nextDayCount);
    }
    return true;
}

bool redeemGift(const std::string& name)
{
    State& record = State::getInstance();
    if (record.hasPromoGiftCollected(name))
        return false;
    record.addPromoGiftCollected(name);
    return true;
}

}

ValueMap claims::dailySpin(double time, int nextDayCount)
{
    return {{spinTime, time}, {spinDays, nextDayCount}};
}

ValueMap claims::gift(const std::string& name) { return {{giftName, name}}; }

ValueMap claims::level(int loyaltyPoints) { return {{points, loyaltyPoints}}; }

double claims::dailySpinTime(const ValueMap& details) { return valueOr(details, spinTime, 0.0); }

bool claims::redeem(const ValueMap& details)
{
    if (details.contains(spinTime)
        && !redeemDailySpin(dailySpinTime(details), valueOr(details, spinDays, 1)))
        return false;
    if (details.contains(giftName) && !redeemGift(textOf(details, giftName)))
        return false;
    // Stands after both refusals, so a refused claim adds no points.
    if (details.contains(points))
        ZumoraGame::getInstance().addZRPoints(valueOr(details, points, 0));
    return true;
}
