#include "game/coins/Claims.h"

#include "base/Dates.h"
#include "base/KeptTime.h"
#include "base/Lookup.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"

#include <cmath>

namespace {

constexpr const char* spinTime = "LastDSTime";
constexpr const char* spinDays = "DSReturnDayCount";
constexpr const char* giftName = "PromoGiftCollected";
constexpr const char* points = "ZRPoints";

bool redeemDailySpin(double time, int nextDayCount)
{
    State& record = State::getInstance();
    const double last = keptTime(record.lastDSTime, currentDate());
    const bool isKnown = std::abs(last - time) < 1;
    if (!isKnown && dayNumber(last) == dayNumber(time))
        return false;
    if (last < time) {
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

bool claims::redeem(const ValueMap& details)
{
    if (details.contains(spinTime)
        && !redeemDailySpin(valueOr(details, spinTime, 0.0), valueOr(details, spinDays, 1)))
        return false;
    if (details.contains(giftName) && !redeemGift(textOf(details, giftName)))
        return false;
    if (details.contains(points))
        ZumoraGame::getInstance().addZRPoints(valueOr(details, points, 0));
    return true;
}
