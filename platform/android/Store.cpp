/*
 * Sells the edition's products through a Java helper and reports to one listener. `iaps_init`
 * makes a record for each product; prices and receipts that arrive later are written into these
 * records, and those for other products are not kept. Java's callbacks copy what they get into
 * plain `IAPProduct` values and post them, so `products` and `listener` are touched on the game's
 * thread only. A finished purchase goes to the listener first, is then saved, and only after that
 * is confirmed to the store.
 */
#include "platform/android/Store.h"

#include "edition/AppInfo.h"
#include "platform/android/IAPListener.h"
#include "platform/android/IAPProduct.h"
#include "platform/android/JavaValues.h"
#include "platform/android/Questions.h"
#include "platform/android/UserDefaults.h"
#include "stage/device/View.h"

#include <algorithm>

namespace {

constexpr const char* helperClass = "net/pellwyn/zumora/IAPHelper";
constexpr const char* productClass = "net/pellwyn/zumora/IAPProduct";
constexpr const char* receiptClass = "net/pellwyn/zumora/IAPReceipt";
constexpr const char* noStore = "There is no store";

// One record for each product of the edition, with its price and its last receipt.
std::vector<IAPProduct> products;
IAPListener* listener = nullptr;

jni::Local getIAPHelper()
{
    return jni::readField(jni::activity(), jni::activityClass, "iapHelper",
                          "Lnet/pellwyn/zumora/IAPHelper;")
        .take();
}

jni::Answer ask(const char* method, const char* signature, jni::Arguments arguments = {})
{
    return jni::call(getIAPHelper().get(), helperClass, method, signature, arguments);
}

// Java's objects are read on Java's thread; the records belong to the game's.

IAPProduct readPrice(jobject product)
{
    IAPProduct read;
    read.productId = getStringField(productClass, product, "sku");
    read.localizedPrice = getStringField(productClass, product, "price");
    read.currencyCode = getStringField(productClass, product, "currencyCode");
    return read;
}

IAPProduct extractReceipt(jobject receipt)
{
    const auto text
        = [receipt](const char* field) { return getStringField(receiptClass, receipt, field); };
    const auto flag = [receipt](const char* field) {
        return jni::readField(receipt, receiptClass, field, "Z").asBool();
    };
    IAPProduct read;
    read.productId = text("sku");
    read.receipt = text("receipt");
    read.receiptCipheredPayload = text("receiptCipheredPayload");
    read.transactionId = text("transactionID");
    read.purchaseToken = text("purchaseToken");
    // Java gives milliseconds and the record holds seconds with a fraction: 1500 becomes 1.5.
    const std::int64_t milliseconds
        = jni::readField(receipt, receiptClass, "datetime", "J").asInt64();
    read.date = static_cast<double>(milliseconds) / 1000.0;
    read.completed = flag("completed");
    read.acknowledged = flag("isAcknowledged");
    return read;
}

// Null elements are left out, so the result can be shorter than the array.
template<class Read>
std::vector<IAPProduct> readAll(jobjectArray array, Read read)
{
    std::vector<IAPProduct> all;
    for (const jni::Global& element : jni::elementsOf(array))
        if (element)
            all.push_back(read(element.get()));
    return all;
}

// Null for a product that the edition doesn't sell.
IAPProduct* recordOf(const std::string& productId)
{
    // The pointer leads into `products` and is good only until `iaps_init` fills that anew.
    const auto record = std::ranges::find(products, productId, &IAPProduct::productId);
    return record == products.end() ? nullptr : &*record;
}

void keepPrice(const IAPProduct& answered)
{
    if (IAPProduct* const record = recordOf(answered.productId)) {
        record->localizedPrice = answered.localizedPrice;
        record->currencyCode = answered.currencyCode;
    }
}

// Gives back the changed record, or null when there is none for this product.
IAPProduct* keepReceipt(const IAPProduct& receipt)
{
    IAPProduct* const record = recordOf(receipt.productId);
    if (record) {
        // A receipt carries no price, so the assignment would wipe out the known one; it is set
        // aside and put back.
        const IAPProduct price = *record;
        *record = receipt;
        record->localizedPrice = price.localizedPrice;
        record->currencyCode = price.currencyCode;
    }
    return record;
}

// Tells the store that the player has what he paid for. As long as that isn't on the disk it could
// be lost: the store keeps the purchase, and hands it over again when it is asked.
void fulfill(const IAPProduct& product)
{
    // The listener has just given the player his goods, which so far may be in memory only. If the
    // save fails, the store isn't told and the purchase stays open there.
    userDefaults_Synchronize();
    if (userDefaults_LastSaveFailed())
        return;
    // A consumable is confirmed each time. One that the player keeps is confirmed only while its
    // receipt isn't acknowledged, so restoring it again doesn't repeat the call.
    const bool isKept = AppInfo::getInstance().isNonConsumable(product.productId);
    if (!isKept || !product.acknowledged)
        ask("iap_notifyFulfillment", "(Ljava/lang/String;Ljava/lang/String;Z)V",
            {product.transactionId, product.purchaseToken, isKept});
}

void takePurchase(const IAPProduct& receipt)
{
    // The receipt is recorded even when nobody listens. Without a listener the store isn't told of
    // a fulfillment, since nobody has given the player anything.
    const IAPProduct* const record = keepReceipt(receipt);
    if (!listener)
        return;
    if (!record) // the game waits for an answer all the same
        return listener->onFailure("Unknown product");
    if (!receipt.completed)
        return listener->onPending();
    // The order matters: `fulfill` saves what the listener gives here. It gets `receipt`, which
    // the running task owns, so it doesn't depend on what the listener did to `products`.
    listener->onSuccess(*record);
    fulfill(receipt);
}

// One receipt after the other: two of one product share its record.
void takeRestored(const std::vector<IAPProduct>& receipts)
{
    for (const IAPProduct& receipt : receipts) {
        const IAPProduct* const record = keepReceipt(receipt);
        // Asked anew for each receipt, as `onRestored` may remove the listener. A receipt that
        // isn't completed is recorded but neither announced nor confirmed.
        if (!record || !listener || !receipt.completed)
            continue;
        listener->onRestored(*record);
        fulfill(receipt);
    }
}

void endProductRequest(bool succeeded)
{
    if (!listener)
        return;
    // The listener gets a copy of all the records, including those whose price didn't come.
    if (succeeded)
        listener->onProductRequestSuccess(std::vector(products));
    else
        listener->onProductRequestFailure("");
}

void endPurchase(const std::string& error)
{
    if (listener)
        listener->onFailure(error);
}

void endRestore(bool succeeded, const std::string& error)
{
    if (listener)
        listener->onRestoreComplete(succeeded, error);
}

}

