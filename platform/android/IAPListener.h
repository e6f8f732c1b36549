#pragma once

#include <string>
#include <vector>

struct IAPProduct;

// Hears what the store answers.
class IAPListener {
public:
    virtual void onSuccess(const IAPProduct& product) = 0; // a completed purchase
    virtual void onPending() = 0; // it will be completed later
    virtual void onFailure(const std::string& error) = 0;
    virtual void onRestored(const IAPProduct& product) = 0; // once for each completed receipt
    virtual void onProductRequestSuccess(const std::vector<IAPProduct>& products) = 0;
    virtual void onProductRequestFailure(const std::string& error) = 0;
    virtual void onRestoreComplete(bool succeeded, const std::string& error) = 0; // last of all

protected:
    ~IAPListener() = default;
};
