package net.pellwyn.zumora.backend;

import java.util.ArrayList;
import java.util.Comparator;
import java.util.Date;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.function.LongSupplier;

// Tournaments against virtual players: one every half hour. They play for what the player stakes,
// so that his luck and his time decide, not the size of his bets. What they have won so far follows
// from the time and from these stakes.
final class Tournaments {
    static final String TOURNAMENT = "ActiveTournament";
    static final String TICKET = "TournamentTicket";
    static final String SCHEME = "TournamentPrizeScheme";
    static final String RESULT = "TournamentResult";
    private static final String INFO = "TournamentInfo";

    private static final String STAKES = "_Stakes"; // of each player, under his id
    private static final String PACES = "_pace"; // minute by minute, the last one holds on

    private static final int SECONDS = 30 * 60;
    private static final int FEWEST = 24;
    private static final int MOST = 39;
    private static final double LEAST_PACE = 300; // coins in a minute
    private static final List<String> NAMES = List.of("Morning Glory", "Golden Hour",
        "Lucky Streak", "High Noon", "Night Owls", "Coin Rush", "Silver Reels", "Full House");

    // Players from, players below, and the bands of ranks with their share of the pot in percent.
    private record Scheme(int from, int below, int[][] bands) { }
    private static final List<Scheme> SCHEMES = List.of(
        new Scheme(1, 20, new int[][] { { 1, 50 }, { 2, 30 }, { 3, 20 } }),
        new Scheme(20, 60,
            new int[][] { { 1, 40 }, { 2, 20 }, { 3, 12 }, { 6, 15 }, { 10, 13 } }),
        new Scheme(60, 1000,
            new int[][] { { 1, 30 }, { 2, 15 }, { 3, 10 }, { 10, 20 }, { 25, 25 } }));

    // The ranking: coins won, then coins bet, then the id.
    private static final Comparator<Item> RANKING
        = Comparator.comparingLong((Item ticket) -> ticket.whole("win"))
              .thenComparingLong(ticket -> ticket.whole("bet"))
              .reversed()
              .thenComparing(ticket -> ticket.text("userId"));

    private final Store store;
    private final LongSupplier now;

    Tournaments(Store store, LongSupplier now) {
        this.store = store;
        this.now = now;
    }

    // The player's place in the running tournament: the ticket, and the tournament with its info.
    List<Item> enter(Call call) {
        Item tournament = running(call.user());
        Item ticket = ticketOf(call.user(), tournament);
        Map<String, Object> values = new HashMap<>(ticket == null
            ? Map.of("win", 0, "bet", 0, "tournamentId", tournament.id(), "tournament",
                tournament.at(), Backend.OWNER, call.user().id())
            : ticket.values());
        values.put("userId", call.text("userId"));
        values.put("game", (int)call.whole("game"));
        values.remove("_testing"); // they may be played in earnest by now
        if (call.flag("testing"))
            values.put("_testing", true);
        ticket = ticket == null
            ? new Item(TICKET, Secrets.newId(), now.getAsLong(), values)
            : ticket.with(now.getAsLong(), values);
        return List.of(store.put(ticket), current(tournament));
    }

    // The prizes that the player hasn't taken yet.
    List<Item> results(Item user) {
        for (Item tournament : store.all(TOURNAMENT))
            if (endOf(tournament) <= now.getAsLong())
                settle(tournament);
        return store.all(RESULT).stream()
            .filter(result -> result.text(Backend.OWNER).equals(user.id())).toList();
    }

    // A result that the player has taken needs its tournament's name no more.
    void forget(Item result) {
        if (result.get("info") instanceof Pointer info && result.at().className().equals(RESULT))
            store.remove(info);
    }

    // A tournament as it stands now.
    Item current(Item tournament) {
        Map<String, Object> values = new HashMap<>(tournament.values());
        values.put("playerCount", entrants(tournament).size());
        values.put("pot", Math.floor(potOf(tournament)));
        return tournament.with(tournament.updated(), values);
    }

