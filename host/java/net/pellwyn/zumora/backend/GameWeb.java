package net.pellwyn.zumora.backend;

import com.parse.ParseException;
import com.sun.net.httpserver.HttpExchange;
import com.sun.net.httpserver.HttpServer;
import java.io.IOException;
import java.io.InputStream;
import java.io.OutputStream;
import java.net.BindException;
import java.net.InetAddress;
import java.net.InetSocketAddress;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.ArrayList;
import java.util.Base64;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.concurrent.LinkedBlockingQueue;
import java.util.concurrent.ThreadPoolExecutor;
import java.util.concurrent.TimeUnit;

// Everything that the game asks over HTTP: the game server, the content network, the social graph,
// the help desk and the pictures of players. It listens to this machine alone.
public final class GameWeb implements AutoCloseable {
    private static final int USUAL_PORT = 8080;
    private static final int SECONDS_TO_ASK = 5;
    private static final int LONGEST_TICKET = 64 * 1024;
    private static final int MOST_CONNECTIONS = 64; // each has a thread of its own
    private static final int MOST_HEADERS = 50;
    private static final int LONGEST_HEADERS = 16 * 1024;

    // Whatever another program sends, the memory lasts: a request that never ends loses its
    // connection, and more connections than these are refused.
    static {
        System.setProperty("sun.net.httpserver.maxReqTime", String.valueOf(SECONDS_TO_ASK));
        System.setProperty("jdk.httpserver.maxConnections", String.valueOf(MOST_CONNECTIONS));
        System.setProperty("sun.net.httpserver.maxReqHeaders", String.valueOf(MOST_HEADERS));
        System.setProperty("sun.net.httpserver.maxReqHeaderSize", String.valueOf(LONGEST_HEADERS));
    }

    private record Answer(int status, String type, byte[] body) {
        static final Answer NOTHING = new Answer(404, "text/plain", new byte[0]);
        static final Answer REFUSED = new Answer(401, "text/plain", new byte[0]);
        static final Answer FAILED = new Answer(500, "text/plain", new byte[0]);

        static Answer text(String text) {
            return new Answer(200, "text/plain", text.getBytes(StandardCharsets.UTF_8));
        }

        static Answer json(int status, Object value) {
            return new Answer(status, "application/json",
                Json.write(value).getBytes(StandardCharsets.UTF_8));
        }
    }

    private final Backend backend;
    private final HelpDesk helpDesk;
    private final Storage storage;
    private final Person person;
    private final Settings settings;
    private final HttpServer server;
    private final ThreadPoolExecutor threads = new ThreadPoolExecutor(MOST_CONNECTIONS,
        MOST_CONNECTIONS, 10, TimeUnit.SECONDS, new LinkedBlockingQueue<>(), work -> {
            Thread thread = new Thread(work, "web");
            thread.setDaemon(true);
            return thread;
        });

    public GameWeb(Backend backend, HelpDesk helpDesk, Storage storage, Person person,
        Settings settings) throws IOException {
        threads.allowCoreThreadTimeOut(true);
        this.backend = backend;
        this.helpDesk = helpDesk;
        this.storage = storage;
        this.person = person;
        this.settings = settings;
        server = listen(settings.number("web.port", USUAL_PORT));
        server.setExecutor(threads);
        server.createContext("/", this::serve);
        server.start();
    }

    public int port() {
        return server.getAddress().getPort();
    }

    @Override
    public void close() {
        server.stop(0);
        threads.shutdown();
    }

    private static HttpServer listen(int port) throws IOException {
        InetAddress here = InetAddress.getLoopbackAddress();
        try {
            return HttpServer.create(new InetSocketAddress(here, port), 0);
        } catch (BindException taken) {
            return HttpServer.create(new InetSocketAddress(here, 0), 0);
        }
    }

    private void serve(HttpExchange exchange) throws IOException {
        try (exchange) {
            String path = exchange.getRequestURI().getPath();
            Path file = exchange.getRequestMethod().equals("GET") ? fileAt(path) : null;
            if (file == null)
                send(exchange, answerOrFail(exchange, path));
            else
                send(exchange, file);
        }
    }

    private Answer answerOrFail(HttpExchange exchange, String path) throws IOException {
        try {
            return answer(exchange, path);
        } catch (ParseException | RuntimeException e) {
            return Answer.FAILED;
        }
    }

