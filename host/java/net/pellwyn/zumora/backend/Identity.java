package net.pellwyn.zumora.backend;

// Who somebody is at a sign-in service ("facebook", "google", "amazon").
public record Identity(String service, String id, String email) {
}
