package net.pellwyn.zumora.backend;

import com.parse.ParseException;
import java.io.IOException;
import java.nio.file.Path;
import java.util.List;
import java.util.Map;

// The letters of players who ask for help. Only the latest are kept, in a file of their own: the
// players' records don't grow with them.
public final class HelpDesk {
    private static final int MOST = 20;
    private static final String LETTER = "Letter";

    private final Store letters;

    public HelpDesk(Path file) throws IOException {
        letters = new Store(file);
    }

    // Returns the letter's id.
    String keep(String text) throws ParseException {
        return letters.turn(() -> {
            List<Item> kept = letters.all(LETTER);
            for (int i = 0; i <= kept.size() - MOST; i++)
                letters.remove(kept.get(i).at());
            long now = System.currentTimeMillis();
            return letters.put(new Item(LETTER, Secrets.newId(), now, Map.of("text", text))).id();
        });
    }
}
