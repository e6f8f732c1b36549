package com.parse;

import com.parse.boltsinternal.Task;
import java.util.Collections;
import java.util.Date;
import java.util.HashMap;
import java.util.HashSet;
import java.util.List;
import java.util.Map;
import java.util.Set;
import net.pellwyn.zumora.backend.Change;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Pointer;

// An object of the backend as this device knows it. Edits show at once; they reach the backend with
// the next save, and what a refresh brings doesn't undo them.
public class ParseObject {
    private final String className;
    private Item known; // null before the first save, and for a pointer whose object wasn't fetched
    private Pointer at; // null before the first save
    private Map<String, Object> saved = new HashMap<>();
    private Map<String, Change> edits = new HashMap<>();
    private Map<String, Change> onTheWay = Map.of();

    public ParseObject(String className) {
        this.className = className;
    }

    ParseObject(Pointer at) {
        this(at.className());
        this.at = at;
    }

    // Null when the key is missing.
    public synchronized Object get(String key) {
        if (!isDataAvailable())
            throw new IllegalStateException("This object wasn't fetched");
        Object value = saved.get(key);
        if (onTheWay.containsKey(key))
            value = onTheWay.get(key).on(value);
        return edits.containsKey(key) ? edits.get(key).on(value) : value;
    }

    public ParseObject getParseObject(String key) {
        return get(key) instanceof ParseObject object ? object : null;
    }

    public void put(String key, Object value) {
        edit(key, new Change.Put(value));
    }

    public void remove(String key) {
        edit(key, new Change.Remove());
    }

    public void increment(String key, Number amount) {
        edit(key, new Change.Add(amount));
    }

    public void addUnique(String key, Object value) {
        edit(key, new Change.AddUnique(Collections.singletonList(value)));
    }

    public synchronized Set<String> keySet() {
        Set<String> keys = new HashSet<>(saved.keySet());
        keys.addAll(onTheWay.keySet());
        keys.addAll(edits.keySet());
        keys.removeIf(key -> get(key) == null);
        return keys;
    }

    public synchronized String getObjectId() {
        return at == null ? null : at.id();
    }

    public synchronized Date getCreatedAt() {
        return known == null ? null : new Date(known.created());
    }

    public synchronized Date getUpdatedAt() {
        return known == null ? null : new Date(known.updated());
    }

    // A new object has all its data here; a pointer has none until its object is fetched.
    public synchronized boolean isDataAvailable() {
        return at == null || known != null;
    }

    public void delete() throws ParseException {
        ParseClient.get().delete(this);
    }

    public static Task deleteAllInBackground(List<ParseObject> objects) {
        ParseClient.get().deleteLater(List.copyOf(objects));
        return new Task();
    }

    String className() {
        return className;
    }

    synchronized Pointer at() {
        return at;
    }

    // What the backend says now.
    synchronized void know(Item item) {
        known = item;
        at = item.at();
        saved = new HashMap<>();
        item.values().forEach((key, value) -> saved.put(key, ParseClient.received(value)));
    }

    // The edits for a save; they stay visible until it has ended, and come back when it failed.
    synchronized Map<String, Change> takeEdits() {
        onTheWay = edits;
        edits = new HashMap<>();
        return onTheWay;
    }

    // A save tells only what has become of its own keys; the others are as they were last read.
    synchronized void saveEnded(Item result) {
        if (result == null) {
            Change.merge(onTheWay, edits);
            edits = onTheWay;
        } else if (known == null) {
            know(result);
        } else {
            known = result;
            for (String key : onTheWay.keySet())
                saved.put(key, ParseClient.received(result.get(key)));
        }
        onTheWay = Map.of();
    }

    private synchronized void edit(String key, Change change) {
        change.on(isDataAvailable() ? get(key) : null); // an impossible edit fails here
        Change.merge(edits, Map.of(key, change));
    }
}
