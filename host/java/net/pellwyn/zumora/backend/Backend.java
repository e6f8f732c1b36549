package net.pellwyn.zumora.backend;

import com.parse.ParseException;
import java.util.ArrayList;
import java.util.Collection;
import java.util.Collections;
import java.util.Date;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.Random;
import java.util.Set;
import java.util.TimeZone;
import java.util.function.LongSupplier;

// The game's backend: players, objects and cloud functions. Every request shows its session; what
// it answers has pointers where an object was not asked for, and the object itself where it was.
public final class Backend {
    // The key of the player whom an object belongs to. Objects without one are the backend's own:
    // everybody may read them, nobody may change them.
    static final String OWNER = "_owner";
    // A ticket names its machine by the id, which is below this; the game has the same number.
    public static final int TITLES = 252;

    // What is worth coins is made by the backend alone.
    private static final Set<String> OWN_CLASSES = Set.of(Gifts.CLASS, Jackpot.CLASS,
        Tournaments.TOURNAMENT, Tournaments.TICKET, Tournaments.RESULT);
    private static final int HOT_GAMES = 6;
    private static final Set<String> EUROPEAN_UNION = Set.of(
        "AT", "BE", "BG", "CY", "CZ", "DE", "DK", "EE", "ES", "FI", "FR", "GR", "HR", "HU", "IE",
        "IT", "LT", "LU", "LV", "MT", "NL", "PL", "PT", "RO", "SE", "SI", "SK");

    private interface Function {
        Object run(Call call) throws ParseException;
    }

    private final Store store;
    private final Settings settings;
    private final LongSupplier now;
    private final Accounts accounts;
    private final Jackpot jackpot;
    private final Tournaments tournaments;
    private final Gifts gifts;
    private final Shop shop;
    private final Map<String, Function> functions = new HashMap<>();

    // The clock tells milliseconds since 1970.
    public Backend(Store store, Settings settings, LongSupplier now) {
        this.store = store;
        this.settings = settings;
        this.now = now;
        accounts = new Accounts(store, now);
        jackpot = new Jackpot(store, now, settings.list("backend.titles"));
        tournaments = new Tournaments(store, now);
        gifts = new Gifts(store, now);
        shop = new Shop(store, settings, now);
        addFunctions();
    }

    public Shop shop() {
        return shop;
    }

    // --- who plays

    public Session logInAsGuest(String installation) throws ParseException {
        return store.turn(() -> accounts.guest(installation));
    }

    public Session logIn(Identity identity, String installation) throws ParseException {
        return store.turn(() -> accounts.enter(identity, installation));
    }

    public Session resume(String token, String installation) throws ParseException {
        return store.turn(() -> accounts.resume(token, installation));
    }

    public void logOut(String token) throws ParseException {
        store.turn(() -> {
            accounts.end(token);
            return null;
        });
    }

    public void link(Session session, Identity identity) throws ParseException {
        store.turn(() -> accounts.link(session.user(), identity));
    }

    public void unlink(Session session, String service) throws ParseException {
        store.turn(() -> accounts.unlink(session.user(), service));
    }

    public Collection<String> linkedServices(Session session) {
        return Accounts.services(session.user());
    }

    // A session for the player who last used the device; null when nobody did, or when the player
    // was forgotten.
    public String recoverSession(String deviceId) throws ParseException {
        return store.turn(() -> accounts.recover(deviceId));
    }

    // --- objects

    public Item user(Session session) {
        return Accounts.seenBy(session, session.user());
    }

    // Saves a new object when the id is null.
    public Item save(Session session, String className, String id, Map<String, Change> changes)
        throws ParseException {
        for (String key : changes.keySet())
            if (key.isEmpty() || key.startsWith("_"))
                throw new ParseException(ParseException.INVALID_KEY, "No object has such a key");
        if (className.equals(Accounts.USER) && !session.user().id().equals(id))
            throw new ParseException(ParseException.FORBIDDEN, "This is another player");
        try {
            return store.turn(() -> seenBy(session, className.equals(Accounts.USER)
                ? accounts.save(session, changes)
                : saveOwn(session, className, id, changes)));
        } catch (IllegalArgumentException e) {
            throw new ParseException(ParseException.WRONG_KIND, e.getMessage());
        }
    }

    public void delete(Session session, Pointer at) throws ParseException {
        store.turn(() -> {
            Item item = at.className().equals(Accounts.USER) && at.equals(session.user().at())
                ? session.user() : own(session, at);
            store.remove(item.at());
            tournaments.forget(item);
            return null;
        });
    }

    public Item get(Session session, Pointer at) throws ParseException {
        return store.turn(() -> {
            Item item = find(at);
            if (item == null)
                throw new ParseException(ParseException.OBJECT_NOT_FOUND, "No such object");
            return seenBy(session, item);
        });
    }

    public List<Item> find(Session session, Query query) throws ParseException {
        return store.turn(() -> {
            List<Item> found = new ArrayList<>();
            for (Item item : query.run(all(session, query.className)))
                found.add(query.selected(with(session, seenBy(session, item), query.includes)));
            return found;
        });
    }

    private List<Item> all(Session session, String className) {
        if (className.equals(Jackpot.CLASS))
            jackpot.catchUp();
        return switch (className) {
            case Tournaments.TOURNAMENT -> tournaments.tournaments(session.user());
            case Tournaments.TICKET -> tournaments.tickets();
            case Tournaments.SCHEME -> Tournaments.schemes();
            default -> className.startsWith("_") ? List.of() : store.all(className);
        };
    }

