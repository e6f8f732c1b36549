#include "game/store/PaidPurchases.h"

#include "base/Value.h"
#include "platform/android/UserDefaults.h"

#include <algorithm>
#include <utility>

namespace {

constexpr const char* storeKey = "PaidPurchases";

constexpr std::pair<const char*, std::string IAPProduct::*> texts[] = {
    {"ProductID", &IAPProduct::productId},   {"Price", &IAPProduct::localizedPrice},
    {"Currency", &IAPProduct::currencyCode}, {"Payload", &IAPProduct::receiptCipheredPayload},
    {"Receipt", &IAPProduct::receipt},       {"PaymentId", &IAPProduct::transactionId},
    {"Token", &IAPProduct::purchaseToken},
};

ValueMap noteOf(const PaidPurchase& purchase)
{
    ValueMap note{{"Date", DateTime{purchase.product.date}},
                  {"Coins", purchase.coins},
                  {"IsCredited", purchase.isCredited}};
    for (const auto& [key, text] : texts)
        note[key] = purchase.product.*text;
    return note;
}

PaidPurchase purchaseOf(const ValueMap& note)
{
    PaidPurchase purchase;
    map_get(note, "Date", purchase.product.date);
    map_get(note, "Coins", purchase.coins);
    map_get(note, "IsCredited", purchase.isCredited);
    for (const auto& [key, text] : texts)
        map_get(note, key, purchase.product.*text);
    return purchase;
}

}

PaidPurchases::Purchase PaidPurchases::take(const IAPProduct& product, std::int64_t coins)
{
    read();
    const std::string& id = product.transactionId;
    if (!id.empty()) {
        if (processedTransactionIds.contains(id))
            return nullptr;
        // An earlier run has taken it on and didn't get to its end.
        const auto known = std::ranges::find_if(purchases, [&id](const Purchase& purchase) {
            return purchase->product.transactionId == id;
        });
        if (known != purchases.end())
            return *known;
    }
    purchases.push_back(std::make_shared<PaidPurchase>(PaidPurchase{product, coins}));
    keep();
    return purchases.back();
}

const std::vector<PaidPurchases::Purchase>& PaidPurchases::all()
{
    read();
    return purchases;
}

void PaidPurchases::setAsked(const Purchase& purchase)
{
    purchase->isAsked = true;
    processedTransactionIds.insert(purchase->product.transactionId);
}

void PaidPurchases::setCredited(const Purchase& purchase)
{
    purchase->isCredited = true;
    keep();
}

void PaidPurchases::forget(const Purchase& purchase)
{
    if (std::erase(purchases, purchase) > 0)
        keep();
}

void PaidPurchases::forgetCredited()
{
    read();
    if (std::erase_if(purchases, [](const Purchase& purchase) { return purchase->isCredited; }) > 0)
        keep();
}

void PaidPurchases::read()
{
    if (std::exchange(isRead, true))
        return;
    const Value stored = userDefaults_GetValueForKey(storeKey);
    for (const Value& note : stored.asList())
        purchases.push_back(std::make_shared<PaidPurchase>(purchaseOf(note.asMap())));
}

void PaidPurchases::keep() const
{
    ValueList notes;
    for (const Purchase& purchase : purchases)
        notes.emplace_back(noteOf(*purchase));
    userDefaults_SetValueForKey(storeKey, notes);
}
