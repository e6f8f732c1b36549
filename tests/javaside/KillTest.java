package net.pellwyn.zumora;

import java.io.BufferedReader;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.Collections;
import java.util.List;
import java.util.Map;
import java.util.Random;
import net.pellwyn.zumora.backend.Backend;
import net.pellwyn.zumora.backend.Change;
import net.pellwyn.zumora.backend.DeviceMemory;
import net.pellwyn.zumora.backend.Item;
import net.pellwyn.zumora.backend.Session;
import net.pellwyn.zumora.backend.Settings;
import net.pellwyn.zumora.backend.Store;

// A process that saves without a pause is killed at any moment. Whatever it was told is saved must
// be there afterwards, and whole. The system property "zumora.kills" asks for more kills than the
// few that show the test works.
public class KillTest {
    private static final String JAVA = ProcessHandle.current().info().command().orElseThrow();

    public void killedBackendKeepsEverySaveThatItConfirmed() throws Exception {
        Path folder = Tests.folder();
        Random random = new Random(1);
        int kills = Integer.getInteger("zumora.kills", 8);
        long kept = 0;
        for (int i = 1; i <= kills; i++) {
            Process writer = new ProcessBuilder(JAVA, "-XX:TieredStopAtLevel=1", "-cp",
                System.getProperty("java.class.path"), Writer.class.getName(), folder.toString())
                .redirectError(ProcessBuilder.Redirect.INHERIT).start();
            long confirmed;
            try (BufferedReader lines = writer.inputReader()) {
                confirmed = Long.parseLong(lines.readLine()); // at work now
                Tests.equal("the first save after " + i + " starts", kept + 1, confirmed);
                Thread.sleep(random.nextInt(30), random.nextInt(1_000_000));
                writer.toHandle().destroyForcibly(); // leaves the stream open
                writer.waitFor();
                for (String line = lines.readLine(); line != null; line = lines.readLine())
                    confirmed = Long.parseLong(line);
            }
            Item user = new Writer(folder).user();
            kept = user.whole("Money");
            Tests.check(kept + " kept, " + confirmed + " confirmed",
                kept == confirmed || kept == confirmed + 1);
            Tests.equal("the rest of the save", Writer.record(kept), user.get("GamesState"));
        }
        try (var files = Files.list(folder)) {
            Tests.check("nothing was set aside",
                files.noneMatch(file -> file.toString().contains("unreadable")));
        }
        System.out.println(kills + " kills between " + kept + " saves");
    }

    static final class Writer {
        private final Backend backend;
        private final DeviceMemory memory;

        Writer(Path folder) throws Exception {
            backend = new Backend(new Store(folder.resolve("backend.json")), new Settings(Map.of()),
                System::currentTimeMillis);
            memory = new DeviceMemory(folder.resolve("device.json"));
            if (memory.text("session").isEmpty())
                memory.remember("session", backend.logInAsGuest("phone").token());
        }

        // Counts the saves in the player's coins, and tells each one once it is safe.
        public static void main(String[] arguments) throws Exception {
            Writer writer = new Writer(Path.of(arguments[0]));
            for (long money = writer.user().whole("Money") + 1;; money++) {
                Session session = writer.session();
                writer.backend.save(session, "_User", session.user().id(),
                    Map.of("Money", new Change.Put(money), "GamesState",
                        new Change.Put(record(money))));
                System.out.println(money);
            }
        }

        Item user() throws Exception {
            return backend.user(session());
        }

        static List<Object> record(long money) {
            return Collections.nCopies(2000, "after save " + money);
        }

        private Session session() throws Exception {
            return backend.resume(memory.text("session"), "phone");
        }
    }
}
