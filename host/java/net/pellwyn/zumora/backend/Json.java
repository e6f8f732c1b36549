package net.pellwyn.zumora.backend;

import java.util.ArrayList;
import java.util.Date;
import java.util.HashMap;
import java.util.List;
import java.util.Map;

// Values as JSON text. What JSON can't tell apart is marked: a map of one key "$date", "$pointer"
// or "$number". A double always has a decimal point, so that it comes back as one.
public final class Json {
    private static final int DEEPEST = 100;

    public static String write(Object value) {
        StringBuilder out = new StringBuilder();
        write(value, out);
        return out.toString();
    }

    // Refuses a text that isn't JSON, with an IllegalArgumentException.
    public static Object read(String text) {
        Json json = new Json(text);
        Object value = json.value(0);
        json.skipSpace();
        if (json.at < text.length())
            throw json.wrong("something after the end");
        return value;
    }

    private static void write(Object value, StringBuilder out) {
        if (value instanceof Map<?, ?> map)
            writeMap(map, out);
        else if (value instanceof List<?> list)
            writeList(list, out);
        else if (value instanceof String text)
            writeText(text, out);
        else if (value instanceof Date date)
            out.append("{\"$date\":").append(date.getTime()).append('}');
        else if (value instanceof Pointer pointer)
            writeMarked("$pointer", List.of(pointer.className(), pointer.id()), out);
        else if (value instanceof Double number && !Double.isFinite(number))
            writeMarked("$number", number.toString(), out);
        else if (value == null || value instanceof Number || value instanceof Boolean)
            out.append(value);
        else
            throw new IllegalArgumentException("No JSON for a " + value.getClass().getName());
    }

    private static void writeMarked(String mark, Object content, StringBuilder out) {
        out.append("{\"").append(mark).append("\":");
        write(content, out);
        out.append('}');
    }

    private static void writeMap(Map<?, ?> map, StringBuilder out) {
        String separator = "{";
        for (Map.Entry<?, ?> entry : map.entrySet()) {
            String key = String.valueOf(entry.getKey());
            out.append(separator);
            writeText(key.startsWith("$") ? "$" + key : key, out);
            out.append(':');
            write(entry.getValue(), out);
            separator = ",";
        }
        out.append(map.isEmpty() ? "{}" : "}");
    }

    private static void writeList(List<?> list, StringBuilder out) {
        String separator = "";
        out.append('[');
        for (Object value : list) {
            out.append(separator);
            write(value, out);
            separator = ",";
        }
        out.append(']');
    }

    private static void writeText(String text, StringBuilder out) {
        out.append('"');
        for (int i = 0; i < text.length(); i++) {
            char letter = text.charAt(i);
            if (letter == '"' || letter == '\\')
                out.append('\\').append(letter);
            else if (letter < ' ' || Character.isSurrogate(letter)) // a lone half has no UTF-8
                out.append(String.format("\\u%04x", (int)letter));
            else
                out.append(letter);
        }
        out.append('"');
    }

    private final String text;
    private int at;

    private Json(String text) {
        this.text = text;
    }

    private Object value(int depth) {
        if (depth > DEEPEST)
            throw wrong("too deep");
        skipSpace();
        return switch (peek()) {
            case '{' -> marked(map(depth));
            case '[' -> list(depth);
            case '"' -> text();
            case 't' -> word("true", true);
            case 'f' -> word("false", false);
            case 'n' -> word("null", null);
            default -> number();
        };
    }

    private Map<String, Object> map(int depth) {
        Map<String, Object> map = new HashMap<>();
        at++;
        skipSpace();
        if (accept('}'))
            return map;
        do {
            skipSpace();
            String key = text();
            skipSpace();
            expect(':');
            map.put(key, value(depth + 1));
            skipSpace();
        } while (accept(','));
        expect('}');
        return map;
    }

    private List<Object> list(int depth) {
        List<Object> list = new ArrayList<>();
        at++;
        skipSpace();
        if (accept(']'))
            return list;
        do {
            list.add(value(depth + 1));
            skipSpace();
        } while (accept(','));
        expect(']');
        return list;
    }

    private Object marked(Map<String, Object> map) {
        if (map.size() == 1) {
            if (map.get("$date") instanceof Number time)
                return new Date(time.longValue());
            if (map.get("$pointer") instanceof List<?> names && names.size() == 2)
                return new Pointer((String)names.get(0), (String)names.get(1));
            if (map.get("$number") instanceof String number)
                return Double.valueOf(number);
        }
        if (map.keySet().stream().noneMatch(key -> key.startsWith("$$")))
            return map;
        Map<String, Object> unmarked = new HashMap<>();
        map.forEach((key, value) -> unmarked.put(
            key.startsWith("$$") ? key.substring(1) : key, value));
        return unmarked;
    }

    private String text() {
        if (peek() != '"')
            throw wrong("no text");
        StringBuilder out = new StringBuilder();
        for (at++; peek() != '"'; at++)
            out.append(peek() == '\\' ? escaped() : peek());
        at++;
        return out.toString();
    }

    private char escaped() {
        at++;
        switch (peek()) {
        case 'n':
            return '\n';
        case 't':
            return '\t';
        case 'r':
            return '\r';
        case 'b':
            return '\b';
        case 'f':
            return '\f';
        case 'u':
            if (at + 4 >= text.length())
                throw wrong("cut off");
            at += 4;
            return (char)Integer.parseInt(text.substring(at - 3, at + 1), 16);
        default:
            return peek();
        }
    }

    private Object number() {
        int start = at;
        while (at < text.length() && "+-.eE0123456789".indexOf(text.charAt(at)) >= 0)
            at++;
        String digits = text.substring(start, at);
        try {
            return digits.matches("-?[0-9]+") ? Values.whole(Long.parseLong(digits))
                                              : (Object)Double.valueOf(digits);
        } catch (NumberFormatException e) {
            throw wrong("no value");
        }
    }

    private Object word(String word, Object value) {
        if (!text.startsWith(word, at))
            throw wrong("no value");
        at += word.length();
        return value;
    }

    private char peek() {
        if (at >= text.length())
            throw wrong("cut off");
        return text.charAt(at);
    }

    private boolean accept(char letter) {
        if (at >= text.length() || text.charAt(at) != letter)
            return false;
        at++;
        return true;
    }

    private void expect(char letter) {
        if (!accept(letter))
            throw wrong("no '" + letter + "'");
    }

    private void skipSpace() {
        while (at < text.length() && Character.isWhitespace(text.charAt(at)))
            at++;
    }

    private IllegalArgumentException wrong(String what) {
        return new IllegalArgumentException("Not JSON at " + at + ": " + what);
    }
}