// Has to run before anything is bought or refreshed, because answers find their records by the ids
// set up here. Running it again forgets all prices and receipts.
void iaps_init(const char*)
{
    products.clear();
    ValueList ids;
    for (const std::string& id : AppInfo::getInstance().productIds()) {
        products.emplace_back().productId = id;
        ids.emplace_back(id);
    }
    ask("iap_init", "(Ljava/util/List;)V", {toJava(ids)});
}

void iaps_setListener(IAPListener* newListener) { listener = newListener; }

void iaps_removeListener() { listener = nullptr; }

void iaps_refresh()
{
    // When Java takes the call, the answer comes through `onProductDataResponse`; otherwise a
    // failure is posted in its place. Either way the listener hears of it after this function has
    // returned. Purchases and restores work likewise.
    answerIfRefused(ask("iap_refresh", "()V"), [] { endProductRequest(false); });
}

void iaps_purchase(const std::string& productId)
{
    answerIfRefused(ask("iap_purchase", "(Landroid/app/Activity;Ljava/lang/String;)V",
                        {jni::activity(), productId}),
                    [] { endPurchase(noStore); });
}

void iaps_restore()
{
    answerIfRefused(ask("iap_restore", "()V"), [] { endRestore(false, noStore); });
}

std::vector<IAPProduct> iaps_getProducts() { return products; }

bool getIAPProduct(const std::string& productId, IAPProduct& out)
{
    const IAPProduct* const product = recordOf(productId);
    if (product)
        out = *product;
    return product != nullptr;
}

void iaps_showInAppStore(const AppInfo& edition, const std::function<void()>& completion)
{
    stage::view().openUrl(edition.storeUrl);
    // Runs before this function returns, whatever became of the page.
    completion();
}

extern "C" {

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_IAPHelper_onProductDataResponse(
    JNIEnv*, jobject, jboolean succeeded, jobjectArray answered)
{
    // The prices go in first, so that the listener sees them in the list it gets.
    stage::post([succeeded, prices = readAll(answered, readPrice)] {
        std::ranges::for_each(prices, keepPrice);
        endProductRequest(succeeded);
    });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_IAPHelper_onPurchaseResponse(JNIEnv*, jobject,
                                                                            jboolean succeeded,
                                                                            jobject receipt,
                                                                            jstring error)
{
    // `receipt` is read only after a success and `error` only after a failure. Reading happens
    // here and not in the task, since both references end with this call.
    if (succeeded)
        return stage::post([read = extractReceipt(receipt)] { takePurchase(read); });
    stage::post([text = jni::textOf(error)] { endPurchase(text); });
}

JNIEXPORT void JNICALL Java_net_pellwyn_zumora_IAPHelper_onPurchaseUpdatesResponse(
    JNIEnv*, jobject, jboolean succeeded, jobjectArray receipts, jstring error)
{
    const auto read = succeeded ? readAll(receipts, extractReceipt) : std::vector<IAPProduct>();
    const std::string text = succeeded ? "" : jni::textOf(error);
    // `onRestoreComplete` comes last, after every `onRestored`. A failed restore has an empty list
    // and goes straight to it.
    stage::post([succeeded, read, text] {
        takeRestored(read);
        endRestore(succeeded, text);
    });
}
}
