// From a paid purchase to the player's coins.

#include "base/Dates.h"
#include "base/Lookup.h"
#include "edition/AppInfo.h"
#include "game/ZumoraDovelGame.h"
#include "game/loyalty/Rewards.h"
#include "game/record/State.h"
#include "game/store/PurchaseHistory.h"
#include "platform/android/AlertView.h"
#include "platform/android/Analytics.h"
#include "platform/android/CurrentDevice.h"
#include "platform/android/UserDefaults.h"
#include "remote/CampaignManager.h"
#include "remote/Defaults.h"
#include "shell/scenes/SceneProtocol.h"
#include "slot/engine/Capped.h"
#include "slot/engine/Game.h"
#include "ui/text/FillText.h"
#include "ui/text/LocalizedString.h"

namespace {

// Other values, such as 1, ask the backend too but credit the purchase even when it is invalid,
// marked as `PurchaseInvalid`.
enum ValidationMethod { CreditUnseen = 0, RefuseInvalid = 2 };

constexpr int coinPack = 0;
constexpr const char* giftSource = "LoyaltyGift";

bool isCoinPack(const IAPProduct& product)
{
    return AppInfo::getIAPType(product.productId) == coinPack;
}

void tellRefused()
{
    showNotice("IAP_TRANSACTION_INVALID_TITLE",
               fillText(LocalizedString("IAP_TRANSACTION_INVALID_MESSAGE"),
                        {AppInfo::getInstance().supportEmail}),
               "IAP_TRANSACTION_INVALID_BUTTON");
}

}

// The way of a purchase: `take` notes it on the device, `validatePurchase` has it judged,
// `creditTransaction` gives the coins, and `savePurchase` drops the note once the backend has the
// record. A payment that is already in the record, or was asked about in this run, ends here.
void ZumoraGame::processTransaction(const IAPProduct& product)
{
    if (hasPayment(State::getInstance().iapsBought, product.transactionId))
        return;
    if (const auto purchase = paidPurchases.take(product, getProductAmount(product))) {
        userDefaults_Synchronize(); // once that has worked the store forgets it
        validatePurchase(purchase);
    }
}

// Goes on where an earlier run has ended, or where the player's record has been exchanged for one
// from another device that doesn't know of the purchase.
void ZumoraGame::resumePurchases()
{
    const ValueList& bought = State::getInstance().iapsBought;
    // Goes through a copy, because the calls below can remove entries from the list.
    for (const auto& purchase : std::vector(paidPurchases.all())) {
        const IAPProduct& product = purchase->product;
        // For a credited purchase a summed-up month is proof enough that the record has it. One
        // that wasn't credited needs its own id there, or a mere match of dates would cost the
        // player his coins. If it was asked about and isn't credited yet, nothing happens, as the
        // answer is still to come.
        if (purchase->isCredited ? hasPurchase(bought, product.transactionId, product.date)
                                 : hasPayment(bought, product.transactionId))
            savePurchase(purchase);
        else if (purchase->isCredited)
            creditTransaction(purchase, PurchaseNotValidated);
        else if (!purchase->isAsked)
            validatePurchase(purchase);
    }
}

void ZumoraGame::validatePurchase(const PaidPurchases::Purchase& purchase)
{
    // Comes before the question, so that neither `take` nor `resumePurchases` starts a second one
    // while the answer is on its way.
    paidPurchases.setAsked(purchase);
    const int method = Defaults::getInstance().purchaseValidationMethod();
    if (method == CreditUnseen) {
        creditTransaction(purchase, PurchaseNotValidated);
        return;
    }
    // The lambda holds its own pointer to the purchase, which thus outlives this call. An error is
    // no verdict: the player has paid and gets his coins, noted as not validated.
    const auto answered = [this, purchase, method](ParseHandle answer, const ParseError* error) {
        if (error) {
            parse_log(error, "ZumoraGame::processTransaction");
            creditTransaction(purchase, PurchaseNotValidated);
            return;
        }
        const bool isValid = parse_AsValue(answer).asBool();
        if (isValid || method != RefuseInvalid) {
            creditTransaction(purchase, isValid ? PurchaseValid : PurchaseInvalid);
            return;
        }
        // Only a clear refusal drops the purchase uncredited. Its id stays among those processed,
        // so the same transaction isn't taken on again in this run.
        paidPurchases.forget(purchase);
        userDefaults_Synchronize();
        tellRefused();
    };
    parse_CallFunc("validateAndRegisterIAP", receiptOf(*purchase), answered);
}

