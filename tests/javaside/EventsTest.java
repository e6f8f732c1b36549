package net.pellwyn.zumora;

import com.parse.ParseException;
import java.util.ArrayList;
import java.util.Comparator;
import java.util.Date;
import java.util.HashSet;
import java.util.List;
import java.util.Map;
import java.util.Set;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Query;
import net.pellwyn.zumora.backend.Session;

// Tournaments, jackpots and gifts, as a player alone with the backend lives them.
public class EventsTest {
    private final World world;
    private final Session player;

    public EventsTest() throws Exception {
        world = new World();
        player = world.newPlayer();
        world.save(player, "Money", 10000L);
    }

    public void winnerOfATournamentIsPaidWhatTheListPromised() throws Exception {
        List<Item> entry = enter();
        Item ticket = entry.get(0);
        Item tournament = entry.get(1);
        int players = (int)tournament.whole("playerCount");
        Tests.check("company", players > 10);
        Tests.equal("the same place after a restart", ticket.id(), enter().get(0).id());

        world.backend.save(world.again(player), "TournamentTicket", ticket.id(),
            World.puts(Map.of("win", 50_000_000L, "bet", 1L)));
        Tests.equal("prizes while it runs", List.of(), results());
        world.clock.addAndGet(World.HOUR);
        List<Item> results = results();
        Tests.equal("prizes", 1, results.size());
        Tests.equal("rank", 1, results.get(0).get("rank"));
        Item info = (Item)results.get(0).get("info");
        Tests.check("the tournament's name", !info.text("name").isEmpty());

        // The first band is the first rank alone: its share of the final pot.
        Item scheme = world.find(player, new Query("TournamentPrizeScheme")).stream()
            .filter(row -> row.whole("minPlayers") <= players && players < row.whole("maxPlayers"))
            .min(Comparator.comparingLong(row -> row.whole("minRank"))).orElseThrow();
        long least = (long)(scheme.number("percentage") * tournament.whole("pot") / 100);
        Tests.check("the prize", results.get(0).whole("amount") >= least && least > 0);

        Tests.equal("the prize that waits", results, results());
        world.backend.delete(world.again(player), results.get(0).at());
        Tests.equal("prizes after it was taken", List.of(), results());
    }

    // Whoever bets a hundred times as much meets rivals who do the same, whatever they both own.
    public void rivalsPlayForWhatThePlayerStakes() throws Exception {
        double careful = rivalsWinAgainst(1_000, 1_000_000_000L);
        double daring = rivalsWinAgainst(100_000, 1_000L);
        Tests.check("careful " + careful + ", daring " + daring,
            careful > 300 && daring > 30 * careful && daring < 300 * careful);
    }

    // The average of what the others have won when the player has staked so much in each of 25
    // minutes.
    private static double rivalsWinAgainst(long stakes, long purse) throws Exception {
        EventsTest test = new EventsTest();
        test.world.save(test.player, "Money", purse);
        List<Item> entry = test.enter();
        for (long minute = 1; minute <= 25; minute++) {
            List<Item> before = test.ranking(entry);
            test.world.clock.addAndGet(World.HOUR / 60);
            test.world.backend.save(test.world.again(test.player), "TournamentTicket",
                entry.get(0).id(), World.puts(Map.of("bet", minute * stakes)));
            wonNothingBack(before, test.ranking(entry));
        }
        return test.ranking(entry).stream().skip(1).mapToLong(ticket -> ticket.whole("win"))
            .average().orElseThrow();
    }

    private static void wonNothingBack(List<Item> before, List<Item> after) {
        for (Item ticket : after)
            for (Item earlier : before)
                if (earlier.id().equals(ticket.id()))
                    Tests.check("wins never shrink", earlier.whole("win") <= ticket.whole("win"));
    }

    // The clock was a year ahead, and then it was put right; and it goes back into a round whose
    // prize is collected later.
    public void clockThatWasWrongStopsNothing() throws Exception {
        Item jackpot = jackpot();
        world.clock.addAndGet(365 * 24 * World.HOUR);
        Tests.check("a round in the future", start(jackpot()) > start(jackpot));
        world.clock.addAndGet(-365 * 24 * World.HOUR);
        Tests.check("the round of today", start(jackpot()) <= world.clock.get());

        List<Item> entry = enter();
        world.backend.save(world.again(player), "TournamentTicket", entry.get(0).id(),
            World.puts(Map.of("win", 50_000_000L)));
        world.clock.addAndGet(World.HOUR);
        Item prize = results().get(0);
        world.clock.addAndGet(-World.HOUR);
        enter();
        world.backend.delete(world.again(player), prize.at());
        Tests.check("the name of the running tournament",
            enter().get(1).get("info") instanceof Item info && !info.text("name").isEmpty());

        String ticket = enter().get(0).id();
        world.clock.addAndGet(-World.HOUR);
        world.backend.save(world.again(player), "TournamentTicket", ticket,
            World.puts(Map.of("bet", 1_000L)));
    }

    public void loserAndTesterGetNothing() throws Exception {
        enter();
        world.clock.addAndGet(World.HOUR);
        Tests.equal("prizes without a win", List.of(), results());
        Item ticket = (Item)((List<?>)world.call(player, "createTournamentTicket", "userId", "dv1",
            "testing", true)).get(0);
        world.backend.save(world.again(player), "TournamentTicket", ticket.id(),
            World.puts(Map.of("win", 50_000_000L)));
        world.clock.addAndGet(World.HOUR);
        Tests.equal("prizes of a test", List.of(), results());
    }

