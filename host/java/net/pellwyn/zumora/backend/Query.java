package net.pellwyn.zumora.backend;

import java.util.ArrayList;
import java.util.Collection;
import java.util.Comparator;
import java.util.Date;
import java.util.HashMap;
import java.util.HashSet;
import java.util.List;
import java.util.Map;
import java.util.Set;
import java.util.function.Predicate;

// A question for objects of one class. "objectId", "createdAt" and "updatedAt" can be asked for
// like any key; a list matches when it holds the value.
public final class Query {
    private static final int USUAL_LIMIT = 100;

    final String className;
    final List<String> includes = new ArrayList<>();
    private Set<String> keys; // null: all of them
    private Predicate<Item> condition = item -> true;
    private Comparator<Item> order = (a, b) -> 0;
    private int limit = -1;

    public Query(String className) {
        this.className = className;
    }

    public void limit(int limit) {
        this.limit = limit;
    }

    public void orderBy(String key, boolean ascending) {
        order = (a, b) -> 0;
        thenBy(key, ascending);
    }

    public void thenBy(String key, boolean ascending) {
        Comparator<Item> next = (a, b) -> Values.compare(valueOf(a, key), valueOf(b, key));
        order = order.thenComparing(ascending ? next : next.reversed());
    }

    public void where(String key, Object value, boolean equal) {
        condition = condition.and(item -> matches(valueOf(item, key), value) == equal);
    }

    // A dotted path goes through several objects.
    public void include(String path) {
        includes.add(path);
    }

    public void select(Collection<String> keys) {
        this.keys = new HashSet<>(keys);
    }

    List<Item> run(Collection<Item> items) {
        return items.stream().filter(condition).sorted(order)
            .limit(limit < 0 ? USUAL_LIMIT : limit).toList();
    }

    // The object with the keys that were asked for.
    Item selected(Item item) {
        if (keys == null)
            return item;
        Map<String, Object> values = new HashMap<>(item.values());
        values.keySet().retainAll(keys);
        return item.with(item.updated(), values);
    }

    private static boolean matches(Object present, Object value) {
        return Values.same(present, value)
            || present instanceof List<?> list && list.stream().anyMatch(
                inner -> Values.same(inner, value));
    }

    private static Object valueOf(Item item, String key) {
        return switch (key) {
            case "objectId" -> item.id();
            case "createdAt" -> new Date(item.created());
            case "updatedAt" -> new Date(item.updated());
            default -> item.get(key);
        };
    }
}
