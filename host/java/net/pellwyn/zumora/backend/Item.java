package net.pellwyn.zumora.backend;

import java.util.Collections;
import java.util.HashMap;
import java.util.Map;

// One object as the backend holds it; it never changes, a save puts another in its place.
// Keys that begin with "_" are the backend's own and don't leave it.
public record Item(Pointer at, long created, long updated, Map<String, Object> values) {
    public Item {
        values = Collections.unmodifiableMap(values);
    }

    public Item(String className, String id, long created, Map<String, Object> values) {
        this(new Pointer(className, id), created, created, values);
    }

    public String id() {
        return at.id();
    }

    // Null when the key is missing.
    public Object get(String key) {
        return values.get(key);
    }

    public String text(String key) {
        return values.get(key) instanceof String text ? text : "";
    }

    public long whole(String key) {
        return values.get(key) instanceof Number number ? number.longValue() : 0;
    }

    public double number(String key) {
        return values.get(key) instanceof Number number ? number.doubleValue() : 0;
    }

    public Item with(long now, Map<String, Object> changed) {
        return new Item(at, created, now, changed);
    }

    public Item with(long now, String key, Object value) {
        Map<String, Object> changed = new HashMap<>(values);
        if (value == null)
            changed.remove(key);
        else
            changed.put(key, value);
        return with(now, changed);
    }
}