    // Content-network objects "/0042-name", and pictures to share "/img/some/name". Names are
    // unique, so the folders before them don't matter.
    private Path fileAt(String path) {
        return storage.find("", path.substring(path.lastIndexOf('/') + 1));
    }

    private Answer answer(HttpExchange exchange, String path) throws IOException, ParseException {
        Map<String, String> query = query(exchange);
        if (path.endsWith("/game/recoverSessionToken"))
            return recoveredSession(exchange, query.getOrDefault("IDFA", ""));
        if (path.endsWith("/game/registerInstall"))
            return Answer.text("");
        if (path.equals("/api/v2/tickets"))
            return ticket(exchange);
        if (path.startsWith("/img/vp/") && path.endsWith(".jpg"))
            return picture(path.substring(8, path.length() - 4));
        if (!path.startsWith("/v10.0/"))
            return Answer.NOTHING;
        if (!person.hasSocialSession()
            || !Secrets.equal(person.socialToken(), query.getOrDefault("access_token", "")))
            return Answer.REFUSED;
        String[] parts = path.split("/");
        return path.endsWith("/picture") ? picture(parts[2])
                                         : Answer.json(200, profile(query.get("fields")));
    }

    private Answer recoveredSession(HttpExchange exchange, String deviceId) throws ParseException {
        if (!isAuthorized(exchange, "ZD.gameServerCredential"))
            return Answer.REFUSED;
        String token = backend.recoverSession(deviceId);
        return token == null ? Answer.NOTHING : Answer.text(token);
    }

    private Answer ticket(HttpExchange exchange) throws IOException, ParseException {
        if (!isAuthorized(exchange, "helpDeskCredential"))
            return Answer.REFUSED;
        byte[] body = exchange.getRequestBody().readNBytes(LONGEST_TICKET);
        String id = helpDesk.keep(new String(body, StandardCharsets.UTF_8));
        return Answer.json(201, Map.of("id", id));
    }

    private boolean isAuthorized(HttpExchange exchange, String credential) {
        String shown = exchange.getRequestHeaders().getFirst("Authorization");
        String expected = "Basic " + Base64.getEncoder().encodeToString(
            settings.text(credential).getBytes(StandardCharsets.UTF_8));
        return shown != null && !settings.text(credential).isEmpty()
            && Secrets.equal(expected, shown);
    }

    private Map<Object, Object> profile(String fields) {
        Map<Object, Object> profile = new HashMap<>(person.socialProfile());
        if (!person.permissions().contains("email") || profile.get("email").equals(""))
            profile.remove("email");
        List<Object> granted = new ArrayList<>();
        for (String permission : person.permissions())
            granted.add(Map.of("permission", permission, "status", "granted"));
        profile.put("permissions", Map.of("data", granted));
        if (fields != null)
            profile.keySet().retainAll(List.of(("id," + fields).split(",")));
        return profile;
    }

    private static Answer picture(String id) throws IOException {
        return new Answer(200, "image/jpeg", Portrait.of(id));
    }

    // The game writes its queries without escapes; what looks like one is part of the value.
    private static Map<String, String> query(HttpExchange exchange) {
        Map<String, String> query = new HashMap<>();
        String text = exchange.getRequestURI().getRawQuery();
        for (String pair : text == null ? new String[0] : text.split("&")) {
            String[] parts = pair.split("=", 2);
            query.put(parts[0], parts.length > 1 ? parts[1] : "");
        }
        return query;
    }

    private static void send(HttpExchange exchange, Answer answer) throws IOException {
        exchange.getResponseHeaders().set("Content-Type", answer.type);
        int length = answer.body.length;
        exchange.sendResponseHeaders(answer.status, length == 0 ? -1 : length);
        exchange.getResponseBody().write(answer.body);
    }

    private static void send(HttpExchange exchange, Path file) throws IOException {
        exchange.getResponseHeaders().set("ETag", '"' + Secrets.md5(file) + '"');
        long size = Files.size(file);
        exchange.sendResponseHeaders(200, size == 0 ? -1 : size);
        try (InputStream in = Files.newInputStream(file);
             OutputStream out = exchange.getResponseBody()) {
            in.transferTo(out);
        }
    }
}
