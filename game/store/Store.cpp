// The store: its products and prices, and the way of a purchase until it is paid.

#include "platform/android/Store.h"

#include "edition/AppInfo.h"
#include "game/ZumoraGame.h"
#include "game/record/State.h"
#include "game/store/PromisedCoins.h"
#include "game/store/PurchaseHistory.h"
#include "platform/android/ActivityIndicator.h"
#include "platform/android/AlertView.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/IAPProduct.h"
#include "remote/Defaults.h"
#include "shell/PopUpManager.h"
#include "stage/Events.h"
#include "stage/Timers.h"
#include "stage/device/View.h"
#include "ui/text/FillText.h"

#include <algorithm>
#include <iterator>

namespace {

// The texts of an alert have one beginning.
void tellPlayer(const std::string& what)
{
    // "IAP_RESTORED", for example, asks for the texts IAP_RESTORED_TITLE, IAP_RESTORED_MESSAGE and
    // IAP_RESTORED_BUTTON, so a new name needs all three.
    showNotice(what + "_TITLE", what + "_MESSAGE", what + "_BUTTON");
}

}

// --- products and prices

// Asks again and again, ever more rarely, until the store has answered.
void ZumoraGame::requestProductsInfo()
{
    if (!storeActivityIndicator) {
        const stage::Size window = stage::view().getDesignSize();
        storeActivityIndicator
            = std::make_unique<ActivityIndicator>(stage::Vec2{window.width / 2, window.height / 2});
    }
    // This ends the chain of tries: the timer set by the last one still fires after the answer has
    // come, and stops here.
    if (productsReceived)
        return;
    iaps_refresh();
    // The wait after each try; the last entry holds for all later ones. Counted from the first
    // call, tries come after 0, 10, 20, 30, 60, 90 and 120 seconds, and then once a minute.
    constexpr float delays[] = {10, 10, 10, 30, 30, 30, 60};
    const int attempt = productRequests++;
    stage::timers().setOnce(this, fillText("ZumoraGame::onProductRequestFailure_%02d", {attempt}),
                            delays[std::min<std::size_t>(attempt, std::size(delays) - 1)],
                            [this] { requestProductsInfo(); });
}

void ZumoraGame::onProductRequestSuccess(const std::vector<IAPProduct>&)
{
    runOnMainThread([this] {
        // Only the first answer announces the products. The list itself isn't kept here: prices
        // and purchases look a product up with getIAPProduct().
        if (std::exchange(productsReceived, true))
            return;
        CurrentDevice::forceDispatchEvent("IAP_CHANGED");
        PopUpManager::getInstance().setConditionsFulfilled("Campaign", true);
    });
}

// Nothing to do, since requestProductsInfo() sets its next try when it asks. A failure and a
// silence are thus treated alike.
void ZumoraGame::onProductRequestFailure(const std::string&) {}

bool ZumoraGame::checkBeforeBuy(bool showAlert)
{
    if (!productsReceived && showAlert)
        showNotice("", "STOREKIT_NOT_READY_MESSAGE", "STOREKIT_NOT_READY_BUTTON");
    return productsReceived;
}

std::string ZumoraGame::formattedPriceForProductId(const std::string& productId)
{
    // Empty until the products have come, and for a product that the store doesn't know.
    IAPProduct product;
    return productsReceived && getIAPProduct(productId, product) ? product.localizedPrice
                                                                 : std::string();
}

double ZumoraGame::priceValue(const std::string& productId)
{
    return AppInfo::getInstance().priceValue(productId);
}

bool ZumoraGame::isVIPBonusPack(const std::string& productId)
{
    return productId.find("vip") != std::string::npos;
}

// --- buying

