package net.pellwyn.zumora;

import com.parse.ParseException;
import java.io.IOException;
import java.nio.file.Path;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.concurrent.atomic.AtomicLong;
import net.pellwyn.zumora.backend.Backend;
import net.pellwyn.zumora.backend.Change;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Query;
import net.pellwyn.zumora.backend.Session;
import net.pellwyn.zumora.backend.Settings;
import net.pellwyn.zumora.backend.Store;

// A backend whose clock belongs to the test.
final class World {
    static final long HOUR = 60 * 60 * 1000;

    final Path folder;
    final AtomicLong clock = new AtomicLong(1_700_000_000_000L);
    final Settings settings = new Settings(Map.of("backend.titles", "by,hw,ww,gr,bw,dg,wr,lc",
        "web.port", "0", "store.price.coins1", "1.99", "ZD.gameServerCredential", "zd-test:secret",
        "helpDeskCredential", "desk:secret",
        "person.id", "100000000000001", "person.email", "alex@example.com"));
    Backend backend;

    World() throws IOException {
        folder = Tests.folder();
        reopen();
    }

    // What the next run of the backend finds.
    void reopen() throws IOException {
        backend = new Backend(new Store(folder.resolve("backend.json")), settings, clock::get);
    }

    Session newPlayer() throws ParseException {
        return backend.logInAsGuest("phone");
    }

    // The session as the next request sees it.
    Session again(Session session) throws ParseException {
        return backend.resume(session.token(), session.installation());
    }

    void save(Session session, String key, Object value) throws ParseException {
        save(session, Map.of(key, value));
    }

    void save(Session session, Map<String, Object> values) throws ParseException {
        backend.save(again(session), "_User", session.user().id(), puts(values));
    }

    Object call(Session session, String function, Object... parameters) throws ParseException {
        Map<String, Object> map = new HashMap<>();
        for (int i = 0; i < parameters.length; i += 2)
            map.put((String)parameters[i], parameters[i + 1]);
        return backend.call(again(session), function, map);
    }

    List<Item> find(Session session, Query query) throws ParseException {
        return backend.find(again(session), query);
    }

    static Map<String, Change> puts(Map<String, Object> values) {
        Map<String, Change> changes = new HashMap<>();
        values.forEach((key, value) -> changes.put(key, new Change.Put(value)));
        return changes;
    }
}
