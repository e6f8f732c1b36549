package net.pellwyn.zumora;

import net.pellwyn.zumora.backend.Item;

// One purchase as the store tells of it.
public class IAPReceipt {
    public final String sku;
    public final String receipt;
    public final String receiptCipheredPayload;
    public final String transactionID;
    public final String purchaseToken;
    public final long datetime;
    public final boolean completed;
    public final boolean isAcknowledged;

    IAPReceipt(Item purchase) {
        sku = purchase.text("sku");
        receipt = purchase.text("receipt");
        receiptCipheredPayload = "";
        transactionID = purchase.id();
        purchaseToken = purchase.text("purchaseToken");
        datetime = purchase.created();
        completed = purchase.get("paid").equals(true);
        isAcknowledged = purchase.get("fulfilled").equals(true);
    }
}
