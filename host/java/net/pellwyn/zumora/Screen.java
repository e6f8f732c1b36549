package net.pellwyn.zumora;

import java.util.List;
import java.util.function.Consumer;

// What the phone itself puts over the game: alerts, the sheets of the store and of the sign-in
// services, the button that closes a movie, the busy spinner, reminders.
interface Screen {
    // A field for a text stands below the message when the hint isn't null.
    record Question(String title, String message, List<String> buttons, String hint) { }

    interface Answer {
        void give(int button, String text);
    }

    // The answer may come from any thread, and never when nobody answers.
    void ask(Question question, Answer answer);

    // A service's question for that call, always answered by one of its buttons; the last one goes
    // on.
    void choose(String call, Question question, Consumer<String> answer);

    // Null takes the button away.
    void showCloseButton(Runnable pressed);

    void showSpinner(boolean shown);

    void remind(String message);
}
