// Gifts for loyal customers: coins for whoever has spent enough, see LoyaltyGifts.h.

#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"
#include "game/loyalty/LoyaltyGifts.h"
#include "remote/Defaults.h"

std::pair<int, std::int64_t> ZumoraGame::currentLoyaltyGiftIndex()
{
    const ValueMap& gifts = Defaults::getInstance().loyaltyGifts();
    if (loyaltyGiftRules.empty()) { // what was read holds until the game ends
        std::string rules;
        map_get(gifts, "Rules", rules);
        loyaltyGiftRules = readLoyaltyGiftRules(rules);
    }
    if (!loyaltyGiftRules.empty())
        return reachedGift(loyaltyGiftRules, moneySpent());

    std::vector<float> limits;
    std::vector<std::int64_t> coins;
    map_get(gifts, "SpendLimits", limits);
    map_get(gifts, "Credits", coins);
    return reachedGift(limits, coins, moneySpent());
}

bool ZumoraDovelGame::showLoyalCustomerGiftDialogWithCoins(OwedCoins coins)
{
    return screens::showLoyalCustomerGift(coins);
}
