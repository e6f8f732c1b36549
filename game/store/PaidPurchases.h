#pragma once

#include "game/record/KeptList.h"
#include "platform/android/IAPProduct.h"

#include <cstdint>
#include <memory>
#include <set>
#include <string>
#include <vector>

// A purchase on its way from the payment to the player's coins.
struct PaidPurchase {
    IAPProduct product;
    std::int64_t coins = 0; // what it was worth when he paid
    bool isCredited = false; // his record on this device has them
    bool isAsked = false; // in this run the backend has been asked whether it is genuine
};

// Keeps every paid purchase on the device until the backend has refused it or has the player's
// record with its coins. Whatever ends the game before that, the next run goes on from here.
class PaidPurchases {
public:
    using Purchase = std::shared_ptr<PaidPurchase>;

    PaidPurchases();

    // Takes on what the store has handed over. Null when this run has done so before.
    Purchase take(const IAPProduct& product, std::int64_t coins);
    const std::vector<Purchase>& all() const { return purchases.entries(); }
    void setAsked(const Purchase& purchase);
    void setCredited(const Purchase& purchase);
    void forget(const Purchase& purchase);
    // The record that had their coins is gone for good.
    void forgetCredited();

private:
    KeptList<Purchase> purchases;
    std::set<std::string> processedTransactionIds;
};
