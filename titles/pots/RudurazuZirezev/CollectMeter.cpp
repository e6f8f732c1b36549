/*
 * Keeps both counts in the title's stored state and not in members, so each reading is fetched
 * anew and add writes back what it raised. readDefinition must come first, since its limits serve
 * until some are stored. From then on a changed definition takes effect only when the meter is
 * emptied.
 */
#include "titles/pots/RudurazuZirezev/CollectMeter.h"

#include "slot/engine/Capped.h"
#include "slot/machine/definition/Definition.h"
#include "titles/common/StoredState.h"

#include <algorithm>

float CollectMeter::Reading::share() const
{
    // 40 of 100 coins and 900 of 1000 bets give 0.9.
    return std::clamp(std::max(static_cast<float>(coins) / static_cast<float>(maxCoins),
                               static_cast<float>(bets) / static_cast<float>(maxBets)),
                      0.01f, 1.0f);
}

void CollectMeter::readDefinition(const Definition& definition)
{
    fresh = {.maxCoins = definition.whole("CoinsToAccumulate", Definition::positive),
             .maxBets = definition.whole("BetToAccumulate", Definition::positive)};
}

CollectMeter::Reading CollectMeter::reading() const
{
    // Missing limits read as 0 and give way to the defined ones, which also keeps share from
    // dividing by 0.
    const int maxCoins = storedValue(title, "max_coins").asInt();
    const std::int64_t maxBets = storedValue(title, "max_bet").asInt64();
    return {.coins = std::max(storedValue(title, "accumulated_coins").asInt(), 0),
            .bets = std::max<std::int64_t>(storedValue(title, "accumulated_bet").asInt64(), 0),
            .maxCoins = maxCoins > 0 ? maxCoins : fresh.maxCoins,
            .maxBets = maxBets > 0 ? maxBets : fresh.maxBets};
}

CollectMeter::Reading CollectMeter::add(int coins, int bet)
{
    Reading now = reading();
    now.coins = cappedSum(now.coins, coins);
    now.bets = cappedSum(now.bets, std::int64_t{bet});
    store(now);
    return now;
}

void CollectMeter::store(const Reading& reading)
{
    storeValue(title, "accumulated_coins", reading.coins);
    storeValue(title, "accumulated_bet", reading.bets);
    storeValue(title, "max_coins", reading.maxCoins);
    storeValue(title, "max_bet", reading.maxBets);
}
