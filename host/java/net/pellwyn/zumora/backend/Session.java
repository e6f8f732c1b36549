package net.pellwyn.zumora.backend;

// A device that is logged in: what it shows at each request. A new user was made by this log-in.
public record Session(String token, String installation, Item user, boolean isNew) {
}
