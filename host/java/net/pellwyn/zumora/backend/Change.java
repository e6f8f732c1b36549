package net.pellwyn.zumora.backend;

import java.util.ArrayList;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.function.UnaryOperator;

// One edit of one key. The same rule serves twice: on the device, where an edit shows at once, and
// in the backend, where it counts.
public sealed interface Change {
    // The new value; null removes the key.
    Object on(Object old);

    // This edit and the earlier one of the same key as one.
    default Change after(Change earlier) {
        return this;
    }

    // The same edit with other values.
    default Change with(UnaryOperator<Object> values) {
        return this;
    }

    record Put(Object value) implements Change {
        public Change with(UnaryOperator<Object> values) {
            return new Put(values.apply(value));
        }

        public Object on(Object old) {
            return value;
        }
    }

    record Remove() implements Change {
        public Object on(Object old) {
            return null;
        }
    }

    record Add(Number amount) implements Change {
        public Object on(Object old) {
            if (old == null)
                return amount;
            if (old instanceof Number number)
                return Values.sum(number, amount);
            throw new IllegalArgumentException("Only a number can be added to");
        }

        public Change after(Change earlier) {
            return earlier instanceof Add add ? new Add(Values.sum(add.amount, amount))
                                              : new Put(on(earlier.on(null)));
        }
    }

    record AddUnique(List<?> values) implements Change {
        public Object on(Object old) {
            if (old != null && !(old instanceof List))
                throw new IllegalArgumentException("Only a list can be added to");
            return union(old == null ? List.of() : (List<?>)old, values);
        }

        public Change after(Change earlier) {
            return earlier instanceof AddUnique add ? new AddUnique(union(add.values, values))
                                                    : new Put(on(earlier.on(null)));
        }

        public Change with(UnaryOperator<Object> others) {
            return new AddUnique(values.stream().map(value -> others.apply(value)).toList());
        }

        private static List<Object> union(List<?> present, List<?> added) {
            List<Object> all = new ArrayList<>(present);
            for (Object value : added)
                if (all.stream().noneMatch(one -> Values.same(one, value)))
                    all.add(value);
            return all;
        }
    }

    static Map<String, Object> applied(Map<String, Object> values, Map<String, Change> changes) {
        Map<String, Object> result = new HashMap<>(values);
        changes.forEach((key, change) -> {
            Object value = change.on(result.get(key));
            if (value == null)
                result.remove(key);
            else
                result.put(key, value);
        });
        return result;
    }

    // Adds later edits to earlier ones.
    static void merge(Map<String, Change> earlier, Map<String, Change> later) {
        later.forEach((key, change) -> earlier.merge(key, change, (old, now) -> now.after(old)));
    }
}
