/*
 * Buys and restores products through the store's interface and checks what its listener hears. The
 * buyer notes each callback as a word, and after() runs one call, lets the game settle and hands
 * over the words heard since the last time. The store has to be opened again after a restart
 * before anything else is asked of it.
 */
#include "platform/android/Store.h"

#include "platform/android/IAPListener.h"
#include "platform/android/IAPProduct.h"
#include "tests/phone/OnPhone.h"

#include <algorithm>

namespace {

const std::string coins = "net.pellwyn.zumoradovel.coins1";

class Buyer: public IAPListener {
public:
    void onSuccess(const IAPProduct& product) override { hear("bought", product); }
    void onPending() override { heard.emplace_back("pending"); }
    void onFailure(const std::string&) override { heard.emplace_back("failed"); }
    void onRestored(const IAPProduct& product) override { hear("restored", product); }
    void onProductRequestSuccess(const std::vector<IAPProduct>& products) override
    {
        // Counts only products with a price text, so a list without prices doesn't pass.
        priced = static_cast<int>(std::ranges::count_if(
            products, [](const auto& product) { return !product.localizedPrice.empty(); }));
    }
    void onProductRequestFailure(const std::string&) override { heard.emplace_back("no prices"); }
    void onRestoreComplete(bool, const std::string&) override { heard.emplace_back("all"); }

    // Empties the list as well, so each check sees only what is new.
    std::vector<std::string> take() { return std::exchange(heard, {}); }

    int priced = 0;
    std::vector<std::string> transactions;

private:
    void hear(const char* what, const IAPProduct& product)
    {
        EXPECT_EQ(product.productId, coins);
        transactions.push_back(product.transactionId);
        heard.emplace_back(what);
    }

    std::vector<std::string> heard;
};

using Texts = std::vector<std::string>;

}

class StoreOnPhone: public OnPhone {
protected:
    StoreOnPhone() { open(); }
    // The store was given a pointer to the buyer, which must not outlive him.
    ~StoreOnPhone() override { iaps_removeListener(); }

    void open()
    {
        turn([] { iaps_init(nullptr); });
        iaps_setListener(&buyer);
    }
    Texts after(const std::function<void()>& work)
    {
        turn(work);
        settle();
        return buyer.take();
    }

    Buyer buyer;
};

TEST_F(StoreOnPhone, PurchasesAreBoughtOnceAndRestoredOnlyWhenTheyWereNotHandedOver)
{
    EXPECT_EQ(after(iaps_refresh), Texts());
    EXPECT_EQ(buyer.priced, 10);
    EXPECT_EQ(after([] { iaps_purchase(coins); }), Texts{"bought"});
    EXPECT_EQ(calls("iap_notifyFulfillment").size(), 1u);
    // The purchase was handed over and fulfilled, so there is nothing left to restore.
    EXPECT_EQ(after(iaps_restore), Texts{"all"});

    // The game ends before it hears of its purchases, two of the same product.
    iaps_removeListener();
    // Without a listener nobody takes the purchases, so they remain to be restored.
    after([] { iaps_purchase(coins); });
    after([] { iaps_purchase(coins); });
    restart();
    open();
    buyer.transactions.clear();
    EXPECT_EQ(after(iaps_restore), (Texts{"restored", "restored", "all"}));
    // Two purchases of one product are told apart only by their transactions.
    EXPECT_NE(buyer.transactions[0], buyer.transactions[1]);
    EXPECT_EQ(after(iaps_restore), Texts{"all"});
}

TEST_F(StoreOnPhone, EveryPurchaseHasAnAnswer)
{
    choose("iap_purchase", "Cancel");
    EXPECT_EQ(after([] { iaps_purchase(coins); }), Texts{"failed"});
    choose("iap_purchase", "Pay later");
    EXPECT_EQ(after([] { iaps_purchase(coins); }), Texts{"pending"});
    EXPECT_EQ(after([] { iaps_purchase("unknown"); }), Texts{"failed"});
    restart();
    open();
    // Only the pending purchase comes back; the cancelled and the unknown one left nothing.
    EXPECT_EQ(after(iaps_restore), (Texts{"restored", "all"}));

    // Without the Java helper each request must still be answered, or the game would wait forever.
    lose("iapHelper", "IAPHelper");
    EXPECT_EQ(after(iaps_refresh), Texts{"no prices"});
    EXPECT_EQ(after([] { iaps_purchase(coins); }), Texts{"failed"});
    EXPECT_EQ(after(iaps_restore), Texts{"all"});
}
