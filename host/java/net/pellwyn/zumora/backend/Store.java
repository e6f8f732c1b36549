package net.pellwyn.zumora.backend;

import com.parse.ParseException;
import java.io.IOException;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.ArrayList;
import java.util.Comparator;
import java.util.Date;
import java.util.HashMap;
import java.util.LinkedHashMap;
import java.util.List;
import java.util.Map;

// Every object of the backend, in memory and in one file. A turn is all or nothing: what it changed
// is on the disk before its answer goes out, or it hasn't happened.
public final class Store {
    public interface Turn<T> {
        T run() throws ParseException;
    }

    private final Path file;
    private final Map<String, Map<String, Item>> classes = new HashMap<>();
    private final Map<Pointer, Item> before = new HashMap<>(); // what this turn has changed
    private boolean lastSaveFailed;

    public Store(Path file) throws IOException {
        this.file = file;
        if (!Files.exists(file))
            return;
        try {
            load(Json.read(Files.readString(file)));
        } catch (IOException | RuntimeException e) {
            classes.clear();
            SafeFile.setAside(file);
        }
    }

    public synchronized <T> T turn(Turn<T> turn) throws ParseException {
        try {
            T answer = turn.run();
            if (!before.isEmpty()) {
                SafeFile.write(file, Json.write(everything()).getBytes(StandardCharsets.UTF_8));
                lastSaveFailed = false;
            }
            before.clear();
            return answer;
        } catch (IOException e) {
            if (!lastSaveFailed)
                System.err.println("The backend can't save to " + file + ": " + e);
            lastSaveFailed = true;
            throw new ParseException(ParseException.INTERNAL, "The backend couldn't save that");
        } finally {
            takeBack();
        }
    }

    public synchronized boolean lastSaveFailed() {
        return lastSaveFailed;
    }

    // The rest is for use inside a turn.

    // Null when there is no such object.
    Item get(Pointer at) {
        return of(at.className()).get(at.id());
    }

    List<Item> all(String className) {
        return new ArrayList<>(of(className).values());
    }

    Item put(Item item) {
        remember(item.at());
        of(item.at().className()).put(item.id(), item);
        return item;
    }

    void remove(Pointer at) {
        remember(at);
        of(at.className()).remove(at.id());
    }

    private void remember(Pointer at) {
        if (!before.containsKey(at))
            before.put(at, get(at));
    }

    private Map<String, Item> of(String className) {
        return classes.computeIfAbsent(className, name -> new LinkedHashMap<>());
    }

    private void takeBack() {
        before.forEach((at, item) -> {
            if (item == null)
                of(at.className()).remove(at.id());
            else
                of(at.className()).put(at.id(), item);
        });
        before.clear();
    }

    private List<Object> everything() {
        List<Object> rows = new ArrayList<>();
        for (Map<String, Item> items : classes.values())
            for (Item item : items.values())
                rows.add(List.of(item.at(), new Date(item.created()), new Date(item.updated()),
                    item.values()));
        return rows;
    }

    @SuppressWarnings("unchecked")
    private void load(Object rows) {
        List<Item> items = new ArrayList<>();
        for (List<Object> row : (List<List<Object>>)rows)
            items.add(new Item((Pointer)row.get(0), ((Date)row.get(1)).getTime(),
                ((Date)row.get(2)).getTime(), (Map<String, Object>)row.get(3)));
        items.sort(Comparator.comparingLong(Item::created));
        for (Item item : items)
            of(item.at().className()).put(item.id(), item);
    }
}
