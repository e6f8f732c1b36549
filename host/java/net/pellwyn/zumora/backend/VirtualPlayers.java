package net.pellwyn.zumora.backend;

import java.util.List;
import java.util.Map;

// The company of somebody who plays alone: they enter tournaments and win jackpots. Their ids are
// short; the game shows such players with the pictures that the game server draws.
final class VirtualPlayers {
    private static final String PREFIX = "virtual-";
    private static final List<String> NAMES = List.of("Ada Brook", "Ben Castle", "Cleo Dunn",
        "Dario Elm", "Edda Frost", "Felix Gray", "Greta Hill", "Hugo Ives", "Iris Jones",
        "Jonas Kirk", "Kaya Lane", "Leo Marsh", "Mina North", "Nils Oakes", "Olga Pike",
        "Pablo Quinn", "Rosa Reed", "Sami Stone", "Tara Underhill", "Uma Vale", "Viktor West",
        "Wanda York", "Yara Zimmer", "Zeno Ash", "Alma Birch", "Boris Cliff", "Carla Dale",
        "Dina East", "Emil Field", "Fiona Glen", "Georg Heath", "Hanna Inglis", "Ivan Jasper",
        "Julia Knoll", "Karim Lake", "Lotte Moor", "Marco Nash", "Nora Orchard", "Oskar Pond",
        "Petra Quarry");

    static final int COUNT = NAMES.size();

    private VirtualPlayers() { }

    // The id by which the game finds a player's picture.
    static String pictureId(int player) {
        return String.valueOf(player + 1);
    }

    static Pointer pointer(int player) {
        return new Pointer(Accounts.USER, PREFIX + player);
    }

    // The player behind a pointer; null when it points to a real one.
    static Item at(Pointer pointer) {
        if (!pointer.className().equals(Accounts.USER) || !pointer.id().startsWith(PREFIX))
            return null;
        int player = Integer.parseInt(pointer.id().substring(PREFIX.length()));
        String[] name = NAMES.get(player).split(" ");
        return new Item(Accounts.USER, pointer.id(), 0,
            Map.of("firstname", name[0], "lastname", name[1], "facebookId", pictureId(player)));
    }
}
