package net.pellwyn.zumora;

import java.util.ArrayDeque;
import java.util.Arrays;
import java.util.Deque;
import java.util.stream.Collectors;

// What the game told the services that only listen, as lines like "ga_login(Facebook)". The latest
// thousand are kept, in memory alone.
final class Calls {
    private static final int KEPT = 1000;

    private final Deque<String> lines = new ArrayDeque<>();

    synchronized void note(String call, Object... arguments) {
        if (lines.size() == KEPT)
            lines.remove();
        lines.add(call + Arrays.stream(arguments).map(String::valueOf)
                             .collect(Collectors.joining(", ", "(", ")")));
    }

    // The lines that begin with the text, oldest first.
    synchronized String[] of(String start) {
        return lines.stream().filter(line -> line.startsWith(start)).toArray(String[]::new);
    }

    synchronized void forget() {
        lines.clear();
    }
}
