package net.pellwyn.zumora.backend;

import java.io.IOException;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.LinkedHashMap;
import java.util.List;
import java.util.Map;

// What differs from build to build: hosts, credentials, prices, this device's facts. One text file,
// a "name = value" on each line, "#" before a comment. Nobody prints what stands here.
public final class Settings {
    private final Map<String, String> values = new LinkedHashMap<>();

    public Settings(Map<String, String> values) {
        this.values.putAll(values);
    }

    public static Settings read(Path file) throws IOException {
        Map<String, String> values = new LinkedHashMap<>();
        for (String line : Files.readAllLines(file)) {
            int equals = line.indexOf('=');
            if (equals > 0 && !line.startsWith("#"))
                values.put(line.substring(0, equals).strip(), line.substring(equals + 1).strip());
        }
        return new Settings(values);
    }

    // Empty when the setting is missing.
    public String text(String name) {
        return values.getOrDefault(name, "");
    }

    public String text(String name, String otherwise) {
        return text(name).isEmpty() ? otherwise : text(name);
    }

    // The parts between the commas.
    public List<String> list(String name) {
        return text(name).isEmpty() ? List.of() : List.of(text(name).split("\\s*,\\s*"));
    }

    public int number(String name, int otherwise) {
        try {
            return Integer.parseInt(text(name));
        } catch (NumberFormatException missing) {
            return otherwise;
        }
    }
}
