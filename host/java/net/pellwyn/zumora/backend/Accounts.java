package net.pellwyn.zumora.backend;

import com.parse.ParseException;
import java.util.Collections;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.Set;
import java.util.function.LongSupplier;

// The players: how they log in, what belongs to them, and which of their devices may save.
final class Accounts {
    static final String USER = "_User";
    private static final String SESSION = "_Session";
    static final String CLOSED = "_closed"; // when the player's game last went away in good order
    private static final String LINKS = "_links";
    private static final String ADDRESS = "_address"; // the last one that a service has vouched for
    private static final String HOLDER = "_holder";
    private static final String FORGOTTEN = "forgotten"; // the player has asked to be
    private static final String INSTALLATION_KEY = "currentInstallationId";
    private static final String CLOSE = "<close-session>";

    // A device that went away without closing its session lets go after this time.
    private static final long SESSION_HELD = 3 * 60 * 1000;

    // What tells where a player can be found: each entry is one device's.
    private static final Set<String> DEVICES = Set.of("IDFA", "oneSignalUserIds");

    // What other players may know of somebody.
    private static final Set<String> PUBLIC = Set.of("firstname", "lastname", "facebookId");

    private final Store store;
    private final LongSupplier now;

    Accounts(Store store, LongSupplier now) {
        this.store = store;
        this.now = now;
    }

    Session guest(String installation) {
        return open(store.put(new Item(USER, Secrets.newId(), now.getAsLong(), Map.of())),
            installation, true);
    }

    // Who the token belongs to; refuses one that has ended.
    Session resume(String token, String installation) throws ParseException {
        Item session = store.get(sessionAt(token));
        Item user = session == null ? null : store.get(new Pointer(USER, session.text("user")));
        if (user == null)
            throw new ParseException(ParseException.INVALID_SESSION, "The session has ended");
        if (session.text("installation").isEmpty() && !installation.isEmpty())
            store.put(session.with(now.getAsLong(), "installation", installation));
        return new Session(token, installation, user, false);
    }

    void end(String token) {
        store.remove(sessionAt(token));
    }

    // The player who is known by that identity, or a new one who has it from now on.
    Session enter(Identity identity, String installation) throws ParseException {
        Item known = ownerOf(identity);
        Session session = known == null ? guest(installation) : open(known, installation, false);
        return new Session(session.token(), installation, link(session.user(), identity),
            session.isNew());
    }

    // A player has one account with each service: whoever signs in with another is somebody else.
    Item link(Item user, Identity identity) throws ParseException {
        refuseForgotten(user);
        Item owner = ownerOf(identity);
        if (owner == null ? hasOther(user, identity) : !owner.id().equals(user.id()))
            throw new ParseException(ParseException.IDENTITY_TAKEN,
                "Another player is linked with this account");
        Map<String, Object> links = new HashMap<>(links(user));
        links.put(identity.service(), identity.id());
        Item linked = user.with(user.updated(), LINKS, links);
        if (!identity.email().isEmpty())
            linked = linked.with(user.updated(), ADDRESS, identity.email());
        return store.put(linked);
    }

    Item unlink(Item user, String service) {
        Map<String, Object> links = new HashMap<>(links(user));
        links.remove(service);
        return store.put(user.with(user.updated(), LINKS, links));
    }

    static Set<String> services(Item user) {
        return links(user).keySet();
    }

    Item save(Session session, Map<String, Change> changes) throws ParseException {
        Item user = session.user();
        if (isOpenElsewhere(session))
            throw new ParseException(ParseException.OPEN_ELSEWHERE,
                "Your game is open on another device. Close it there to continue here.");
        if (!changes.containsKey(FORGOTTEN)) // which may take the wish back
            refuseForgotten(user);
        Map<String, Object> values = Change.applied(user.values(), changes);
        if (changes.containsKey("email")) {
            String email = values.get("email") instanceof String text ? text : "";
            refuseTakenEmail(user.id(), email);
            if (!email.equalsIgnoreCase(user.text(ADDRESS)))
                values.remove(ADDRESS);
        }
        for (String key : DEVICES)
            if (changes.containsKey(key) && values.get(key) instanceof List<?> devices)
                takeFromOthers(user.id(), key, devices);
        boolean closing = CLOSE.equals(values.get(INSTALLATION_KEY));
        values.put(HOLDER, closing ? "" : session.installation());
        values.put(INSTALLATION_KEY, closing ? "" : session.installation());
        if (closing)
            values.put(CLOSED, now.getAsLong());
        return store.put(user.with(now.getAsLong(), values));
    }

