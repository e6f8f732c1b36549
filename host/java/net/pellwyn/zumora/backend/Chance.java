package net.pellwyn.zumora.backend;

// Luck that can be told again: the same names always draw the same numbers, so what the virtual
// players do needs no memory.
final class Chance {
    private Chance() { }

    // At least 0, below 1.
    static double of(Object... names) {
        long mixed = 0x9E3779B97F4A7C15L;
        for (Object name : names) {
            mixed ^= name instanceof Number number ? number.longValue() : name.hashCode();
            mixed = (mixed ^ (mixed >>> 30)) * 0xBF58476D1CE4E5B9L;
            mixed = (mixed ^ (mixed >>> 27)) * 0x94D049BB133111EBL;
            mixed ^= mixed >>> 31;
        }
        return (mixed >>> 11) * 0x1.0p-53;
    }

    // At least 0, below the count.
    static int below(int count, Object... names) {
        return (int)(of(names) * count);
    }
}