    // Null when there is no such object, or none that players may see.
    private Item find(Pointer at) {
        if (at.className().startsWith("_") && !at.className().equals(Accounts.USER))
            return null;
        Item player = VirtualPlayers.at(at);
        Item item = player == null ? store.get(at) : player;
        return item != null && at.className().equals(Tournaments.TOURNAMENT)
            ? tournaments.current(item) : item;
    }

    private Item saveOwn(Session session, String className, String id, Map<String, Change> changes)
        throws ParseException {
        if (id != null) {
            Item item = own(session, new Pointer(className, id));
            Item saved = item.with(now.getAsLong(), Change.applied(item.values(), changes));
            if (className.equals(Tournaments.TICKET))
                tournaments.follow(item, saved);
            return store.put(saved);
        }
        if (!className.matches("[A-Za-z][A-Za-z0-9]*") || OWN_CLASSES.contains(className))
            throw new ParseException(ParseException.FORBIDDEN, "No objects of this class");
        return store.put(new Item(className, Secrets.newId(), now.getAsLong(),
            Change.applied(Map.of(OWNER, session.user().id()), changes)));
    }

    private Item own(Session session, Pointer at) throws ParseException {
        Item item = store.get(at);
        if (item == null)
            throw new ParseException(ParseException.OBJECT_NOT_FOUND, "No such object");
        if (!item.text(OWNER).equals(session.user().id()))
            throw new ParseException(ParseException.FORBIDDEN, "This belongs to somebody else");
        return item;
    }

    // --- what leaves the backend

    private static Item seenBy(Session session, Item item) {
        if (item.at().className().equals(Accounts.USER))
            return Accounts.seenBy(session, item);
        Map<String, Object> values = new HashMap<>(item.values());
        values.keySet().removeIf(key -> key.startsWith("_"));
        // A ticket of a player without a social account carries the device's id, which is nobody
        // else's business; the others only need to tell the players apart.
        if (item.text("userId").startsWith("dv") && !item.text(OWNER).equals(session.user().id()))
            values.put("userId", "dv" + Secrets.digest(item.text("userId")).substring(0, 16));
        return item.with(item.updated(), values);
    }

    // The object with other objects in place of the pointers that the paths go through.
    private Item with(Session session, Item item, List<String> paths) {
        for (String path : paths) {
            String[] keys = path.split("\\.", 2);
            Object inner = item.get(keys[0]);
            if (inner instanceof Pointer at && find(at) != null)
                inner = seenBy(session, find(at));
            if (inner instanceof Item object)
                item = item.with(item.updated(), keys[0],
                    keys.length == 1 ? object : with(session, object, List.of(keys[1])));
        }
        return item;
    }

    // What a function answers; a tournament or a prize isn't much without its info.
    private Object answer(Session session, Object result) {
        if (result instanceof Item item)
            return with(session, seenBy(session, item), List.of("info"));
        if (result instanceof List<?> list)
            return list.stream().map(inner -> answer(session, inner)).toList();
        return result;
    }

    // --- cloud functions

    public Object call(Session session, String name, Map<?, ?> parameters) throws ParseException {
        Function function = functions.get(name);
        if (function == null)
            throw new ParseException(ParseException.UNKNOWN_FUNCTION, "No function " + name);
        return store.turn(
            () -> answer(session, function.run(new Call(session, parameters))));
    }

    private void addFunctions() {
        functions.put("currentDate", call -> new Date(now.getAsLong()));
        functions.put("getLocationData", call -> location());
        functions.put("hotGames", call -> hotGames());
        functions.put("getAddressedGift", call -> gifts.addressedTo(call.user()));
        functions.put("collectGift", gifts::collect);
        functions.put("sendUniqueGiftForUserByEmail",
            call -> gifts.send(call.text("email"), call.whole("coins")));
        functions.put("generateFreeCoinsLink", call -> Map.of("link",
            settings.text("host.share", "https://play.localhost") + "/?p="
                + gifts.behindLink().id()));
        functions.put("validateAndRegisterIAP", shop::isGenuine);
        functions.put("jackpotWon", jackpot::won);
        functions.put("createTournamentTicket", tournaments::enter);
        functions.put("findWonTournaments", call -> tournaments.results(call.user()));
        // Reports for people who look after a game of many players; nobody reads them here.
        for (String report : List.of("closeAppSession", "registerGameSessionStats",
                 "registerDetailedGameStat", "trackMIMO", "registerVideoView", "registerAdClick"))
            functions.put(report, call -> null);
    }

    private Map<String, Object> location() {
        String country = settings.text("location.country", "US");
        int timezone = settings.number("location.timezone",
            TimeZone.getDefault().getOffset(now.getAsLong()) / 3_600_000);
        return Map.of("country", country, "province", settings.text("location.province"),
            "timezones", List.of(timezone), "isFromEU", EUROPEAN_UNION.contains(country));
    }

    // Some titles are hot for a day, then others are.
    private String hotGames() {
        List<String> titles = new ArrayList<>(settings.list("backend.titles"));
        Collections.shuffle(titles, new Random(now.getAsLong() / 86_400_000));
        return String.join(",", titles.subList(0, Math.min(HOT_GAMES, titles.size())));
    }
}
