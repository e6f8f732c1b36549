/*
 * Checks how a long list of purchases is shortened by summing up whole months, and how the money
 * spent is read from such lists. compressPurchases replaces the purchases of a month by one entry
 * with Count, Spent and Until; isPurchaseSummedUp later tells whether a date is covered by such an
 * entry. Prices come in from outside, as a pair of functions.
 */
#include "game/store/PurchaseHistory.h"

#include <gtest/gtest.h>

namespace {

constexpr double day = 86400;
constexpr double january = 1767225600; // 2026-01-01, by universal time
// Every product costs 2.5 here, and those with vip in their name are packs that run for a number
// of days.
const PurchasePrices prices{
    [](const std::string&) { return 2.5; },
    [](const std::string& product) { return product.find("vip") != std::string::npos; }};

ValueMap purchase(double date, const char* product = "coins1", int days = 0)
{
    return {{"ProductID", product}, {"Date", DateTime{date}}, {"Days", days}};
}

ValueList purchases(int count, double first, double step)
{
    ValueList list;
    for (int i = 0; i < count; ++i)
        list.push_back(purchase(first + i * step));
    return list;
}

int countOf(const Value& entry) { return entry.asMap().at("Count").asInt(); }

}

TEST(PurchaseHistory, AMonthIsSummedUpAsAWhole)
{
    // Up to 200 entries the list stays as it is. One more, and the whole lot, bought within 200
    // minutes of one January day, becomes a single entry.
    const ValueList many = purchases(200, january + day, 60);
    EXPECT_EQ(compressPurchases(many, prices, january + 90 * day), many);

    const ValueList summed
        = compressPurchases(purchases(201, january + day, 60), prices, january + 90 * day);
    ASSERT_EQ(summed.size(), 1u);
    EXPECT_EQ(countOf(summed[0]), 201);
    EXPECT_EQ(summed[0].asMap().at("Spent").asFloat(), 201 * 2.5f);
}

TEST(PurchaseHistory, TheLastHundredAndRunningPacksStay)
{
    ValueList many = purchases(230, january + day / 2, day); // eight months, one a day
    // Bought on 4 January for 300 days, this pack still runs on day 230, so it keeps its own entry
    // and comes before the sums.
    many.insert(many.begin() + 3, purchase(january + 3 * day, "vip7", 300));
    const ValueList summed = compressPurchases(many, prices, january + 230 * day);
    // January to May: the month in which the last hundred begin goes whole.
    ASSERT_GE(summed.size(), 6u);
    EXPECT_EQ(summed[0].asMap().at("ProductID").asString(), "vip7");
    EXPECT_EQ(countOf(summed[1]), 31);
    EXPECT_EQ(countOf(summed[2]), 28);
    int all = 0;
    // An entry without Count is a single purchase; together they must still be all 231.
    for (const Value& entry : summed)
        all += entry.asMap().contains("Count") ? countOf(entry) : 1;
    EXPECT_EQ(all, 231);
    // Summing up again a day later must not change what is already summed up.
    EXPECT_EQ(compressPurchases(summed, prices, january + 231 * day), summed);

    // Nine days after a pack of seven days it is one of the others.
    ValueList old = purchases(201, january + day, 60);
    old[0] = purchase(january + day, "vip7", 7);
    // The pack ends on day 8 but keeps its own entry for two more days, up to the last second
    // before day 10.
    EXPECT_EQ(compressPurchases(old, prices, january + 10 * day - 1).size(), 2u);
    EXPECT_EQ(compressPurchases(old, prices, january + 10 * day).size(), 1u);
}

TEST(PurchaseHistory, ASummedUpMonthIsKnownInEveryTimeZone)
{
    // Day 59 begins on 1 March by universal time, while it is still 28 February in Pago Pago. The
    // months must not follow the zone of the device, or a player who travels would find purchases
    // in another month.
    for (const char* zone : {"UTC", "Pacific/Kiritimati", "Pacific/Pago_Pago"}) {
        setenv("TZ", zone, 1);
        tzset();
        const ValueList summed
            = compressPurchases(purchases(201, january + 40 * day, 60), prices, january + 90 * day);
        EXPECT_TRUE(isPurchaseSummedUp(summed, january + 35 * day)) << zone;
        EXPECT_FALSE(isPurchaseSummedUp(summed, january + 30 * day)) << zone;
        EXPECT_FALSE(isPurchaseSummedUp(summed, january + 59 * day)) << zone;
    }
    setenv("TZ", "UTC", 1);
    tzset();
}

TEST(PurchaseHistory, WhatIsBoughtAfterTheSummingUpIsNotInTheSum)
{
    ValueList summed
        = compressPurchases(purchases(201, january + day, 60), prices, january + 90 * day);
    // The last of 201 purchases, 60 seconds apart, comes 200 steps after the first.
    const double last = january + day + 200 * 60;
    EXPECT_TRUE(isPurchaseSummedUp(summed, last));
    EXPECT_FALSE(isPurchaseSummedUp(summed, last + 60));

    ValueMap ofEarlierVersion = summed[0].asMap();
    // Without Until the entry stands for its whole month, so even a later purchase in it counts as
    // summed up.
    ofEarlierVersion.erase("Until");
    EXPECT_TRUE(isPurchaseSummedUp({ofEarlierVersion}, last + 60)) << "nobody can tell";
}

TEST(PurchaseHistory, TheMoneyIsCountedAtTodaysPrices)
{
    const PurchasePrices priced{
        [](const std::string& product) { return product == "coins2" ? 4.99 : 0; },
        prices.isVIPBonusPack};
    const ValueList list{ValueMap{{"ProductID", "coins2"}, {"Spent", 3.99}},
                         ValueMap{{"ProductID", "*"}, {"Spent", 10.0f}}, purchase(january),
                         "damaged"};
    // coins2 counts with 4.99, not with the 3.99 once paid, and the summed-up entry with its own
    // 10. coins1 has no price here and the damaged entry is passed over. The average is that of
    // coins2 alone.
    EXPECT_FLOAT_EQ(moneySpent(list, priced), 14.99f);
    EXPECT_FLOAT_EQ(averageSpent(list, priced), 4.99f);
    EXPECT_EQ(averageSpent({}, priced), 0);

    EXPECT_EQ(daysSinceLastPurchase(list, january + day), 0) << "the last one has no date";
    EXPECT_EQ(daysSinceLastPurchase({purchase(january)}, january + 1.5 * day), 1.5f);
}
