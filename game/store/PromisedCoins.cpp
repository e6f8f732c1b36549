/*
 * Keeps the promises as a list on the device, in the order in which they were made; nothing stays
 * in memory between calls. `promiseCoinsForLater` and `takeBackPromise` work on the last entry, so
 * they must follow the `promiseCoins` they belong to. `takePromisedCoins` leaves synchronising to
 * its caller, who has the purchase to write as well.
 */
#include "game/store/PromisedCoins.h"

#include "game/record/KeptList.h"

#include <algorithm>

namespace {

struct Promise {
    std::string productId;
    std::int64_t coins = 0;
    bool isForLater = false;
};
using Promises = std::vector<Promise>;

ValueMap noteOf(const Promise& promise)
{
    return {{"ProductID", promise.productId},
            {"Coins", promise.coins},
            {"IsForLater", promise.isForLater}};
}

Promise promiseIn(const ValueMap& note)
{
    Promise promise;
    map_get(note, "ProductID", promise.productId);
    map_get(note, "Coins", promise.coins);
    map_get(note, "IsForLater", promise.isForLater);
    return promise;
}

template<class Change>
void change(const Change& apply)
{
    KeptList<Promise>("PromisedCoins", promiseIn, noteOf).change(apply);
}

}

void promiseCoins(const std::string& productId, std::int64_t coins)
{
    // A promise for later survives a new one for the same product, so a product can have two
    // entries.
    change([&](Promises& promises) {
        std::erase_if(promises, [&productId](const Promise& earlier) {
            return earlier.productId == productId && !earlier.isForLater;
        });
        promises.push_back({productId, coins});
    });
    userDefaults_Synchronize();
}

void promiseCoinsForLater()
{
    change([](Promises& promises) {
        if (!promises.empty())
            promises.back().isForLater = true;
    });
    userDefaults_Synchronize();
}

void takeBackPromise()
{
    change([](Promises& promises) {
        if (!promises.empty() && !promises.back().isForLater)
            promises.pop_back();
    });
    userDefaults_Synchronize();
}

std::int64_t takePromisedCoins(const std::string& productId)
{
    std::int64_t coins = 0;
    change([&](Promises& promises) {
        // The earliest entry goes first: with 800 for later and then 500, the first payment takes
        // 800 and the next one 500.
        const auto promise = std::ranges::find(promises, productId, &Promise::productId);
        if (promise == promises.end())
            return;
        coins = promise->coins;
        promises.erase(promise);
    });
    return coins;
}
