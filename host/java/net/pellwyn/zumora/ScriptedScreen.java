package net.pellwyn.zumora;

import java.util.ArrayDeque;
import java.util.ArrayList;
import java.util.Deque;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.function.Consumer;

// Where nobody sits at the screen: alerts stay open until a script presses their buttons, services
// take yes for an answer unless the script has chosen otherwise.
final class ScriptedScreen implements Screen {
    private record Open(Question question, Answer answer) { }
    private record Press(int button, String text) { }

    private final Deque<Open> alerts = new ArrayDeque<>();
    private final Deque<Press> presses = new ArrayDeque<>();
    private final Map<String, String> choices = new HashMap<>();
    private Runnable closeButton;

    @Override
    public void ask(Question question, Answer answer) {
        Press press;
        synchronized (this) {
            press = presses.poll();
            if (press == null)
                alerts.add(new Open(question, answer));
        }
        if (press != null)
            answer.give(press.button, press.text);
    }

    @Override
    public void choose(String call, Question question, Consumer<String> answer) {
        String choice;
        synchronized (this) {
            choice = choices.remove(call);
        }
        List<String> buttons = question.buttons();
        answer.accept(choice == null ? buttons.get(buttons.size() - 1) : choice);
    }

    @Override
    public synchronized void showCloseButton(Runnable pressed) {
        closeButton = pressed;
    }

    @Override
    public void showSpinner(boolean shown) {
    }

    @Override
    public void remind(String message) {
    }

    // False when no movie can be closed now.
    boolean pressCloseButton() {
        Runnable pressed;
        synchronized (this) {
            pressed = closeButton;
        }
        if (pressed != null)
            pressed.run();
        return pressed != null;
    }

    // Answers the alert that has been open longest, or the next one that opens.
    void press(int button, String text) {
        Open open;
        synchronized (this) {
            open = alerts.poll();
            if (open == null)
                presses.add(new Press(button, text));
        }
        if (open != null)
            open.answer.give(button, text);
    }

    // The next question of that call is answered so.
    synchronized void prepare(String call, String choice) {
        choices.put(call, choice);
    }

    // The open alerts, oldest first: title, message and buttons, a line each.
    synchronized String[] alerts() {
        List<String> texts = new ArrayList<>();
        for (Open open : alerts)
            texts.add(open.question.title() + "\n" + open.question.message() + "\n"
                + String.join("\n", open.question.buttons()));
        return texts.toArray(String[]::new);
    }
}
