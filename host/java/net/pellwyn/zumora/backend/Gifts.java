package net.pellwyn.zumora.backend;

import com.parse.ParseException;
import java.util.Date;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.function.LongSupplier;

// Coins that wait to be collected: behind a shared link, sent to an address, or from the house to a
// player who keeps coming back.
final class Gifts {
    static final String CLASS = "Gift";
    private static final String FOR = "_for";       // a user's id or an e-mail address
    private static final String TAKEN = "_taken";   // user id: when

    private static final long DAY = 24 * 60 * 60 * 1000L;
    private static final long BETWEEN_HOUSE_GIFTS = 3 * DAY;
    private static final long LASTS = 2 * DAY;
    private static final long LINK_LASTS = 7 * DAY;
    private static final int HOUSE_COINS = 2000;
    private static final int LINK_COINS = 500;
    private static final int LINK_STOCK = 100;

    private final Store store;
    private final LongSupplier now;

    Gifts(Store store, LongSupplier now) {
        this.store = store;
        this.now = now;
    }

    // The gift that waits for the player, or null.
    Item addressedTo(Item user) {
        long latest = user.created() - BETWEEN_HOUSE_GIFTS + DAY; // the first comes after a day
        for (Item gift : store.all(CLASS)) {
            if (expiry(gift) + BETWEEN_HOUSE_GIFTS < now.getAsLong()) {
                store.remove(gift.at());
                continue;
            }
            boolean own = gift.text(FOR).equals(user.id());
            if (own)
                latest = Math.max(latest, gift.created());
            if ((own || isAddressOf(user, gift)) && expiry(gift) > now.getAsLong()
                && !hasTaken(user, gift))
                return gift;
        }
        if (now.getAsLong() - latest < BETWEEN_HOUSE_GIFTS)
            return null;
        return make(HOUSE_COINS, 1, LASTS, user.id());
    }

    // Collecting twice gives the same gift again, for the answer may have been lost; who has the
    // coins says so in "collected".
    Item collect(Call call) throws ParseException {
        Item gift = store.get(new Pointer(CLASS, call.text("objectId")));
        if (gift == null || expiry(gift) <= now.getAsLong())
            throw new ParseException(ParseException.OBJECT_NOT_FOUND, "This offer has expired");
        if (isForAnotherPlayer(call.user(), gift))
            throw new ParseException(ParseException.FORBIDDEN, "This gift is for somebody else");
        if (call.list("collected").contains(nameOf(gift)))
            throw new ParseException(ParseException.REFUSED, "You have this gift already");
        Map<String, Object> taken = taken(gift);
        if (taken.containsKey(call.user().id()))
            return gift;
        if (gift.whole("stock") < 1)
            throw new ParseException(ParseException.REFUSED, "This offer is used up");
        taken.put(call.user().id(), new Date(now.getAsLong()));
        Map<String, Object> values = new HashMap<>(gift.values());
        values.put("stock", (int)gift.whole("stock") - 1);
        values.put(TAKEN, taken);
        return store.put(gift.with(now.getAsLong(), values));
    }

    Item send(String email, long coins) throws ParseException {
        if (!email.contains("@") || coins < 1)
            throw new ParseException(ParseException.REFUSED, "No gift can be sent there");
        for (Item gift : store.all(CLASS))
            if (gift.text(FOR).equalsIgnoreCase(email))
                throw new ParseException(ParseException.REFUSED,
                    "A gift is already on its way to this address");
        return make(coins, 1, LINK_LASTS, email);
    }

    // A gift for everybody who follows a link.
    Item behindLink() {
        return make(LINK_COINS, LINK_STOCK, LINK_LASTS, "");
    }

    private Item make(long coins, int stock, long lasts, String addressee) {
        return store.put(new Item(CLASS, Secrets.newId(), now.getAsLong(),
            Map.of("coins", Values.whole(coins), "stock", stock, "expiration",
                new Date(now.getAsLong() + lasts), FOR, addressee)));
    }

    // One that was sent to an address is for whoever has its link.
    private static boolean isForAnotherPlayer(Item user, Item gift) {
        String addressee = gift.text(FOR);
        return !addressee.isEmpty() && !addressee.contains("@") && !addressee.equals(user.id());
    }

    private static boolean isAddressOf(Item user, Item gift) {
        return gift.text(FOR).contains("@") && gift.text(FOR).equalsIgnoreCase(user.text("email"));
    }

    // A gift taken by somebody whose game closed later without knowing of it never arrived.
    private boolean hasTaken(Item user, Item gift) {
        boolean known = user.get("PromoGiftCollected") instanceof List<?> names
            && names.contains(nameOf(gift));
        return known || taken(gift).get(user.id()) instanceof Date when
            && user.whole(Accounts.CLOSED) < when.getTime();
    }

    private static String nameOf(Item gift) {
        return "{" + gift.id() + "}";
    }

    private static long expiry(Item gift) {
        return ((Date)gift.get("expiration")).getTime();
    }

    private static Map<String, Object> taken(Item gift) {
        Map<String, Object> taken = new HashMap<>();
        if (gift.get(TAKEN) instanceof Map<?, ?> before)
            before.forEach((user, when) -> taken.put((String)user, when));
        return taken;
    }
}
