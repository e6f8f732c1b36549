package net.pellwyn.zumora.backend;

import java.util.Date;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.function.LongSupplier;

// The one jackpot of all players. It grows until somebody wins it, the player or a virtual one, and
// starts over.
final class Jackpot {
    static final String CLASS = "Jackpot";
    private static final Pointer AT = new Pointer(CLASS, "jackpot");

    // With these, about two coins of a hundred bet come back as jackpots, and a player of small
    // bets sees the wheel once in three thousand spins.
    private static final int PER_SECOND = 10;
    private static final int START = 25_000;
    private static final int MOST = 250_000;
    private static final double[] LEVELS = { 1, 0.5, 0.25, 0.1, 0.05 };
    private static final Map<String, Object> RULES = Map.of("incrementRate", PER_SECOND,
        "startValue", START, "maxValue", MOST, "levels", "1,0.5,0.25,0.1,0.05",
        "betContribution", 0.01, "betCorrelation", 10, "minBetWinPercentage", 0.1,
        "winOdds", 3000);

    private static final long SHORTEST_ROUND = 20 * 60 * 1000;
    private static final long LONGEST_ROUND = 120 * 60 * 1000;

    private final Store store;
    private final LongSupplier now;
    private final List<String> titles;

    Jackpot(Store store, LongSupplier now, List<String> titles) {
        this.store = store;
        this.now = now;
        this.titles = titles;
    }

    // Lets a virtual player win the round that should have ended by now. After a long absence only
    // the last of many rounds matters. A round that begins in the future is from a clock that was
    // ahead, and over as well.
    void catchUp() {
        Item jackpot = store.get(AT);
        long started = jackpot == null ? 0 : ((Date)jackpot.get("startTime")).getTime();
        if (started > now.getAsLong())
            started = 0;
        long end = started + SHORTEST_ROUND
            + (long)(Chance.of("round", started) * (LONGEST_ROUND - SHORTEST_ROUND));
        if (end > now.getAsLong())
            return;
        int level = 1 + Chance.below(LEVELS.length - 1, "level", end);
        long pot = Math.min(MOST, START + PER_SECOND * (end - started) / 1000);
        String title = titles.isEmpty() ? "" : titles.get(Chance.below(titles.size(), end));
        startRound(Math.max(end, now.getAsLong() - SHORTEST_ROUND / 2),
            VirtualPlayers.pointer(Chance.below(VirtualPlayers.COUNT, "winner", end)),
            (long)(LEVELS[level] * pot), level, title);
    }

    Item won(Call call) {
        return startRound(now.getAsLong(), call.user().at(), call.whole("winAmount"),
            (int)call.whole("level"), call.text("game"));
    }

    private Item startRound(long start, Pointer winner, long amount, int level, String title) {
        Map<String, Object> values = new HashMap<>(RULES);
        values.put("startTime", new Date(start));
        values.put("lastWinner", winner);
        values.put("winAmount", Values.whole(amount));
        values.put("winLevel", level);
        values.put("game", title);
        return store.put(new Item(AT, start, now.getAsLong(), values));
    }
}
