#pragma once

#include <string>

// A product of the store with its price in the player's money, and the receipt of its last
// purchase.
struct IAPProduct {
    std::string productId;
    std::string localizedPrice;
    std::string currencyCode;
    std::string receiptCipheredPayload;
    std::string receipt;
    std::string transactionId;
    std::string purchaseToken;
    double date = 0; // of the purchase, seconds since 1970
    bool completed = true; // false while the purchase is pending
    bool acknowledged = false;
};
