#pragma once

#include <cstdint>
#include <string>

// The coins that a product showed when the player went to pay for it. He gets no fewer, also when a
// sale ends before the store hands the product over, be it in this run or a later one.

// The latest promise for a product counts.
void promiseCoins(const std::string& productId, std::int64_t coins);
// That one holds until he has paid, whatever else he buys before.
void promiseCoinsForLater();
// He didn't buy it after all.
void takeBackPromise();
// The player has paid; 0 when nothing was promised. His purchase is to be written with this.
std::int64_t takePromisedCoins(const std::string& productId);