// Describes the purchase as it is before crediting. "credits" is therefore worked out in advance:
// 1000 coins and a pack of 500 give 1500, while a product that isn't a coin pack leaves 1000.
ValueMap ZumoraGame::receiptOf(const PaidPurchase& purchase)
{
    const IAPProduct& product = purchase.product;
    const SceneProtocol* scene = SceneProtocol::runningScene();
    const bool isPlaying = scene && (scene->sceneKindMask() & SceneProtocol::gameKind) != 0;
    ValueMap receipt{
        {"store", CurrentDevice::store()},
        {"platform", CurrentDevice::platform()},
        {"deviceModel", CurrentDevice::deviceModel()},
        {"deviceFamily", CurrentDevice::deviceFamily()},
        {"appVersion", AppInfo::getInstance().appVersion},
        {"receipt", product.receipt},
        {"receiptCipheredPayload", product.receiptCipheredPayload},
        {"transactionId", product.transactionId},
        {"productId", product.productId},
        {"price", priceValue(product.productId)},
        {"localPrice", product.localizedPrice},
        {"localCurrencyCode", product.currencyCode},
        {"localDate", toUTCDate(product.date)},
        {"amount", purchase.coins},
        {"ZRMultiplier", zrMultiplier()},
        {"IAPsMultiplier", Defaults::getInstance().iapsMultiplier()},
        {"credits",
         cappedSum(Game::sharedGame().credits(),
                   isCoinPack(product) ? purchase.coins : std::int64_t{0})},
        {"validate", true},
        {"game", isPlaying ? shortNameForGame(currentGame) : "*"},
        {"test", false},
    };
    const std::string campaign = CampaignManager::getInstance().campaignAffectingProduct(
        product.productId, purchase.coins);
    if (!campaign.empty())
        receipt["campaign"] = campaign;
    return receipt;
}

void ZumoraGame::creditTransaction(const PaidPurchases::Purchase& purchase,
                                   PurchaseValidationResult result)
{
    // A copy, since `setCredited` changes the date in the shared purchase; what is logged and
    // dispatched below keeps the store's date.
    IAPProduct product = purchase->product;
    // Checked again here, because the record may have been exchanged while the backend was
    // answering.
    if (hasPayment(State::getInstance().iapsBought, product.transactionId)) {
        savePurchase(purchase); // another device was faster
        return;
    }
    // This and the gift index must be read before crediting, which changes both.
    const bool isNew = !purchase->isCredited;
    const int reached = currentLoyaltyGiftIndex().first;
    OwedCoins gift;
    {
        // Lives to the end of the block, so the coins, the mark and the start of the save all fall
        // within it, while the dialog and the events come after.
        const UserDefaultsTogether together;
        creditPurchase(product, purchase->coins, result);
        paidPurchases.setCredited(purchase);
        // A gift that wasn't collected yet hasn't gone with an exchanged record.
        const ValueMap occasion{{"PaymentId", product.transactionId}};
        // A gift is due when this purchase has moved the index on, say from 2 to 3. When the coins
        // are given once more, it is due only if the gift for this payment isn't still owed.
        const auto [index, coins] = currentLoyaltyGiftIndex();
        if (index > reached && (isNew || !owedCredits.owes(giftSource, occasion)))
            gift = OwedCoins(coins, giftSource, occasion);
        // It brings no coins, or nobody could recognise it.
        if (!hasPayment(State::getInstance().iapsBought, product.transactionId))
            paidPurchases.forget(purchase);
        savePurchase(purchase);
    }
    if (gift.isDue())
        showLoyalCustomerGiftDialogWithCoins(gift);
    // Giving the coins again after an exchange is no second sale.
    if (isNew)
        adjust_LogPurchase(product, result == PurchaseValid);
    // Comes late because summing up can drop the "PaymentId" that the checks above look for.
    State::getInstance().compressPurchases();
    CurrentDevice::forceDispatchEvent("IAP_COMPLETED", &product);
}

void ZumoraGame::savePurchase(const PaidPurchases::Purchase& purchase)
{
    // If the save fails, `saved` doesn't run and the purchase stays on the list for
    // `resumePurchases`.
    State::getInstance().saveThen([this, purchase] { paidPurchases.forget(purchase); });
}

// --- this edition

std::int64_t ZumoraDovelGame::getProductAmount(const IAPProduct& product)
{
    // A pack without an entry in the tuned list is worth 0 here; a promise can still raise that in
    // `take`.
    const int pack = AppInfo::getIAPIndex(product.productId);
    return isCoinPack(product) ? entryOr<std::int64_t>(iapZRCredits(), pack, 0) : 0;
}

void ZumoraDovelGame::creditPurchase(const IAPProduct& product, std::int64_t coins,
                                     PurchaseValidationResult)
{
    // Other products leave no entry in the record, which is why `creditTransaction` then forgets
    // them at once.
    if (!isCoinPack(product))
        return;
    // "PaymentId" is what `hasPayment` finds later and so keeps the purchase from being credited
    // twice. "Coins" has the amount fixed when the purchase was taken on, not today's.
    State::getInstance().iapsBought.push_back(ValueMap{{"ProductID", product.productId},
                                                       {"Spent", priceValue(product.productId)},
                                                       {"Date", DateTime{currentTime()}},
                                                       {"platform", CurrentDevice::platform()},
                                                       {"PaymentId", product.transactionId},
                                                       {"Coins", coins}});
    addCredits(coins, "Purchase", true);
    addZRPoints(packPoints(Defaults::getInstance().zumoraRewardsIAPPoints(),
                           AppInfo::getIAPIndex(product.productId), zrMultiplier()));
}