    List<Item> tournaments(Item user) {
        running(user);
        return store.all(TOURNAMENT).stream()
            .filter(tournament -> endOf(tournament) > now.getAsLong()).map(this::current).toList();
    }

    // Everybody's tickets. The last one has no player: it brings the tournament up to date, and its
    // score keeps it in every answer that holds only the best.
    List<Item> tickets() {
        List<Item> tickets = new ArrayList<>();
        for (Item tournament : store.all(TOURNAMENT)) {
            tickets.addAll(entrants(tournament));
            tickets.add(new Item(TICKET, "news-" + tournament.id(), tournament.created(),
                Map.of("tournament", tournament.at(), "tournamentId", tournament.id(),
                    "win", Long.MAX_VALUE)));
        }
        return tickets;
    }

    static List<Item> schemes() {
        List<Item> rows = new ArrayList<>();
        for (Scheme scheme : SCHEMES) {
            int first = 1;
            for (int[] band : scheme.bands) {
                rows.add(new Item(SCHEME, "scheme-" + rows.size(), 0, Map.of("minPlayers",
                    scheme.from, "maxPlayers", scheme.below, "minRank", first, "maxRank", band[0],
                    "percentage", (double)band[1])));
                first = band[0] + 1;
            }
        }
        return rows;
    }

    // The coins for a rank: its band's share, divided among the band, as the game shows it.
    static int prize(int players, int rank, double pot) {
        for (Scheme scheme : SCHEMES) {
            int before = 0;
            for (int[] band : scheme.bands) {
                if (players >= scheme.from && players < scheme.below && rank > before
                    && rank <= band[0])
                    return (int)((float)band[1] * (int)pot / (band[0] - before) / 100);
                before = band[0];
            }
        }
        return 0;
    }

    private Item running(Item user) {
        long round = now.getAsLong() / 1000 / SECONDS;
        Pointer at = new Pointer(TOURNAMENT, "round-" + round);
        Item tournament = store.get(at);
        if (tournament != null)
            return tournament;
        Item stakes = store.get(new Pointer(STAKES, user.id()));
        double pace = stakes == null ? LEAST_PACE : stakes.number("pace");
        int perPoint = (int)Math.pow(10, Math.floor(Math.log10(pace)) - 1);
        // With an id of its own: a clock that was set back comes to a round whose prize, and with
        // it the name, may still have to be collected.
        Item info = store.put(new Item(INFO, Secrets.newId(), now.getAsLong(),
            Map.of("name", NAMES.get((int)(round % NAMES.size())), "duration", SECONDS,
                "coinsPerPoint", perPoint)));
        return store.put(new Item(at, now.getAsLong(), now.getAsLong(),
            Map.of("date", new Date(round * SECONDS * 1000), "info", info.at(), "games",
                new ArrayList<>(), PACES, List.of(pace))));
    }

    // The player's ticket was saved: the others play for what he stakes, from the next minute on.
    // What they have won stays.
    void follow(Item before, Item ticket) {
        double staked = ticket.number("bet") - before.number("bet");
        Item tournament = ticket.get("tournament") instanceof Pointer at ? store.get(at) : null;
        if (staked <= 0 || tournament == null || !isRunning(tournament))
            return;
        double minutes = (ticket.updated() - before.updated()) / 60_000.0;
        minutes = Math.max(0.25, Math.min(1, minutes)); // he may have rested before
        List<Double> paces = new ArrayList<>();
        int next = (int)(secondsSince(tournament) / 60) + 1;
        for (int minute = 0; minute < next; minute++)
            paces.add(paceAt(tournament, minute));
        double pace = Math.max(LEAST_PACE, (paces.get(next - 1) + staked / minutes) / 2);
        paces.add(pace);
        store.put(tournament.with(tournament.updated(), PACES, paces));
        store.put(new Item(STAKES, ticket.text(Backend.OWNER), now.getAsLong(),
            Map.of("pace", pace)));
    }

    // The coins that an average player wins in that minute of the tournament.
    private static double paceAt(Item tournament, int minute) {
        // Tournaments of the first version had one pace from beginning to end.
        return tournament.get(PACES) instanceof List<?> paces
            ? ((Number)paces.get(Math.min(minute, paces.size() - 1))).doubleValue()
            : tournament.number(PACES);
    }

