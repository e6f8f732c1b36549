package net.pellwyn.zumora.backend;

// Who somebody is at a sign-in service ("facebook", "google", "amazon"). The address is one that the
// service has checked, or empty: whoever proves that it is his may go on as the player who has it.
public record Identity(String service, String id, String email) {
}
