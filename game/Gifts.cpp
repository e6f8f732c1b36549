/*
 * Reports no current loyalty gift, with -1 as its index, and hands a loyal customer's coins to
 * their dialog.
 */
#include "game/Screens.h"
#include "game/ZumoraDovelGame.h"

std::pair<int, std::int64_t> ZumoraGame::currentLoyaltyGiftIndex() { return {-1, 0}; }

bool ZumoraDovelGame::showLoyalCustomerGiftDialogWithCoins(std::int64_t coins)
{
    return screens::showLoyalCustomerGift(coins);
}
