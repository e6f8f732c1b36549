package net.pellwyn.zumora;

import com.parse.ParseException;
import java.util.ArrayList;
import java.util.List;

// Whether the services can be reached. They are all on this machine, so the network is only ever
// away when a test takes it.
final class Network {
    private final List<Runnable> waiting = new ArrayList<>();
    private Runnable listener = () -> { };
    private boolean up = true;

    synchronized boolean isUp() {
        return up;
    }

    void set(boolean up) {
        List<Runnable> now;
        Runnable listener;
        synchronized (this) {
            if (this.up == up)
                return;
            this.up = up;
            now = up ? List.copyOf(waiting) : List.of();
            waiting.removeAll(now);
            listener = this.listener;
        }
        listener.run();
        now.forEach(Runnable::run);
    }

    synchronized void onChange(Runnable listener) {
        this.listener = listener;
    }

    // Work that fails without a network.
    <T> Answers.Work<T> needed(Answers.Work<T> work) {
        return () -> {
            if (!isUp())
                throw new ParseException(ParseException.CONNECTION_FAILED, "There is no network");
            return work.run();
        };
    }

    // At once, or when the network is back.
    void whenUp(Runnable work) {
        synchronized (this) {
            if (!up) {
                waiting.add(work);
                return;
            }
        }
        work.run();
    }
}
