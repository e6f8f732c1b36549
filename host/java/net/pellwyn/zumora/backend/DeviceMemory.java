package net.pellwyn.zumora.backend;

import java.io.IOException;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.HashMap;
import java.util.Map;
import java.util.UUID;

// What this device remembers by itself: its id, who is logged in, which services know it. A small
// private file.
public final class DeviceMemory {
    private final Path file;
    private final Map<String, Object> values = new HashMap<>();

    public DeviceMemory(Path file) throws IOException {
        this.file = file;
        try {
            if (Files.exists(file) && Json.read(Files.readString(file)) instanceof Map<?, ?> map)
                map.forEach((key, value) -> values.put((String)key, value));
        } catch (IOException | RuntimeException e) {
            SafeFile.setAside(file);
        }
    }

    // Empty when nothing is remembered under the name.
    public synchronized String text(String name) {
        return values.get(name) instanceof String text ? text : "";
    }

    // A random id that stays the same for good.
    public synchronized String id(String name) {
        if (text(name).isEmpty())
            remember(name, UUID.randomUUID().toString());
        return text(name);
    }

    public synchronized void remember(String name, String value) {
        if (value.equals(values.put(name, value)))
            return;
        try {
            SafeFile.write(file, Json.write(values).getBytes(StandardCharsets.UTF_8));
        } catch (IOException e) {
            System.err.println("This device's memory can't be written: " + e);
        }
    }

    public void forget(String name) {
        remember(name, "");
    }
}
