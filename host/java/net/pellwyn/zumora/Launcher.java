package net.pellwyn.zumora;

import java.awt.GraphicsEnvironment;
import java.io.File;
import java.io.IOException;
import java.nio.file.Path;
import java.util.Map;
import java.util.stream.Stream;
import net.pellwyn.zumora.backend.Settings;

// Starts and ends the app as the phone would. Three system properties belong to it: "zumora.files",
// the folder for everything that is kept, "zumora.settings", the settings file of the build, and
// "zumora.storage", the folders with the files that players download.
public final class Launcher {
    private static ZumoraActivity activity;
    private static Services services;

    private Launcher() { }

    // Loads the game's library and brings up the activity. The engine may be launched after that.
    public static synchronized ZumoraActivity start(String library) throws IOException {
        System.load(library);
        return create();
    }

    // The activity alone, when the library is loaded.
    static synchronized ZumoraActivity create() throws IOException {
        String settings = System.getProperty("zumora.settings", "");
        services = new Services(
            settings.isEmpty() ? new Settings(Map.of()) : Settings.read(Path.of(settings)),
            Path.of(System.getProperty("zumora.files")),
            Stream.of(System.getProperty("zumora.storage", "").split(File.pathSeparator))
                .filter(folder -> !folder.isEmpty()).map(Path::of).toList(),
            GraphicsEnvironment.isHeadless() ? new ScriptedScreen() : new DesktopScreen());
        activity = new ZumoraActivity(services);
        activity.nativeOnCreate(activity);
        return activity;
    }

    // After the engine has ended. What the game asked for before is still done.
    public static synchronized void stop() throws IOException, InterruptedException {
        activity.nativeOnDestroy();
        services.stop();
    }

    // The port on this machine where the game's hosts answer.
    public static synchronized int webPort() {
        return services.web.port();
    }

    public static synchronized boolean lastSaveFailed() {
        return services.store.lastSaveFailed();
    }

    static Services services() {
        return services;
    }

    static ZumoraActivity activity() {
        return activity;
    }
}
