package net.pellwyn.zumora;

import android.app.Activity;
import com.parse.ParseException;
import java.util.List;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Shop;

// The app store as the game sees it.
public class IAPHelper {
    private static final String CANCEL = "Cancel";
    private static final String LATER = "Pay later";
    private static final String BUY = "Buy";

    private final Services services;
    private List<String> skus = List.of();

    IAPHelper(Services services) {
        this.services = services;
    }

    public native void onProductDataResponse(boolean ok, IAPProduct[] products);

    public native void onPurchaseResponse(boolean ok, IAPReceipt receipt, String error);

    public native void onPurchaseUpdatesResponse(boolean ok, IAPReceipt[] receipts, String error);

    public void iap_init(List<String> skus) {
        this.skus = List.copyOf(skus);
        services.answers.execute(() -> {
            try {
                services.backend.shop().collectPayments();
            } catch (ParseException e) {
                System.err.println("The store can't look for payments: " + e.getMessage());
            }
        });
    }

    public void iap_refresh() {
        services.answers.ask("iap_refresh",
            services.network.needed(() -> services.backend.shop().products(skus)),
            (products, error) -> onProductDataResponse(error == null, products == null
                ? new IAPProduct[0]
                : products.stream().map(IAPProduct::new).toArray(IAPProduct[]::new)));
    }

    public void iap_purchase(Activity activity, String sku) {
        Shop.Product product = services.backend.shop().product(sku);
        if (product == null) {
            answerPurchase(sku, CANCEL);
            return;
        }
        services.screen.choose("iap_purchase",
            new Screen.Question("Store", "Buy \"" + sku.substring(sku.lastIndexOf('.') + 1)
                + "\" for " + product.price() + "?\n\nThis store is part of the game on this machine:"
                + " no money changes hands.",
                List.of(CANCEL, LATER, BUY), null),
            choice -> answerPurchase(sku, choice));
    }

    private void answerPurchase(String sku, String choice) {
        services.answers.ask("iap_purchase", services.network.needed(() -> {
            if (choice.equals(CANCEL))
                throw new ParseException(ParseException.REFUSED, "The purchase was cancelled");
            return services.backend.shop().buy(sku, choice.equals(BUY));
        }), (purchase, error) -> onPurchaseResponse(error == null,
            purchase == null ? null : new IAPReceipt(purchase), message(error)));
    }

    // The purchases that the game hasn't handed over yet; normally there is none.
    public void iap_restore() {
        services.answers.ask("iap_restore",
            services.network.needed(() -> services.backend.shop().unfulfilled()),
            (purchases, error) -> onPurchaseUpdatesResponse(error == null, receipts(purchases),
                message(error)));
    }

    public void iap_notifyFulfillment(String transaction, String token, boolean isKept) {
        services.calls.note("iap_notifyFulfillment", transaction);
        services.answers.execute(() -> {
            try {
                services.backend.shop().fulfil(transaction);
            } catch (ParseException e) {
                System.err.println("The store couldn't close a purchase: " + e.getMessage());
            }
        });
    }

    private static IAPReceipt[] receipts(List<Item> purchases) {
        if (purchases == null)
            return new IAPReceipt[0];
        return purchases.stream().map(IAPReceipt::new).toArray(IAPReceipt[]::new);
    }

    private static String message(ParseException error) {
        return error == null ? "" : error.getMessage();
    }
}
