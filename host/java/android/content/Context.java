package android.content;

// What a phone hands to its services so that they know which app asks.
public class Context {
}
