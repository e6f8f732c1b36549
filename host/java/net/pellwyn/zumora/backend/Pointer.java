package net.pellwyn.zumora.backend;

// Where an object is: its class and its id.
public record Pointer(String className, String id) {
}
