package com.parse;

import java.util.ArrayList;
import java.util.HashMap;
import java.util.HashSet;
import java.util.List;
import java.util.Map;
import java.util.Set;
import java.util.concurrent.Executor;
import net.pellwyn.zumora.backend.Backend;
import net.pellwyn.zumora.backend.Change;
import net.pellwyn.zumora.backend.DeviceMemory;
import net.pellwyn.zumora.backend.Identity;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Pointer;
import net.pellwyn.zumora.backend.Session;
import net.pellwyn.zumora.backend.Values;

// This device's end of the backend: who is logged in here, and the road on which objects come and
// go. The requests wait for their answers, so they belong on the thread that answers the game.
public final class ParseClient {
    private static final String SESSION = "session";

    private static volatile ParseClient client;

    private final Backend backend;
    private final DeviceMemory memory;
    private final Executor later;
    private volatile ParseUser user; // null when nobody is logged in

    private ParseClient(Backend backend, DeviceMemory memory, Executor later) {
        this.backend = backend;
        this.memory = memory;
        this.later = later;
    }

    // From now on everything goes to this backend; whoever was logged in still is.
    public static ParseClient connect(Backend backend, DeviceMemory memory, Executor later) {
        client = new ParseClient(backend, memory, later);
        if (!memory.text(SESSION).isEmpty())
            client.takeUpSession();
        return client;
    }

    public static ParseClient get() {
        return client;
    }

    public void logInAsGuest() throws ParseException {
        enter(backend.logInAsGuest(installation()));
    }

    public void become(String token) throws ParseException {
        enter(backend.resume(token, installation()));
    }

    public void logIn(Identity identity) throws ParseException {
        enter(backend.logIn(identity, installation()));
    }

    // The player who is logged in gets the identity too. It may belong to another player already;
    // then whoever signs in by it goes on as that one.
    public void signIn(Identity identity) throws ParseException {
        try {
            if (user != null) {
                link(identity);
                return;
            }
        } catch (ParseException e) {
            if (e.getCode() != ParseException.IDENTITY_TAKEN)
                throw e;
        }
        logIn(identity);
    }

    // The player who is logged in gets the identity too, unless another one has it.
    public void link(Identity identity) throws ParseException {
        backend.link(session(), identity);
        refresh();
    }

    public boolean isLinked(ParseUser user, String service) {
        return user != null && user.services().contains(service);
    }

    public void unlinkLater(ParseUser user, String service) {
        Set<String> services = new HashSet<>(user.services());
        services.remove(service);
        user.linkedWith(services);
        run(() -> backend.unlink(session(), service));
    }

    public ParseUser refresh() throws ParseException {
        Session session = session();
        ParseUser user = this.user;
        if (user != null)
            tell(user, session);
        return user;
    }

    public void save(ParseObject object) throws ParseException {
        Item result = null;
        Map<String, Change> edits = object.takeEdits();
        try {
            Map<String, Change> sent = new HashMap<>();
            edits.forEach((key, edit) -> sent.put(key, edit.with(ParseClient::sent)));
            result = backend.save(session(), object.className(), object.getObjectId(), sent);
        } finally {
            object.saveEnded(result);
        }
    }

    // The player's other device saves; this one learns of it at the next refresh.
    public void saveFrom(String installation, Map<String, Object> values) throws ParseException {
        Map<String, Change> changes = new HashMap<>();
        values.forEach((key, value) -> changes.put(key, new Change.Put(value)));
        Session session = backend.resume(memory.text(SESSION), installation);
        backend.save(session, "_User", session.user().id(), changes);
    }

    // The player as the backend has him, whatever this device has changed or believes.
    public Item userAtBackend() throws ParseException {
        return backend.user(session());
    }

    public ParseObject[] find(ParseQuery query) throws ParseException {
        return backend.find(session(), query.query()).stream().map(ParseClient::object)
            .toArray(ParseObject[]::new);
    }

    public ParseObject get(String className, String id) throws ParseException {
        return object(backend.get(session(), new Pointer(className, id)));
    }

    public ParseObject fetch(ParseObject object) throws ParseException {
        if (object.at() == null)
            throw new ParseException(ParseException.OBJECT_NOT_FOUND, "It was never saved");
        object.know(backend.get(session(), object.at()));
        return object;
    }

    // What a cloud function answers, in the kinds that the game knows.
    public Object call(String function, Map<?, ?> parameters) throws ParseException {
        return received(backend.call(session(), function, (Map<?, ?>)sent(parameters)));
    }

    void delete(ParseObject object) throws ParseException {
        if (object.at() != null)
            backend.delete(session(), object.at());
    }

    void deleteLater(List<ParseObject> objects) {
        for (ParseObject object : objects)
            run(() -> delete(object));
    }

    ParseUser user() {
        return user;
    }

    // At once for whoever asks; what was on its way before still gets through.
    void logOut() {
        user = null;
        run(() -> {
            String token = memory.text(SESSION);
            memory.forget(SESSION);
            backend.logOut(token);
        });
    }

    // A value as it goes to the backend.
    static Object sent(Object value) {
        if (value instanceof ParseObject object) {
            if (object.at() == null)
                throw new IllegalArgumentException("An object is saved before others point to it");
            return object.at();
        }
        return Values.plain(value);
    }

    // A value as it comes from there.
    static Object received(Object value) {
        if (value instanceof Item item)
            return object(item);
        if (value instanceof Pointer at)
            return new ParseObject(at);
        if (value instanceof List<?> list) {
            List<Object> received = new ArrayList<>(list.size());
            list.forEach(inner -> received.add(received(inner)));
            return received;
        }
        return Values.plain(value);
    }

    private static ParseObject object(Item item) {
        ParseObject object = new ParseObject(item.at());
        object.know(item);
        return object;
    }

    private void enter(Session session) throws ParseException {
        ParseUser entered = new ParseUser(session.user().at(), session.isNew());
        tell(entered, session);
        memory.remember(SESSION, session.token());
        user = entered;
    }

    private void tell(ParseUser user, Session session) {
        user.know(backend.user(session));
        user.linkedWith(Set.copyOf(backend.linkedServices(session)));
    }

    private Session session() throws ParseException {
        return backend.resume(memory.text(SESSION), installation());
    }

    private String installation() {
        return memory.id("installation");
    }

    private void takeUpSession() {
        try {
            become(memory.text(SESSION));
        } catch (ParseException ended) {
            memory.forget(SESSION);
        }
    }

    private interface Request {
        void run() throws ParseException;
    }

    private void run(Request request) {
        later.execute(() -> {
            try {
                request.run();
            } catch (ParseException e) {
                System.err.println("The backend refused something in the background: "
                    + e.getMessage());
            }
        });
    }
}
