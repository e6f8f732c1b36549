/*
 * Answers the game's store questions with little more than fixed values: buying, restoring and the
 * store's callbacks do nothing here, and the spending figures are zero. A product's price comes
 * from AppInfo, and a VIP pack is told by its id. Ending a wait for a transaction clears its flag
 * and turns input on.
 */
#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "stage/Events.h"

void ZumoraGame::requestProductsInfo() {}
bool ZumoraGame::checkBeforeBuy(bool) { return productsReceived; }
std::string ZumoraGame::formattedPriceForProductId(const std::string&) { return {}; }
double ZumoraGame::priceValue(const std::string& productId)
{
    return AppInfo::getInstance().priceValue(productId);
}
bool ZumoraGame::isVIPBonusPack(const std::string& productId)
{
    // The match is case-sensitive and may stand anywhere in the id: "pack_vip_1" counts,
    // "pack_VIP_1" doesn't.
    return productId.find("vip") != std::string::npos;
}
void ZumoraGame::buyProduct(const std::string&) {}
void ZumoraGame::restorePurchases() {}
void ZumoraGame::waitForIAPTransaction() {}
void ZumoraGame::finishIAPTransactionWait()
{
    waitingForStoreTransaction = false;
    stage::events().setEnabled(true);
}
float ZumoraGame::moneySpent() { return 0; }
float ZumoraGame::avgSpentByIAP() { return 0; }
float ZumoraGame::daysSinceLastIAP() { return 0; }
float ZumoraGame::daysSinceInstall() { return 0; }
void ZumoraGame::onSuccess(const IAPProduct&) {}
void ZumoraGame::onPending() {}
void ZumoraGame::onFailure(const std::string&) {}
void ZumoraGame::onRestored(const IAPProduct&) {}
void ZumoraGame::onProductRequestSuccess(const std::vector<IAPProduct>&) {}
void ZumoraGame::onProductRequestFailure(const std::string&) {}
void ZumoraGame::onRestoreComplete(bool, const std::string&) {}
