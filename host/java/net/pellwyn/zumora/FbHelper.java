package net.pellwyn.zumora;

import android.content.Context;
import com.parse.ParseClient;
import com.parse.ParseException;
import com.parse.ParseUser;
import com.parse.boltsinternal.Task;
import java.util.Collection;
import java.util.List;
import java.util.Set;
import java.util.TreeSet;

// The social network: logging in and linking, permissions, shares and invites.
public class FbHelper {
    private static final String SERVICE = "facebook";
    private static final String CANCEL = "Cancel";

    private final Services services;
    private final ZumoraActivity activity;

    FbHelper(Services services, ZumoraActivity activity) {
        this.services = services;
        this.activity = activity;
    }

    public native void facebookCallbackRequestPermissions(boolean granted, String message);

    public native void facebookShareSuccess();

    public native void facebookShareCancel();

    public native void facebookShareFailed(String message);

    public native void facebookInviteSuccess(int id, String[] invited);

    public native void facebookInviteCancel(int id);

    public native void facebookInviteFailed(int id);

    public static void ParseFacebookUtils_initialize(Context context) {
    }

    public static boolean ParseFacebookUtils_isLinked(ParseUser user) {
        return ParseClient.get().isLinked(user, SERVICE);
    }

    public static Task ParseFacebookUtils_unlinkInBackground(ParseUser user) {
        ParseClient.get().unlinkLater(user, SERVICE);
        return new Task();
    }

    public void parse_LogInWithFacebook(int id, Collection<String> permissions) {
        openSession("parse_LogInWithFacebook", permissions,
            () -> services.client.logIn(services.person.at(SERVICE)),
            (ok, error) -> activity.parseCallbackLoginWithFacebook(id, ok != null && ok, error));
    }

    public void parse_LinkUser(int id, ParseUser user, Collection<String> permissions) {
        openSession("parse_LinkUser", permissions,
            () -> services.client.link(services.person.at(SERVICE)),
            (ok, error) -> activity.parseCallbackLinkUser(id, ok != null && ok, error));
    }

    public void Facebook_logout() {
        services.person.closeSocialSession();
    }

    public boolean Facebook_isLoggedIn() {
        return services.person.hasSocialSession();
    }

    public String Facebook_getUserID() {
        return services.person.socialId();
    }

    public String Facebook_getAccessToken() {
        return services.person.socialToken();
    }

    public String Facebook_getSDKVersion() {
        return "1.0";
    }

    public String[] Facebook_getPermissionList() {
        return services.person.permissions().toArray(String[]::new);
    }

    public void Facebook_requestReadPermissions(Collection<String> permissions) {
        requestPermissions("Facebook_requestReadPermissions", permissions);
    }

    public void Facebook_requestPublishPermissions(Collection<String> permissions) {
        requestPermissions("Facebook_requestPublishPermissions", permissions);
    }

    public void Facebook_shareDialog(String link) {
        services.calls.note("Facebook_shareDialog", link);
        ask("Facebook_shareDialog", "Share this with your friends?\n\n" + link, "Share",
            (shared, error) -> {
                if (error != null)
                    facebookShareFailed(error.getMessage());
                else if (shared)
                    facebookShareSuccess();
                else
                    facebookShareCancel();
            });
    }

    public void Facebook_invite(int id) {
        ask("Facebook_invite", "Invite your friends to the game?", "Invite", (invited, error) -> {
            if (error != null)
                facebookInviteFailed(id);
            else if (invited)
                facebookInviteSuccess(id, new String[0]);
            else
                facebookInviteCancel(id);
        });
    }

    public void fbAppEvents_LogEvent(String event) {
        services.calls.note("fbAppEvents_LogEvent", event);
    }

    public void fbAppEvents_LogPurchase(float amount, String first, String second) {
        services.calls.note("fbAppEvents_LogPurchase", amount, first, second);
    }

    private interface Entry {
        void run() throws ParseException;
    }

    // The backend's answer decides whether the session stays open.
    private void openSession(String call, Collection<String> permissions, Entry entry,
        Answers.Reply<Boolean> reply) {
        String name = services.person.name();
        List<String> names = List.copyOf(permissions);
        services.screen.choose(call, question("Go on as " + name + "?\n\nThe game asks for: "
            + String.join(", ", names), "Continue"),
            choice -> services.answers.ask(call, services.network.needed(() -> {
                if (choice.equals(CANCEL))
                    return false;
                entry.run();
                services.person.openSocialSession(names);
                return true;
            }), reply));
    }

    private void requestPermissions(String call, Collection<String> permissions) {
        Set<String> all = new TreeSet<>(services.person.permissions());
        all.addAll(permissions);
        ask(call, "The game asks for: " + String.join(", ", permissions), "Allow",
            (allowed, error) -> {
                boolean granted = error == null && allowed;
                if (granted)
                    services.person.openSocialSession(List.copyOf(all));
                facebookCallbackRequestPermissions(granted,
                    error == null ? "" : error.getMessage());
            });
    }

    private void ask(String call, String message, String yes, Answers.Reply<Boolean> reply) {
        services.screen.choose(call, question(message, yes),
            choice -> services.answers.ask(call, services.network.needed(() -> choice.equals(yes)),
                reply));
    }

    private static Screen.Question question(String message, String yes) {
        return new Screen.Question("Social network", message, List.of(CANCEL, yes), null);
    }
}