    // The query that the game sends every half minute.
    public void rankingGrowsAndTellsNoDeviceIds() throws Exception {
        List<Item> entry = enter();
        Session other = world.newPlayer();
        world.call(other, "createTournamentTicket", "userId", "dvtheir-device", "game", 3);
        List<Item> before = ranking(entry);
        world.clock.addAndGet(World.HOUR / 12);
        List<Item> after = ranking(entry);

        Item news = after.get(0);
        Tests.equal("who brings the news", "", news.text("userId"));
        Item tournament = (Item)news.get("tournament");
        Tests.check("the pot grows", tournament.whole("pot") > entry.get(1).whole("pot"));
        Tests.equal("its length", 1800, ((Item)tournament.get("info")).get("duration"));

        Set<String> ids = new HashSet<>();
        for (Item ticket : after.subList(1, after.size())) {
            ids.add(ticket.text("userId"));
            Tests.check("a device's id", !ticket.text("userId").contains("their-device"));
        }
        wonNothingBack(before, after);
        Tests.equal("different players", after.size() - 1, ids.size());
        Tests.equal("player count", tournament.whole("playerCount"), (long)after.size()); // and us
    }

    public void jackpotIsWonByTheOthersAndByThePlayer() throws Exception {
        world.save(player, Map.of("firstname", "Ann", "lastname", "Smith"));
        Item first = jackpot();
        Item winner = (Item)first.get("lastWinner");
        Tests.check("a winner with a name", !winner.text("firstname").isEmpty());
        Tests.equal("the same round a moment later", first, jackpot());
        world.clock.addAndGet(3 * World.HOUR);
        Item second = jackpot();
        Tests.check("a new round",
            start(second) > start(first) && start(second) <= world.clock.get());

        world.call(player, "jackpotWon", "winAmount", 12345L, "game", "by", "level", 2);
        Item own = jackpot();
        Tests.equal("when the round begins", world.clock.get(), start(own));
        Tests.equal("who won", "Smith", ((Item)own.get("lastWinner")).text("lastname"));
        Tests.equal("how much", 12345, own.get("winAmount"));
    }

    public void giftsArriveOnce() throws Exception {
        Tests.equal("a gift on the first day", null, world.call(player, "getAddressedGift"));
        world.clock.addAndGet(49 * World.HOUR);
        Item gift = (Item)world.call(player, "getAddressedGift");
        Tests.equal("the same gift", gift, world.call(player, "getAddressedGift"));
        Tests.refused("another player", ParseException.FORBIDDEN,
            () -> world.call(world.newPlayer(), "collectGift", "objectId", gift.id()));

        Item collected = (Item)world.call(player, "collectGift", "objectId", gift.id());
        Tests.check("coins", collected.whole("coins") > 0 && collected.whole("stock") >= 0);
        Tests.equal("a gift that is being opened", null, world.call(player, "getAddressedGift"));
        Tests.equal("an answer that was lost", gift.id(),
            ((Item)world.call(player, "collectGift", "objectId", gift.id())).id());
        Tests.refused("who has it already", ParseException.REFUSED, () -> world.call(player,
            "collectGift", "objectId", gift.id(), "collected", List.of("{" + gift.id() + "}")));

        // The game closed without knowing of the gift: it never got the coins.
        world.clock.incrementAndGet();
        world.save(player, "currentInstallationId", "<close-session>");
        Tests.equal("the gift again", gift.id(),
            ((Item)world.call(player, "getAddressedGift")).id());
        world.save(player, "PromoGiftCollected", List.of("{" + gift.id() + "}"));
        Tests.equal("after it was credited", null, world.call(player, "getAddressedGift"));
    }

    public void sharedLinkGivesCoinsToItsFriends() throws Exception {
        String link = (String)((Map<?, ?>)world.call(player, "generateFreeCoinsLink")).get("link");
        String code = link.substring(link.indexOf("?p=") + 3);
        for (Session friend : List.of(world.newPlayer(), world.newPlayer()))
            Tests.check("coins", ((Item)world.call(friend, "collectGift", "objectId", code))
                .whole("coins") > 0);
        world.clock.addAndGet(8 * 24 * World.HOUR);
        Tests.refused("an old link", ParseException.OBJECT_NOT_FOUND,
            () -> world.call(world.newPlayer(), "collectGift", "objectId", code));
    }

    @SuppressWarnings("unchecked")
    private List<Item> enter() throws ParseException {
        return (List<Item>)world.call(player, "createTournamentTicket", "userId", "dvmine", "xp",
            5L, "game", 7, "testing", false);
    }

    private List<Item> results() throws ParseException {
        List<Item> results = new ArrayList<>();
        for (Object result : (List<?>)world.call(player, "findWonTournaments"))
            results.add((Item)result);
        return results;
    }

    private List<Item> ranking(List<Item> entry) throws ParseException {
        Query query = new Query("TournamentTicket");
        query.where("objectId", entry.get(0).id(), false);
        query.where("tournamentId", entry.get(1).id(), true);
        query.include("tournament");
        query.include("tournament.info");
        query.limit(100);
        query.select(List.of("userId", "bet", "win", "tournament", "game"));
        query.orderBy("win", false);
        return world.find(player, query);
    }

    private Item jackpot() throws ParseException {
        Query query = new Query("Jackpot");
        query.include("lastWinner");
        query.limit(1);
        return world.find(player, query).get(0);
    }

    private static long start(Item jackpot) {
        return ((Date)jackpot.get("startTime")).getTime();
    }
}
