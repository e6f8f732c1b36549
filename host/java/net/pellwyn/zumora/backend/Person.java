package net.pellwyn.zumora.backend;

import java.util.List;

// Who sits at this machine, as the sign-in services know them, and what the social network may tell
// the game about them.
public final class Person {
    private static final String TOKEN = "socialToken";
    private static final String PERMISSIONS = "socialPermissions";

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
        memory.remember(PERMISSIONS, String.join(",", permissions));
        memory.remember(TOKEN, Secrets.newToken());
    }

    public void closeSocialSession() {
        memory.forget(TOKEN);
        memory.forget(PERMISSIONS);
    }

    public boolean hasSocialSession() {
        return !socialToken().isEmpty();
    }

    public String socialToken() {
        return memory.text(TOKEN);
    }

    public String socialId() {
        return hasSocialSession() ? id() : "";
    }

    public List<String> permissions() {
        String names = memory.text(PERMISSIONS);
        return names.isEmpty() ? List.of() : List.of(names.split(","));
    }
}
