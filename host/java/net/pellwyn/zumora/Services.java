package net.pellwyn.zumora;

import com.parse.ParseClient;
import java.io.IOException;
import java.nio.channels.FileChannel;
import java.nio.channels.FileLock;
import java.nio.file.Path;
import java.nio.file.StandardOpenOption;
import java.util.List;
import java.util.concurrent.atomic.AtomicLong;
import net.pellwyn.zumora.backend.Backend;
import net.pellwyn.zumora.backend.DeviceMemory;
import net.pellwyn.zumora.backend.GameWeb;
import net.pellwyn.zumora.backend.HelpDesk;
import net.pellwyn.zumora.backend.Person;
import net.pellwyn.zumora.backend.SafeFile;
import net.pellwyn.zumora.backend.Settings;
import net.pellwyn.zumora.backend.Storage;
import net.pellwyn.zumora.backend.Store;

// Everything behind the activity, put together for one run of the app. Its files lie in one folder
// that one run at a time may use.
final class Services {
    final Settings settings;
    final DeviceMemory memory;
    final Person person;
    final Storage storage;
    final Store store;
    final Backend backend;
    final ParseClient client;
    final GameWeb web;
    final Screen screen;
    final Answers answers = new Answers();
    final Calls calls = new Calls();
    final Network network = new Network();
    final AtomicLong ahead = new AtomicLong(); // how far the backend's clock was set forward, in ms

    private final FileChannel lock;

    // The downloads are the folders with the files that players fetch.
    Services(Settings settings, Path folder, List<Path> downloads, Screen screen)
        throws IOException {
        this.settings = settings;
        this.screen = screen;
        SafeFile.makeFolder(folder);
        lock = FileChannel.open(folder.resolve("lock"), StandardOpenOption.CREATE,
            StandardOpenOption.WRITE);
        FileLock own = lock.tryLock();
        if (own == null)
            throw new IOException("The game is already running with the files in " + folder);
        memory = new DeviceMemory(folder.resolve("device.json"));
        person = new Person(settings, memory);
        storage = new Storage(downloads);
        store = new Store(folder.resolve("backend.json"));
        backend = new Backend(store, settings, () -> System.currentTimeMillis() + ahead.get());
        client = ParseClient.connect(backend, memory, answers);
        web = new GameWeb(backend, new HelpDesk(folder.resolve("helpdesk.json")), storage, person,
            settings);
    }

    void stop() throws IOException, InterruptedException {
        web.close();
        if (answers.stop())
            lock.close(); // or two runs would write the same files
    }
}