void ZumoraGame::buyProduct(const std::string& productId, std::int64_t coinsShown)
{
    IAPProduct product;
    // The order matters: the first check may show the alert, and the last one fills `product`,
    // which the promise below needs.
    if (!checkBeforeBuy(true) || !checkInAppPurchasesAllowed()
        || !getIAPProduct(productId, product))
        return;
    // The larger amount counts: if the product gives 1000 coins and the screen showed 1500, 1500
    // are promised. Promise, flag and wait all come before the purchase starts, so any answer
    // finds them in place.
    promiseCoins(productId, std::max(getProductAmount(product), coinsShown));
    purchaseInProgress = true;
    waitForIAPTransaction();
    iaps_purchase(productId);
}

void ZumoraGame::restorePurchases() { iaps_restore(); }

void ZumoraGame::waitForIAPTransaction()
{
    // The player's input stays off until storeHasAnswered() runs, so each way a purchase can end
    // has to call it.
    waitingForStoreTransaction = true;
    stage::events().setEnabled(false);
}

void ZumoraGame::finishIAPTransactionWait()
{
    // Input is switched on again only if a wait had switched it off. An answer to
    // restorePurchases(), which starts no wait, or a second answer changes nothing.
    if (std::exchange(waitingForStoreTransaction, false))
        stage::events().setEnabled(true);
}

void ZumoraGame::storeHasAnswered()
{
    finishIAPTransactionWait();
    purchaseInProgress = false;
}

void ZumoraGame::onSuccess(const IAPProduct& product)
{
    // The product is copied into the closure, because the reference may be gone when the main
    // thread gets to it.
    runOnMainThread([this, product] {
        storeHasAnswered();
        processTransaction(product);
    });
}

void ZumoraGame::onPending()
{
    runOnMainThread([this] {
        storeHasAnswered();
        // A pending purchase may still be paid, so its promise is kept for later, where
        // onFailure() takes it back.
        promiseCoinsForLater();
        tellPlayer("IAP_TRANSACTION_PENDING");
    });
}

void ZumoraGame::onFailure(const std::string&)
{
    runOnMainThread([this] {
        storeHasAnswered();
        takeBackPromise();
        tellPlayer("IAP_TRANSACTION_FAILED");
    });
}

void ZumoraGame::onRestored(const IAPProduct& product)
{
    runOnMainThread([this, product] {
        const bool isKept = AppInfo::getInstance().isNonConsumable(product.productId);
        // Products that are used up come back only if bought on or after the date from the
        // defaults; non-consumable ones come back whatever their age, and without an alert.
        if (!isKept && product.date < Defaults::getInstance().iapRestoreSinceDate())
            return;
        // Nobody knows any more which purchases were summed up: he has had those coins.
        if (isKept || !isPurchaseSummedUp(State::getInstance().iapsBought, product.date))
            processTransaction(product);
        if (!isKept)
            tellPlayer("IAP_RESTORED");
    });
}

void ZumoraGame::onRestoreComplete(bool, const std::string&)
{
    runOnMainThread([this] { storeHasAnswered(); });
}

// --- what the player has spent

PurchasePrices ZumoraGame::purchasePrices()
{
    return {[this](const std::string& product) { return priceValue(product); }, isVIPBonusPack};
}

float ZumoraGame::moneySpent()
{
    // Without the leading "::" the name would mean this method, which hides the free function.
    return ::moneySpent(State::getInstance().iapsBought, purchasePrices());
}

float ZumoraGame::avgSpentByIAP()
{
    return averageSpent(State::getInstance().iapsBought, purchasePrices());
}

float ZumoraGame::daysSinceLastIAP()
{
    return daysSinceLastPurchase(State::getInstance().iapsBought, currentTime());
}

float ZumoraGame::daysSinceInstall()
{
    const ParseHandle user = State::getInstance().parseState();
    // A day has 86400 seconds, so 172800 seconds since the user was created give 2. Without a user
    // the answer is 0, the same as on the day of the install.
    return user ? static_cast<float>((currentTime() - parse_GetObjectCreatedAt(user)) / 86400) : 0;
}
