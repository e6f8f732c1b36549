/*
 * Works on lists of purchase maps without changing them: it shortens long ones, looks purchases up
 * and adds up the money. The lists are expected in order of time, with the newest at the end.
 * Summing up drops the payment ids, so a search by id alone can miss an old purchase;
 * `hasPurchase` therefore also asks whether its date falls into a summed-up month.
 */
#include "game/store/PurchaseHistory.h"

#include "base/Lookup.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>
#include <iterator>

namespace {

constexpr const char* summedUp = "*";

std::string productOf(const Value& purchase) { return textOf(purchase.asMap(), "ProductID"); }

double dateOf(const Value& purchase) { return valueOr(purchase.asMap(), "Date", 0.0); }

using Month = std::chrono::year_month;

// Months are told apart by universal time, so that the result doesn't depend on the device's time
// zone.
Month monthOf(double date)
{
    const std::chrono::sys_seconds moment{std::chrono::seconds(Value(date).asInt64())};
    const std::chrono::year_month_day day{std::chrono::floor<std::chrono::days>(moment)};
    return day.year() / day.month();
}

// The month's first midnight on this device.
DateTime startOf(Month month)
{
    std::tm day{};
    // `std::tm` counts years from 1900 and months from 0, so May 2024 becomes 124 and 4.
    day.tm_year = static_cast<int>(month.year()) - 1900;
    day.tm_mon = static_cast<int>(static_cast<unsigned>(month.month())) - 1;
    day.tm_mday = 1;
    // Lets `mktime` find out whether summer time applies; a fixed 0 would put the midnight an hour
    // off where it does.
    day.tm_isdst = -1;
    return {static_cast<double>(std::mktime(&day))};
}

// A bonus pack has to stay as it is until its days and two more are over. Bought at 1000000.7 for
// 30 days, it can go from 1000000 + 2592000 + 172800 = 3764800 on.
bool canBeSummedUp(const Value& purchase, const PurchasePrices& prices, double now)
{
    const std::string product = productOf(purchase);
    if (product == summedUp)
        return false;
    if (!prices.isVIPBonusPack(product))
        return true;
    const int days = valueOr(purchase.asMap(), "Days", 0);
    constexpr double day = 86400;
    return now >= std::floor(dateOf(purchase)) + days * day + 2 * day;
}

}

ValueList compressPurchases(const ValueList& purchases, const PurchasePrices& prices, double now)
{
    constexpr std::ptrdiff_t mostEntries = 200;
    constexpr std::ptrdiff_t lastOnes = 100;
    if (std::ssize(purchases) <= mostEntries)
        return purchases;

    ValueList left;
    auto next = purchases.begin();
    // Each round sums up one month. With 250 ordinary entries, 60 of January and 90 of February,
    // two rounds leave 100, and the result has 102. A month that has been begun is finished even
    // where it reaches into the last hundred. The first entry of a round belongs to its own month,
    // so each round gets on.
    while (purchases.end() - next > lastOnes) {
        if (!canBeSummedUp(*next, prices, now)) {
            left.push_back(*next++);
            continue;
        }
        const Month month = monthOf(dateOf(*next));
        int count = 0;
        float spent = 0;
        double until = 0;
        for (; next != purchases.end(); ++next) {
            // A pack that still runs is passed over without ending the month; it comes to stand
            // before the month's sum.
            if (!canBeSummedUp(*next, prices, now)) {
                left.push_back(*next);
                continue;
            }
            if (monthOf(dateOf(*next)) != month)
                break;
            ++count;
            spent += static_cast<float>(prices.price(productOf(*next)));
            until = std::max(until, dateOf(*next));
        }
        left.push_back(ValueMap{{"ProductID", summedUp},
                                {"Count", count},
                                {"Spent", spent},
                                {"Date", startOf(month)},
                                {"Until", DateTime{until}}});
    }
    left.insert(left.end(), next, purchases.end());
    return left;
}

bool isPurchaseSummedUp(const ValueList& purchases, double date)
{
    // The first midnight of any device lies in the month by universal time this much later.
    constexpr double eastmost = 14 * 3600;
    return std::ranges::any_of(purchases, [date](const Value& purchase) {
        // Who buys much goes on in a month that was summed up. The backend knows whole seconds, and
        // earlier versions didn't tell the last purchase.
        const double until = std::floor(valueOr(purchase.asMap(), "Until", date)) + 1;
        // The sum's date is a local midnight. At 14 hours ahead, 1 May begins on 30 April at 10:00
        // universal time, and the added hours bring it back into May. An "Until" of 5000.4 covers
        // a date of 5000 but not 5001.
        return productOf(purchase) == summedUp && date < until
            && monthOf(dateOf(purchase) + eastmost) == monthOf(date);
    });
}

bool hasPayment(const ValueList& purchases, const std::string& transactionId)
{
    return !transactionId.empty()
        && std::ranges::any_of(purchases, [&transactionId](const Value& purchase) {
               return textOf(purchase.asMap(), "PaymentId") == transactionId;
           });
}

bool hasPurchase(const ValueList& purchases, const std::string& transactionId, double date)
{
    return hasPayment(purchases, transactionId) || isPurchaseSummedUp(purchases, date);
}

// In doubt a purchase counts as present: one whose date fits a summed-up month isn't returned,
// since its id can't be checked any more.
ValueList purchasesLackedBy(const ValueList& purchases, const ValueList& others)
{
    ValueList lacked;
    std::ranges::copy_if(others, std::back_inserter(lacked), [&purchases](const Value& other) {
        const std::string id = textOf(other.asMap(), "PaymentId");
        return !id.empty() && !hasPurchase(purchases, id, dateOf(other));
    });
    return lacked;
}

float moneySpent(const ValueList& purchases, const PurchasePrices& prices)
{
    float spent = 0;
    for (const Value& purchase : purchases) {
        auto price = static_cast<float>(prices.price(productOf(purchase)));
        // This is also how a summed-up month counts, by its noted "Spent", as long as "*" has no
        // price.
        if (price == 0)
            map_get(purchase.asMap(), "Spent", price);
        spent += price;
    }
    return spent;
}

// Entries without a price today are left out of both the sum and the count: prices of 10, 0 and 20
// give 15, not 10.
float averageSpent(const ValueList& purchases, const PurchasePrices& prices)
{
    float spent = 0;
    int count = 0;
    for (const Value& purchase : purchases) {
        const auto price = static_cast<float>(prices.price(productOf(purchase)));
        spent += price;
        count += price > 0 ? 1 : 0;
    }
    return count > 0 ? spent / static_cast<float>(count) : 0;
}

// Looks at the last entry only. A result of 0 can also mean that there is no purchase or no date.
float daysSinceLastPurchase(const ValueList& purchases, double now)
{
    if (purchases.empty() || !purchases.back().asMap().contains("Date"))
        return 0;
    return static_cast<float>((now - dateOf(purchases.back())) / 86400);
}
