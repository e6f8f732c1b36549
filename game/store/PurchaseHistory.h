#pragma once

#include "base/Value.h"

#include <functional>
#include <string>

// The player's purchases, a map for each: "ProductID", "Date", "Spent" and what else was noted.
// Old ones are summed up by month in one entry with the product "*", the number of purchases as
// "Count", the money as "Spent" and the date of the last one as "Until".

struct PurchasePrices {
    std::function<double(const std::string& productId)> price;
    std::function<bool(const std::string& productId)> isVIPBonusPack;
};

// Sums up the oldest months once there are more than 200 entries. The last hundred stay, and so do
// bonus packs that still run.
ValueList compressPurchases(const ValueList& purchases, const PurchasePrices& prices, double now);

// Whether a purchase of that time can be among the summed-up ones, where nobody can tell it any
// more.
bool isPurchaseSummedUp(const ValueList& purchases, double date);

// Whether a purchase of that id is among them; nothing has no id.
bool hasPayment(const ValueList& purchases, const std::string& transactionId);

// The same, or it can have gone into a summed-up month together with its id.
bool hasPurchase(const ValueList& purchases, const std::string& transactionId, double date);

// The others with an id that aren't among these.
ValueList purchasesLackedBy(const ValueList& purchases, const ValueList& others);

// All that the player has spent: today's price of what is still sold, else what was noted.
float moneySpent(const ValueList& purchases, const PurchasePrices& prices);
// Of the products that are still sold; 0 without any.
float averageSpent(const ValueList& purchases, const PurchasePrices& prices);
float daysSinceLastPurchase(const ValueList& purchases, double now);