    private Item ticketOf(Item user, Item tournament) {
        return store.all(TICKET).stream()
            .filter(ticket -> ticket.text("tournamentId").equals(tournament.id())
                && ticket.text(Backend.OWNER).equals(user.id()))
            .findFirst().orElse(null);
    }

    private List<Item> entrants(Item tournament) {
        List<Item> tickets = new ArrayList<>();
        for (Item ticket : store.all(TICKET))
            if (ticket.text("tournamentId").equals(tournament.id()))
                tickets.add(ticket);
        int players = FEWEST + Chance.below(MOST - FEWEST + 1, tournament.id());
        int first = Chance.below(VirtualPlayers.COUNT, "first", tournament.id());
        for (int i = 0; i < players; i++)
            tickets.add(virtualTicket(tournament, (first + i) % VirtualPlayers.COUNT));
        return tickets;
    }

    private Item virtualTicket(Item tournament, int player) {
        double win = wonBy(tournament, player);
        double bet = win / (0.8 + 0.3 * Chance.of("luck", tournament.id(), player));
        return new Item(TICKET, tournament.id() + "-" + player, tournament.created(),
            Map.of("userId", "fb" + VirtualPlayers.pictureId(player), "win", (int)win, "bet",
                (int)bet, "game", Chance.below(Backend.TITLES, "title", tournament.id(), player),
                "tournamentId", tournament.id(), "tournament", tournament.at()));
    }

    // Some play long, some well, and nobody evenly.
    private double wonBy(Item tournament, int player) {
        double minutes = Math.min(SECONDS, secondsSince(tournament)) / 60.0;
        double joined = SECONDS / 60.0 * 0.6 * Chance.of("joined", tournament.id(), player);
        double skill = 0.2 + 1.4 * Math.pow(Chance.of("skill", tournament.id(), player), 2);
        double won = 0;
        for (int minute = (int)joined; minute < minutes; minute++)
            won += 2 * Chance.of(tournament.id(), player, minute) * Math.min(1, minutes - minute)
                * paceAt(tournament, minute);
        return won * skill;
    }

    // It grows while people play.
    private double potOf(Item tournament) {
        double minutes = Math.min(SECONDS, secondsSince(tournament)) / 60.0;
        double pot = 8 * paceAt(tournament, 0);
        for (int minute = 0; minute < minutes; minute++)
            pot += 0.25 * paceAt(tournament, minute) * Math.min(1, minutes - minute);
        return pot;
    }

    // A ticket can arrive late, and the clock can have been set back since it was made.
    private boolean isRunning(Item tournament) {
        double seconds = secondsSince(tournament);
        return seconds >= 0 && seconds < SECONDS;
    }

    private double secondsSince(Item tournament) {
        return (now.getAsLong() - ((Date)tournament.get("date")).getTime()) / 1000.0;
    }

    private static long endOf(Item tournament) {
        return ((Date)tournament.get("date")).getTime() + SECONDS * 1000L;
    }

    private void settle(Item tournament) {
        List<Item> tickets = entrants(tournament);
        tickets.sort(RANKING);
        boolean won = false;
        for (int i = 0; i < tickets.size(); i++) {
            Item ticket = tickets.get(i);
            if (ticket.text(Backend.OWNER).isEmpty())
                continue;
            int amount = prize(tickets.size(), i + 1, potOf(tournament));
            if (amount > 0 && ticket.whole("win") > 0 && ticket.get("_testing") == null) {
                won = true;
                store.put(new Item(RESULT, Secrets.newId(), now.getAsLong(),
                    Map.of("amount", amount, "rank", i + 1, "game", ticket.get("game"), "info",
                        tournament.get("info"), Backend.OWNER, ticket.get(Backend.OWNER))));
            }
            store.remove(ticket.at());
        }
        if (!won)
            store.remove((Pointer)tournament.get("info"));
        store.remove(tournament.at());
    }
}
