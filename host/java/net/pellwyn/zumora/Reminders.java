package net.pellwyn.zumora;

import java.util.Timer;
import java.util.TimerTask;

// Messages that the phone shows while the game is away.
final class Reminders {
    private final Screen screen;
    private Timer timer = new Timer("reminders", true);

    Reminders(Screen screen) {
        this.screen = screen;
    }

    synchronized void add(String message, float seconds) {
        timer.schedule(new TimerTask() {
            @Override
            public void run() {
                screen.remind(message);
            }
        }, (long)(Math.max(0, seconds) * 1000));
    }

    synchronized void clear() {
        timer.cancel();
        timer = new Timer("reminders", true);
    }
}
