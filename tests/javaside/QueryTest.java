package net.pellwyn.zumora;

import java.util.ArrayList;
import java.util.List;
import java.util.Map;
import java.util.function.Consumer;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Query;
import net.pellwyn.zumora.backend.Session;

public class QueryTest {
    private record Case(String what, String expected, Consumer<Query> shape) { }

    public void queriesFindOrderAndCut() throws Exception {
        World world = new World();
        Session player = world.newPlayer();
        Object[][] rows
            = { { "a", 3, "x" }, { "b", 1.0, "y" }, { "c", 3L, "x" }, { "d", null, "y" } };
        List<String> ids = new ArrayList<>();
        for (Object[] row : rows) {
            Map<String, Object> values = row[1] == null
                ? Map.of("name", row[0], "group", row[2], "tags", List.of("t" + row[0]))
                : Map.of("name", row[0], "size", row[1], "group", row[2]);
            ids.add(world.backend.save(player, "Thing", null, World.puts(values)).id());
            world.clock.incrementAndGet();
        }
        List<Case> cases = List.of(
            new Case("everything", "abcd", query -> { }),
            new Case("an equal number of another width", "ac",
                query -> query.where("size", 3.0, true)),
            new Case("a missing value", "d", query -> query.where("size", null, true)),
            new Case("not that one", "abc", query -> query.where("objectId", ids.get(3), false)),
            new Case("a list that holds it", "d", query -> query.where("tags", "td", true)),
            new Case("both conditions", "a", query -> {
                query.where("group", "x", true);
                query.where("name", "c", false);
            }),
            new Case("smallest first, then the last name", "dbca", query -> {
                query.orderBy("size", true);
                query.thenBy("name", false);
            }),
            new Case("the second order replaces the first", "dcba", query -> {
                query.orderBy("size", true);
                query.orderBy("createdAt", false);
            }),
            new Case("the best two", "ac", query -> {
                query.orderBy("size", false);
                query.limit(2);
            }));
        for (Case one : cases) {
            Query query = new Query("Thing");
            one.shape.accept(query);
            StringBuilder names = new StringBuilder();
            world.find(player, query).forEach(item -> names.append(item.text("name")));
            Tests.equal(one.what, one.expected, names.toString());
        }
    }

    public void includedObjectsBringTheirData() throws Exception {
        World world = new World();
        Session player = world.newPlayer();
        Item inner = world.backend.save(player, "Inner", null, World.puts(Map.of("n", 1)));
        Item middle = world.backend.save(player, "Middle", null,
            World.puts(Map.of("inner", inner.at(), "m", 2)));
        world.backend.save(player, "Outer", null,
            World.puts(Map.of("middle", middle.at(), "o", 3)));

        Query plain = new Query("Outer");
        Tests.equal("a pointer that wasn't asked for", middle.at(),
            world.find(player, plain).get(0).get("middle"));
        Query deep = new Query("Outer");
        deep.include("middle.inner");
        deep.select(List.of("middle"));
        Item found = world.find(player, deep).get(0);
        Item foundInner = (Item)((Item)found.get("middle")).get("inner");
        Tests.equal("the innermost object", 1, foundInner.get("n"));
        Tests.equal("a key that wasn't selected", null, found.get("o"));
    }
}
