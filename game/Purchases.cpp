/*
 * The purchase hooks do nothing: product amounts are 0, nothing is credited.
 */
#include "game/ZumoraDovelGame.h"

void ZumoraGame::processTransaction(const IAPProduct&) {}

std::int64_t ZumoraDovelGame::getProductAmount(const IAPProduct&) { return 0; }
void ZumoraDovelGame::creditPurchase(const IAPProduct&, std::int64_t, PurchaseValidationResult) {}
