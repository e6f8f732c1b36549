package net.pellwyn.zumora;

import java.net.Socket;
import java.net.URI;
import java.net.http.HttpClient;
import java.net.http.HttpRequest;
import java.net.http.HttpResponse;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.ArrayList;
import java.util.Base64;
import java.util.List;
import net.pellwyn.zumora.backend.DeviceMemory;
import net.pellwyn.zumora.backend.GameWeb;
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

        try (GameWeb web = new GameWeb(world.backend, storage, person, world.settings)) {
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
        World world = new World();
        Person person = new Person(world.settings,
            new DeviceMemory(world.folder.resolve("device")));
        List<Socket> idle = new ArrayList<>();
        try (GameWeb web
                 = new GameWeb(world.backend, new Storage(List.of()), person, world.settings)) {
            for (int i = 0; i < 20; i++) {
                idle.add(new Socket("127.0.0.1", web.port()));
                idle.get(i).getOutputStream().write("GET /never".getBytes());
            }
            Tests.equal("another request", 200, get(web, "/game/registerInstall", "").statusCode());
            idle.get(0).setSoTimeout(60_000);
            Tests.equal("the server hangs up", -1, idle.get(0).getInputStream().read());
        } finally {
            for (Socket socket : idle)
                socket.close();
        }
    }

    private static HttpResponse<String> get(GameWeb web, String path, String credential)
        throws Exception {
        return HttpClient.newHttpClient().send(
            HttpRequest.newBuilder(URI.create("http://127.0.0.1:" + web.port() + path))
                .header("Authorization",
                    "Basic " + Base64.getEncoder().encodeToString(credential.getBytes()))
                .build(),
            HttpResponse.BodyHandlers.ofString());
    }
}
