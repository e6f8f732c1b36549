package net.pellwyn.zumora.backend;

import com.parse.ParseException;
import java.util.ArrayList;
import java.util.List;
import java.util.Map;
import java.util.function.LongSupplier;

// The app store: what it sells, and every purchase from the payment until the game has handed over
// the goods.
public final class Shop {
    private static final String CLASS = "_Purchase";
    private static final String PRICE = "store.price.";

    public record Product(String sku, String price, String currency) { }

    private final Store store;
    private final Settings settings;
    private final LongSupplier now;

    Shop(Store store, Settings settings, LongSupplier now) {
        this.store = store;
        this.settings = settings;
        this.now = now;
    }

    // Null when the store doesn't sell it.
    public Product product(String sku) {
        String price = settings.text(PRICE + sku);
        return price.isEmpty() ? null : new Product(sku,
            settings.text("store.currencySign", "$") + price,
            settings.text("store.currency", "USD"));
    }

    public List<Product> products(List<String> skus) {
        List<Product> products = new ArrayList<>();
        for (String sku : skus)
            if (product(sku) != null)
                products.add(product(sku));
        return products;
    }

    // A purchase that will be paid later is kept as well.
    public Item buy(String sku, boolean paid) throws ParseException {
        if (product(sku) == null)
            throw new ParseException(ParseException.OBJECT_NOT_FOUND, "This isn't for sale");
        String transaction = Secrets.newToken();
        return store.turn(() -> store.put(new Item(CLASS, transaction, now.getAsLong(),
            Map.of("sku", sku, "paid", paid, "fulfilled", false, "receipt",
                "receipt-" + Secrets.newToken(), "purchaseToken", Secrets.newToken()))));
    }

    // Whoever chose to pay later has done so by the time the app starts again.
    public void collectPayments() throws ParseException {
        store.turn(() -> {
            for (Item purchase : store.all(CLASS))
                if (purchase.get("paid").equals(false))
                    store.put(purchase.with(now.getAsLong(), "paid", true));
            return null;
        });
    }

    // What was paid for but not handed over, oldest first.
    public List<Item> unfulfilled() throws ParseException {
        return store.turn(() -> store.all(CLASS).stream()
            .filter(purchase -> purchase.get("fulfilled").equals(false)).toList());
    }

    public void fulfil(String transaction) throws ParseException {
        store.turn(() -> {
            Item purchase = store.get(new Pointer(CLASS, transaction));
            if (purchase != null)
                store.put(purchase.with(now.getAsLong(), "fulfilled", true));
            return null;
        });
    }

    boolean isGenuine(Call call) {
        Item purchase = store.get(new Pointer(CLASS, call.text("transactionId")));
        return purchase != null && purchase.get("paid").equals(true)
            && purchase.text("sku").equals(call.text("productId"))
            && Secrets.equal(purchase.text("receipt"), call.text("receipt"));
    }
}
