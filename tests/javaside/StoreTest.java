package net.pellwyn.zumora;

import com.parse.ParseException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.ArrayList;
import java.util.Arrays;
import java.util.Date;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import net.pellwyn.zumora.backend.Change;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Pointer;
import net.pellwyn.zumora.backend.Session;
import net.pellwyn.zumora.backend.Values;

public class StoreTest {
    // The game sets a key again at every save when its kind has changed.
    public void valuesComeBackInTheirKind() throws Exception {
        Map<String, Object> values = new HashMap<>();
        values.put("whole double", 5.0);
        values.put("large double", 1e300);
        values.put("no number", Double.NaN);
        values.put("integer", -7);
        values.put("long", 1L << 40);
        values.put("largest", Long.MAX_VALUE);
        values.put("yes", true);
        values.put("text", "a \"quote\", \\, \n, \u0001, \uD83D\uDE00 and half of one: \uD83D");
        values.put("date", new Date(1_234_567_890_123L));
        values.put("pointer", new Pointer("Tournament", "x"));
        values.put("empty list", new ArrayList<>());
        values.put("list", new ArrayList<>(Arrays.asList(1, null, "b", new HashMap<>())));
        values.put("map", new HashMap<>(Map.of("$date", 5, "$$", "x", "", 1.5)));

        World world = new World();
        Session player = world.newPlayer();
        Item saved = world.backend.save(player, "Thing", null, World.puts(values));
        world.reopen();
        Item found = world.backend.get(world.again(player), saved.at());
        for (String key : values.keySet()) {
            Tests.equal(key, values.get(key), found.get(key));
            Tests.equal("kind of " + key, values.get(key).getClass(), found.get(key).getClass());
        }
        // A float is a double in the file, and must be the same number there.
        Tests.equal("float", (double)0.1f, Values.plain(0.1f));
    }

    public void editsCountTheSameOnTheDeviceAndInTheBackend() {
        Object[][] cases = {
            // before, first edit, second edit, result
            { 5, new Change.Add(3), new Change.Add(-1), 7 },
            { null, new Change.Add(3L), new Change.Add(4), 7 },
            { 5, new Change.Put(1.5), new Change.Add(1), 2.5 },
            { 5, new Change.Remove(), new Change.Add(1), 1 },
            { Long.MAX_VALUE, new Change.Add(1), new Change.Add(1), Long.MAX_VALUE },
            { List.of("a"), new Change.AddUnique(List.of("b")),
                new Change.AddUnique(List.of("a", "c")), List.of("a", "b", "c") },
            { null, new Change.AddUnique(List.of(1)), new Change.AddUnique(List.of(1L)),
                List.of(1) },
            { List.of("a"), new Change.AddUnique(List.of("b")), new Change.Remove(), null },
        };
        for (Object[] row : cases) {
            Change first = (Change)row[1];
            Change second = (Change)row[2];
            Object oneByOne = second.on(first.on(row[0]));
            Object asOne = second.after(first).on(row[0]);
            Tests.check(Arrays.toString(row) + " gave " + oneByOne, Values.same(row[3], oneByOne));
            Tests.check(Arrays.toString(row) + " gave " + asOne, Values.same(row[3], asOne));
        }
    }

    public void damagedFileIsSetAsideAndTheGameGoesOn() throws Exception {
        World world = new World();
        Session player = world.newPlayer();
        Path file = world.folder.resolve("backend.json");
        String whole = Files.readString(file);
        Files.writeString(file, whole.substring(0, whole.length() / 2));
        world.reopen();
        Tests.refused("the lost player", ParseException.INVALID_SESSION, () -> world.again(player));
        world.newPlayer();
        try (var files = Files.list(world.folder)) {
            Path aside = files.filter(path -> path.toString().contains("unreadable"))
                .findFirst().orElseThrow();
            Tests.equal("what was set aside", whole.length() / 2L, Files.size(aside));
        }
    }

    public void whatCouldNotBeWrittenHasNotHappened() throws Exception {
        World world = new World();
        Session player = world.newPlayer();
        world.save(player, "Money", 100L);
        Path blocked = Files.createDirectories(world.folder.resolve("backend.json.new/x"));
        Tests.refused("a save without a disk", ParseException.INTERNAL,
            () -> world.save(player, "Money", 200L));
        Tests.equal("money", 100L, world.backend.user(world.again(player)).whole("Money"));
        Files.delete(blocked);
        world.save(player, "Money", 300L);
        world.reopen();
        Tests.equal("money", 300L, world.backend.user(world.again(player)).whole("Money"));
    }
}