    // What the asking player may see of a user.
    static Item seenBy(Session session, Item user) {
        Map<String, Object> values = new HashMap<>(user.values());
        boolean own = user.id().equals(session.user().id());
        values.keySet().removeIf(key -> own ? key.startsWith("_") : !PUBLIC.contains(key));
        return user.with(user.updated(), values);
    }

    // A new session for the player who last used that device; null when nobody did, or when the
    // player has asked to be forgotten.
    String recover(String deviceId) {
        Item latest = null;
        for (Item user : remembered())
            if (user.get("IDFA") instanceof List<?> devices && devices.contains(deviceId)
                && (latest == null || latest.updated() <= user.updated()))
                latest = user;
        return latest == null ? null : open(latest, "", false).token();
    }

    private Item withEmail(String email) {
        for (Item user : remembered())
            if (!email.isEmpty() && email.equalsIgnoreCase(user.text("email")))
                return user;
        return null;
    }

    // Nothing leads to a player who was forgotten, whatever his record still has.
    private List<Item> remembered() {
        return store.all(USER).stream().filter(user -> !isForgotten(user)).toList();
    }

    private static boolean isForgotten(Item user) {
        return Boolean.TRUE.equals(user.get(FORGOTTEN));
    }

    // His other devices still have their sessions, and learn there that he was forgotten. Until
    // then they would tell again who he is.
    private static void refuseForgotten(Item user) throws ParseException {
        if (isForgotten(user))
            throw new ParseException(ParseException.OBJECT_NOT_FOUND, "This player was forgotten");
    }

    private Session open(Item user, String installation, boolean isNew) {
        for (Item session : store.all(SESSION))
            if (session.text("user").equals(user.id())
                && session.text("installation").equals(installation))
                store.remove(session.at());
        String token = Secrets.newToken();
        store.put(new Item(sessionAt(token), now.getAsLong(), now.getAsLong(),
            Map.of("user", user.id(), "installation", installation)));
        return new Session(token, installation, user, isNew);
    }

    // Another device has saved not long ago, and still plays for this user.
    private boolean isOpenElsewhere(Session session) {
        Item user = session.user();
        String holder = user.text(HOLDER);
        boolean held = now.getAsLong() - user.updated() < SESSION_HELD;
        return held && !holder.isEmpty() && !holder.equals(session.installation())
            && !hasGoneOver(holder, user);
    }

    // Whether somebody else has logged in on that device since.
    private boolean hasGoneOver(String installation, Item user) {
        Item latest = null;
        for (Item session : store.all(SESSION))
            if (session.text("installation").equals(installation)
                && (latest == null || latest.created() <= session.created()))
                latest = session;
        return latest != null && !latest.text("user").equals(user.id());
    }

    private static Pointer sessionAt(String token) {
        return new Pointer(SESSION, Secrets.digest(token));
    }

    // By the account itself or, where he has none with this service, by an address that is his.
    private Item ownerOf(Identity identity) {
        Item byAddress = null;
        for (Item user : remembered()) {
            if (identity.id().equals(links(user).get(identity.service())))
                return user;
            if (!identity.email().isEmpty() && identity.email().equalsIgnoreCase(user.text(ADDRESS))
                && !hasOther(user, identity))
                byAddress = user;
        }
        return byAddress;
    }

    private static boolean hasOther(Item user, Identity identity) {
        return !identity.id().equals(
            links(user).getOrDefault(identity.service(), identity.id()));
    }

    // A device belongs to whoever has played on it last.
    private void takeFromOthers(String userId, String key, List<?> devices) {
        for (Item user : store.all(USER)) {
            if (user.id().equals(userId) || !(user.get(key) instanceof List<?> known)
                || Collections.disjoint(known, devices))
                continue;
            List<?> kept = known.stream().filter(device -> !devices.contains(device)).toList();
            store.put(user.with(user.updated(), key, kept));
        }
    }

    private void refuseTakenEmail(String userId, String email) throws ParseException {
        Item owner = withEmail(email);
        if (owner != null && !owner.id().equals(userId))
            throw new ParseException(ParseException.EMAIL_TAKEN,
                "Another player uses this e-mail address");
    }

    @SuppressWarnings("unchecked")
    private static Map<String, Object> links(Item user) {
        return user.get(LINKS) instanceof Map<?, ?> links ? (Map<String, Object>)links : Map.of();
    }
}
