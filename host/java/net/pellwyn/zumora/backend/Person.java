package net.pellwyn.zumora.backend;

import java.util.List;

// Who sits at this machine, as the sign-in services know them, and what the social network may tell
// the game about them.
public final class Person {
    private static final String TOKEN = "socialToken";
    private static final String PERMISSIONS = "socialPermissions";

    public final String firstName;
    public final String lastName;
    public final String email;
    private final String id;
    private final DeviceMemory memory;

    public Person(Settings settings, DeviceMemory memory) {
        firstName = settings.text("person.firstName", "Alex");
        lastName = settings.text("person.lastName", "Player");
        email = settings.text("person.email");
        id = settings.text("person.id", "100000000000001");
        this.memory = memory;
    }

    public String name() {
        return firstName + " " + lastName;
    }

    public Identity at(String service) {
        return new Identity(service, id, email);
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
        return hasSocialSession() ? id : "";
    }

    public List<String> permissions() {
        String names = memory.text(PERMISSIONS);
        return names.isEmpty() ? List.of() : List.of(names.split(","));
    }
}
