package net.pellwyn.zumora;

import java.io.IOException;
import java.io.OutputStream;
import java.net.InetSocketAddress;
import java.net.Socket;
import java.net.URI;
import java.net.http.HttpClient;
import java.net.http.HttpRequest;
import java.net.http.HttpResponse;
import java.nio.file.Files;
import java.nio.file.Path;
import java.time.Duration;
import java.util.ArrayList;
import java.util.Base64;
import java.util.List;
import net.pellwyn.zumora.backend.DeviceMemory;
import net.pellwyn.zumora.backend.GameWeb;
import net.pellwyn.zumora.backend.HelpDesk;
import net.pellwyn.zumora.backend.Person;
import net.pellwyn.zumora.backend.Session;
import net.pellwyn.zumora.backend.Storage;

public class GameWebTest {
    private record Case(String what, String path, int status, String body) { }

    public void hostsAnswerWhoMayAsk() throws Exception {
        World world = new World();
        Session player = world.newPlayer();
        world.save(player, "IDFA", List.of("device"));
        Path published = Files.createDirectories(world.folder.resolve("published"));
        Files.createDirectories(published.resolve("c.zk"));
        Files.writeString(published.resolve("symbols.png"), "picture");
        Files.writeString(published.resolve("c.zk/0007-math.plist"), "math");
        Storage storage = new Storage(List.of(published));
        Tests.equal("an object in its bucket", published.resolve("c.zk/0007-math.plist"),
            storage.find("c.zk", "0007-math.plist"));
        Person person = new Person(world.settings,
            new DeviceMemory(world.folder.resolve("device")));
        person.openSocialSession(List.of("public_profile", "email"));
        String token = "access_token=" + person.socialToken();

        HelpDesk helpDesk = new HelpDesk(world.folder.resolve("helpdesk.json"));
        try (GameWeb web
                 = new GameWeb(world.backend, helpDesk, storage, person, world.settings)) {
            for (Case one : List.of(
                     new Case("an unknown device", "/game/recoverSessionToken?IDFA=x", 404, ""),
                     new Case("an install", "/zk/game/registerInstall?IDFA=x&app=ZD", 200, ""),
                     new Case("a file", "/1234-symbols.png", 200, "picture"),
                     new Case("a picture to share", "/img/gen/symbols.png", 200, "picture"),
                     new Case("a file outside", "/img/..%2Fbackend.json", 404, ""),
                     new Case("a profile without a token", "/v10.0/me?fields=id", 401, ""),
                     new Case("a profile", "/v10.0/me?" + token + "&fields=id", 200,
                         "{\"id\":\"100000000000001\"}"))) {
                HttpResponse<String> answer = get(web, one.path, "zd-test:secret");
                Tests.equal(one.what, one.status + one.body, answer.statusCode() + answer.body());
            }
            Tests.equal("digest of a file", "\"5456fc54c74a297ce994998c2873b370\"",
                get(web, "/1234-symbols.png", "").headers().firstValue("ETag").orElse(""));
            Tests.equal("recovery by a stranger", 401,
                get(web, "/game/recoverSessionToken?IDFA=device", "zd-test:guess").statusCode());
            String recovered
                = get(web, "/game/recoverSessionToken?IDFA=device", "zd-test:secret").body();
            Tests.equal("whose token it is", player.user().id(),
                world.backend.resume(recovered, "phone").user().id());
            Files.createDirectories(world.folder.resolve("backend.json.new/x"));
            Tests.equal("recovery without a disk", 500,
                get(web, "/game/recoverSessionToken?IDFA=device", "zd-test:secret").statusCode());
        }
    }

    public void requestsThatNeverEndHoldNobodyUpAndAreDropped() throws Exception {
        List<Socket> idle = new ArrayList<>();
        try (GameWeb web = web(new World())) {
            for (int i = 0; i < 20; i++) {
                idle.add(new Socket("127.0.0.1", web.port()));
                idle.get(i).getOutputStream().write("GET /never".getBytes());
            }
            Tests.equal("another request", 200, get(web, "/game/registerInstall", "").statusCode());
            idle.get(0).setSoTimeout(60_000);
            Tests.equal("the server hangs up", -1, idle.get(0).getInputStream().read());
        } finally {
            close(idle);
        }
    }

    // The tests have as little memory as the game's phone.
    public void headersWithoutEndFillNoMemory() throws Exception {
        byte[] header = ("X: " + "x".repeat(8000) + "\r\n").getBytes();
        List<Socket> senders = new ArrayList<>();
        try (GameWeb web = web(new World())) {
            InetSocketAddress server = new InetSocketAddress("127.0.0.1", web.port());
            for (int i = 0; i < 400; i++) {
                senders.add(new Socket());
                senders.get(i).connect(server, 20_000);
                try {
                    OutputStream out = senders.get(i).getOutputStream();
                    out.write("GET /never HTTP/1.1\r\n".getBytes());
                    for (int sent = 0; sent < 40; sent++)
                        out.write(header);
                } catch (IOException hungUp) {
                    // which is the server's right
                }
            }
            close(senders);
            Tests.equal("a request afterwards", 200, getSoon(web, "/game/registerInstall"));
        } finally {
            close(senders);
        }
    }

    public void helpDeskKeepsTheLatestLetters() throws Exception {
        World world = new World();
        Path records = world.folder.resolve("backend.json");
        world.newPlayer();
        long size = Files.size(records);
        try (GameWeb web = web(world)) {
            for (int i = 0; i < 25; i++)
                Tests.equal("a letter", 201, post(web, "/api/v2/tickets", "letter " + i + "."));
            Tests.equal("letters without the credential", 401,
                get(web, "/api/v2/tickets", "guess").statusCode());
        }
        Tests.equal("the size of the players' records", size, Files.size(records));
        String letters = Files.readString(world.folder.resolve("helpdesk.json"));
        Tests.equal("letters kept", 20, letters.split("letter ").length - 1);
        Tests.check("the last one", letters.contains("letter 24."));
    }

    private static GameWeb web(World world) throws IOException {
        return new GameWeb(world.backend, new HelpDesk(world.folder.resolve("helpdesk.json")),
            new Storage(List.of()),
            new Person(world.settings, new DeviceMemory(world.folder.resolve("device"))),
            world.settings);
    }

    private static void close(List<Socket> sockets) throws IOException {
        for (Socket socket : sockets)
            socket.close();
    }

    // Asks again while the server refuses connections, as the game does.
    private static int getSoon(GameWeb web, String path) throws Exception {
        long end = System.nanoTime() + 60_000_000_000L;
        while (true) {
            try {
                return get(web, path, "").statusCode();
            } catch (IOException refused) {
                if (System.nanoTime() > end)
                    throw refused;
            }
        }
    }

    private static int post(GameWeb web, String path, String text) throws Exception {
        return HttpClient.newHttpClient()
            .send(request(web, path, "desk:secret")
                      .POST(HttpRequest.BodyPublishers.ofString(text)).build(),
                HttpResponse.BodyHandlers.ofString())
            .statusCode();
    }

    private static HttpResponse<String> get(GameWeb web, String path, String credential)
        throws Exception {
        return HttpClient.newHttpClient().send(request(web, path, credential).build(),
            HttpResponse.BodyHandlers.ofString());
    }

    private static HttpRequest.Builder request(GameWeb web, String path, String credential) {
        return HttpRequest.newBuilder(URI.create("http://127.0.0.1:" + web.port() + path))
            .timeout(Duration.ofSeconds(60))
            .header("Authorization",
                "Basic " + Base64.getEncoder().encodeToString(credential.getBytes()));
    }
}
