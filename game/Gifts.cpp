#include "game/ZumoraDovelGame.h"

std::pair<int, std::int64_t> ZumoraGame::currentLoyaltyGiftIndex() { return {-1, 0}; }

void ZumoraDovelGame::showLoyalCustomerGiftDialogWithCoins(std::int64_t) {}
