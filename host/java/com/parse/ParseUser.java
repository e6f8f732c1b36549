package com.parse;

import java.util.Set;
import net.pellwyn.zumora.backend.Pointer;

// A player. One of them is logged in on this device, or nobody is.
public class ParseUser extends ParseObject {
    private final boolean isNew;
    private volatile Set<String> services = Set.of();

    ParseUser(Pointer at, boolean isNew) {
        super(at);
        this.isNew = isNew;
    }

    // Null when nobody is logged in.
    public static ParseUser getCurrentUser() {
        return ParseClient.get().user();
    }

    public static void logOut() {
        ParseClient.get().logOut();
    }

    // Whether the player was made in this run.
    public boolean isNew() {
        return isNew;
    }

    // The sign-in services that know the player.
    Set<String> services() {
        return services;
    }

    void linkedWith(Set<String> services) {
        this.services = services;
    }
}
