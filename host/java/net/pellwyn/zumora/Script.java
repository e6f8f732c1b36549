package net.pellwyn.zumora;

import com.parse.ParseException;
import java.util.HashMap;
import java.util.Map;
import net.pellwyn.zumora.backend.Backend;
import net.pellwyn.zumora.backend.Json;
import net.pellwyn.zumora.backend.Settings;

// What a test does to the phone and reads from it. Everything is a text or a number, so that a test
// of the game can call it through JNI as well.
public final class Script {
    private Script() { }

    // How the next answer of a call goes: "late", "twice", "silent", "error 100 some text". With
    // "done " before it the work is done, but the answer doesn't tell. A call goes by the name of
    // the activity's or a helper's method; for a cloud function it is "parse_CallFunc currentDate".
    public static void plan(String call, String plan) {
        Launcher.services().answers.plan(call, plan);
    }

    // The late answers arrive.
    public static void release() {
        Launcher.services().answers.release();
    }

    // Returns once everything asked for so far has been answered.
    public static void settle() throws InterruptedException {
        Launcher.services().answers.settle();
    }

    // What the services that only listen were told, oldest first: lines like "ga_login(Facebook)".
    public static String[] calls(String start) {
        return Launcher.services().calls.of(start);
    }

    // The open alerts, oldest first: title, message and buttons, a line each.
    public static String[] alerts() {
        return screen().alerts();
    }

    // Presses a button of the alert that has been open longest, or of the next one.
    public static void press(int button, String text) {
        screen().press(button, text);
    }

    // The next question of a service is answered by that button: "iap_purchase", "Pay later".
    public static void choose(String call, String button) {
        screen().prepare(call, button);
    }

    // False when no movie can be closed now.
    public static boolean pressCloseButton() {
        return screen().pressCloseButton();
    }

    public static void setNetwork(boolean up) {
        Launcher.services().network.set(up);
    }

    // Somebody else takes the phone: the id by which the sign-in services know him, and the rest.
    public static void seat(String id, String firstName, String lastName, String email) {
        Launcher.services().person.change(new Settings(Map.of("person.id", id, "person.firstName",
            firstName, "person.lastName", lastName, "person.email", email)));
    }

    // The services' clocks go forward: tournaments end, jackpots are won, gifts expire.
    public static void passTime(long seconds) {
        Launcher.services().ahead.addAndGet(seconds * 1000);
    }

    // A push notification arrives. The payload is a JSON map.
    public static void push(String payload, boolean now) {
        Launcher.activity().setPushNotification(map(payload), now);
    }

    // The player follows a link with that data into the game, a JSON map.
    public static void openLink(String data) {
        Launcher.activity().setUrlData(map(data));
    }

    // How many titles the backend knows; the game must know as many.
    public static int titles() {
        return Backend.TITLES;
    }

    // The player saves from the device with that installation; the JSON map holds the keys that
    // change.
    public static void saveFrom(String installation, String changes) throws ParseException {
        Launcher.services().client.saveFrom(installation, map(changes));
    }

    // A value of the player as the backend holds it: a JSON map of that one key.
    public static String atBackend(String key) throws ParseException {
        Object value = Launcher.services().client.userAtBackend().get(key);
        return Json.write(value == null ? Map.of() : Map.of(key, value));
    }

    // What the game server answers a device that asks for its session; empty when it knows none.
    public static String recoverSession(String deviceId) throws ParseException {
        String token = Launcher.services().backend.recoverSession(deviceId);
        return token == null ? "" : token;
    }

    // Ends this run of the app and begins the next one with what was kept. Returns why there is
    // none; empty when it runs.
    public static String restart() {
        try {
            Launcher.services().stop();
            Launcher.create();
            return "";
        } catch (Exception | Error e) {
            return e.toString(); // with its class: a file's failure may say no more than the path
        }
    }

    // The same on another phone, whose files lie in that folder.
    public static String restartWith(String files) {
        System.setProperty("zumora.files", files);
        return restart();
    }

    private static ScriptedScreen screen() {
        return (ScriptedScreen)Launcher.services().screen;
    }

    private static Map<String, Object> map(String json) {
        Map<String, Object> map = new HashMap<>();
        ((Map<?, ?>)Json.read(json)).forEach((key, value) -> map.put((String)key, value));
        return map;
    }
}
