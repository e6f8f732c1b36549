package net.pellwyn.zumora.backend;

import java.util.List;
import java.util.Map;

// Who sits at this machine, as the sign-in services know them, and what the social network may tell
// the game about them.
public final class Person {
    private static final String TOKEN = "socialToken";
    private static final String PERMISSIONS = "socialPermissions";
    private static final String PROFILE = "socialProfile"; // of whoever has opened the session

    private final DeviceMemory memory;
    private volatile Settings settings;

    public Person(Settings settings, DeviceMemory memory) {
        this.settings = settings;
        this.memory = memory;
    }

    // Somebody else sits down, and finds what the former one has left open.
    public void change(Settings other) {
        settings = other;
    }

    public String firstName() {
        return settings.text("person.firstName", "Alex");
    }

    public String lastName() {
        return settings.text("person.lastName", "Player");
    }

    public String name() {
        return firstName() + " " + lastName();
    }

    public String email() {
        return settings.text("person.email");
    }

    public Identity at(String service) {
        return new Identity(service, id(), email());
    }

    private String id() {
        return settings.text("person.id", "100000000000001");
    }

    public void openSocialSession(List<String> permissions) {
        memory.remember(PROFILE, Json.write(profile()));
        memory.remember(PERMISSIONS, String.join(",", permissions));
        memory.remember(TOKEN, Secrets.newToken());
    }

    public void closeSocialSession() {
        memory.forget(TOKEN);
        memory.forget(PERMISSIONS);
        memory.forget(PROFILE);
    }

    public boolean hasSocialSession() {
        return !socialToken().isEmpty();
    }

    public String socialToken() {
        return memory.text(TOKEN);
    }

    public String socialId() {
        return hasSocialSession() ? (String)socialProfile().get("id") : "";
    }

    // What the network knows of whoever has opened the session. One of an earlier version has kept
    // nobody: it counts as that of whoever sits here.
    public Map<?, ?> socialProfile() {
        String kept = memory.text(PROFILE);
        return kept.isEmpty() ? profile() : (Map<?, ?>)Json.read(kept);
    }

    private Map<String, String> profile() {
        return Map.of("id", id(), "first_name", firstName(), "last_name", lastName(), "email",
            email());
    }

    public List<String> permissions() {
        String names = memory.text(PERMISSIONS);
        return names.isEmpty() ? List.of() : List.of(names.split(","));
    }
}
