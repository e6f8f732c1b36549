/*
 * Keeps the paid purchases in a `KeptList`, which turns them into maps and back with `noteOf` and
 * `purchaseIn`. A purchase enters with `take`, is marked by `setAsked` and `setCredited`, and
 * leaves with `forget` or `forgetCredited`. The entries are shared pointers, so a caller that
 * holds one sees the marks that are set on it later. The ids of those already asked about are
 * known to this run only.
 */
#include "game/store/PaidPurchases.h"

#include "base/Dates.h"
#include "base/Value.h"
#include "game/store/PromisedCoins.h"

#include <algorithm>
#include <utility>

namespace {

using Purchase = PaidPurchases::Purchase;
using Purchases = std::vector<Purchase>;

// Both directions go through this table, so a text added here is written and read alike. A changed
// key would no longer find what is already on the device.
constexpr std::pair<const char*, std::string IAPProduct::*> texts[] = {
    {"ProductID", &IAPProduct::productId},   {"Price", &IAPProduct::localizedPrice},
    {"Currency", &IAPProduct::currencyCode}, {"Payload", &IAPProduct::receiptCipheredPayload},
    {"Receipt", &IAPProduct::receipt},       {"PaymentId", &IAPProduct::transactionId},
    {"Token", &IAPProduct::purchaseToken},
};

// `isAsked` is left out on purpose of the note: after a restart the purchase has to be asked about
// again.
ValueMap noteOf(const Purchase& purchase)
{
    ValueMap note{{"Date", DateTime{purchase->product.date}},
                  {"Coins", purchase->coins},
                  {"IsCredited", purchase->isCredited}};
    for (const auto& [key, text] : texts)
        note[key] = purchase->product.*text;
    return note;
}

Purchase purchaseIn(const ValueMap& note)
{
    auto purchase = std::make_shared<PaidPurchase>();
    map_get(note, "Date", purchase->product.date);
    map_get(note, "Coins", purchase->coins);
    map_get(note, "IsCredited", purchase->isCredited);
    for (const auto& [key, text] : texts)
        map_get(note, key, purchase->product.*text);
    return purchase;
}

}

PaidPurchases::PaidPurchases(): purchases("PaidPurchases", purchaseIn, noteOf) {}

Purchase PaidPurchases::take(const IAPProduct& product, std::int64_t coins)
{
    const std::string& id = product.transactionId;
    if (!id.empty()) {
        // Ids get here in `setAsked`, not in `take`. Without an id neither check applies, and the
        // purchase is taken on as a new one.
        if (processedTransactionIds.contains(id))
            return nullptr;
        // An earlier run has taken it on and didn't get to its end.
        const auto known = std::ranges::find_if(all(), [&id](const Purchase& purchase) {
            return purchase->product.transactionId == id;
        });
        if (known != all().end())
            return *known;
    }
    // The better offer wins: 500 coins now and 800 promised give 800. This uses the promise up, so
    // the purchase must be written with the result.
    const auto purchase = std::make_shared<PaidPurchase>(
        PaidPurchase{product, std::max(coins, takePromisedCoins(product.productId))});
    purchases.change([&purchase](Purchases& kept) { kept.push_back(purchase); });
    return purchase;
}

void PaidPurchases::setAsked(const Purchase& purchase)
{
    purchase->isAsked = true;
    processedTransactionIds.insert(purchase->product.transactionId);
}

void PaidPurchases::setCredited(const Purchase& purchase)
{
    // The entry is changed through its pointer, not in the list; going through `change` is what
    // includes the new values in the kept list.
    purchases.change([&purchase](Purchases&) {
        purchase->isCredited = true;
        purchase->product.date = currentDate(); // as in the record: the store's clock can differ
    });
}

void PaidPurchases::forget(const Purchase& purchase)
{
    purchases.change([&purchase](Purchases& kept) { std::erase(kept, purchase); });
}

void PaidPurchases::forgetCredited()
{
    purchases.change([](Purchases& kept) {
        std::erase_if(kept, [](const Purchase& purchase) { return purchase->isCredited; });
    });
}
