package net.pellwyn.zumora;

import net.pellwyn.zumora.backend.Shop;

// One product as the store offers it.
public class IAPProduct {
    public final String sku;
    public final String price;
    public final String currencyCode;

    IAPProduct(Shop.Product product) {
        sku = product.sku();
        price = product.price();
        currencyCode = product.currency();
    }
}
