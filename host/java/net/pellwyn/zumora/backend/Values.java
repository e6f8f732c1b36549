package net.pellwyn.zumora.backend;

import java.util.ArrayList;
import java.util.Collection;
import java.util.Date;
import java.util.HashMap;
import java.util.List;
import java.util.Map;

// The kinds of value that an object may hold. Lists are always ArrayLists and maps HashMaps: the
// game knows no others.
public final class Values {
    private Values() { }

    // The value in the kinds that are kept; refuses everything else.
    public static Object plain(Object value) {
        if (value instanceof Float number)
            return number.doubleValue(); // the exact number, not its shortest text
        if (value instanceof Byte || value instanceof Short)
            return ((Number)value).intValue();
        if (value instanceof Date date)
            return new Date(date.getTime());
        if (value instanceof Map<?, ?> map) {
            Map<String, Object> copy = new HashMap<>();
            map.forEach((key, inner) -> copy.put(String.valueOf(key), plain(inner)));
            return copy;
        }
        if (value instanceof Collection<?> list) {
            List<Object> copy = new ArrayList<>(list.size());
            list.forEach(inner -> copy.add(plain(inner)));
            return copy;
        }
        if (value == null || value instanceof String || value instanceof Boolean
            || value instanceof Integer || value instanceof Long || value instanceof Double
            || value instanceof Pointer || value instanceof Item)
            return value;
        throw new IllegalArgumentException("No object can hold a " + value.getClass().getName());
    }

    // Equal for a query: 5 is 5 whatever its width.
    public static boolean same(Object a, Object b) {
        if (a instanceof Number && b instanceof Number)
            return compare(a, b) == 0;
        if (a instanceof List<?> one && b instanceof List<?> other) {
            if (one.size() != other.size())
                return false;
            for (int i = 0; i < one.size(); i++)
                if (!same(one.get(i), other.get(i)))
                    return false;
            return true;
        }
        return a == null ? b == null : a.equals(b);
    }

    // The order of a sorted answer: missing values first; what can't be compared stays as it is.
    public static int compare(Object a, Object b) {
        if (a == null || b == null)
            return a == b ? 0 : a == null ? -1 : 1;
        if (a instanceof Number one && b instanceof Number other)
            return isWhole(one) && isWhole(other)
                ? Long.compare(one.longValue(), other.longValue())
                : Double.compare(one.doubleValue(), other.doubleValue());
        if (a instanceof String one && b instanceof String other)
            return one.compareTo(other);
        if (a instanceof Date one && b instanceof Date other)
            return one.compareTo(other);
        if (a instanceof Boolean one && b instanceof Boolean other)
            return one.compareTo(other);
        return 0;
    }

    // A sum never turns round at the end of its range.
    public static Number sum(Number a, Number b) {
        if (!isWhole(a) || !isWhole(b))
            return a.doubleValue() + b.doubleValue();
        long one = a.longValue();
        long other = b.longValue();
        long sum = one + other;
        if (((one ^ sum) & (other ^ sum)) < 0)
            return one < 0 ? Long.MIN_VALUE : Long.MAX_VALUE;
        return whole(sum);
    }

    // As a file gives it back: an Integer where it fits.
    public static Number whole(long number) {
        if (number == (int)number)
            return (int)number;
        return number;
    }

    private static boolean isWhole(Number number) {
        return !(number instanceof Double || number instanceof Float);
    }
}
