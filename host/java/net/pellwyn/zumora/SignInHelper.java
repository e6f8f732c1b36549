package net.pellwyn.zumora;

import com.parse.ParseException;
import com.parse.ParseUser;
import java.util.List;
import net.pellwyn.zumora.backend.Person;

// Signing in with Google and Amazon. Before the game hears of a success, the player is logged in
// and linked.
public class SignInHelper {
    private static final String GOOGLE = "google";
    private static final String AMAZON = "amazon";
    private static final String CANCEL = "Cancel";

    private final Services services;

    SignInHelper(Services services) {
        this.services = services;
    }

    public native void onGoogleSignInSuccess(String firstName, String lastName, String email);

    public native void onGoogleSignInError(ParseException error);

    public native void onAmazonSignInSuccess(String name, String email);

    public native void onAmazonSignInError(ParseException error);

    public boolean isGoogleSignInAvailable() {
        return isAvailable(GOOGLE);
    }

    public boolean isAmazonSignInAvailable() {
        return isAvailable(AMAZON);
    }

    public boolean isLinkedWithGoogle(ParseUser user) {
        return services.client.isLinked(user, GOOGLE);
    }

    public boolean isLinkedWithAmazon(ParseUser user) {
        return services.client.isLinked(user, AMAZON);
    }

    public void unlinkFromGoogle(ParseUser user) {
        services.client.unlinkLater(user, GOOGLE);
    }

    public void unlinkFromAmazon(ParseUser user) {
        services.client.unlinkLater(user, AMAZON);
    }

    public void signInWithGoogle() {
        signIn("signInWithGoogle", "Google", GOOGLE, (person, error) -> {
            if (error == null)
                onGoogleSignInSuccess(person.firstName(), person.lastName(), person.email());
            else
                onGoogleSignInError(error);
        });
    }

    public void signInWithAmazon() {
        signIn("signInWithAmazon", "Amazon", AMAZON, (person, error) -> {
            if (error == null)
                onAmazonSignInSuccess(person.name(), person.email());
            else
                onAmazonSignInError(error);
        });
    }

    private boolean isAvailable(String service) {
        return services.settings.list("device.signIns").contains(service);
    }

    private void signIn(String call, String title, String service, Answers.Reply<Person> reply) {
        Person person = services.person;
        services.screen.choose(call,
            new Screen.Question(title,
                "Sign in as " + person.name() + "?",
                List.of(CANCEL, "Sign in"), null),
            choice -> services.answers.ask(call, services.network.needed(() -> {
                if (choice.equals(CANCEL))
                    throw new ParseException(ParseException.REFUSED, "The player went back");
                services.client.signIn(person.at(service));
                return person;
            }), reply));
    }
}
