package net.pellwyn.zumora.backend;

import java.nio.file.Files;
import java.nio.file.Path;
import java.util.List;

// The files that players download. A stored object "0042-name" lies in the folder of its bucket, or
// simply as "name" in one of the folders: remote names are unique.
public final class Storage {
    private final List<Path> folders;

    public Storage(List<Path> folders) {
        this.folders = List.copyOf(folders);
    }

    // Null when there is no such object. An empty bucket means any.
    public Path find(String bucket, String key) {
        if (!isName(key) || !(bucket.isEmpty() || isName(bucket)))
            return null;
        for (Path folder : folders) {
            Path object = folder.resolve(bucket).resolve(key);
            if (Files.isRegularFile(object))
                return object;
        }
        return key.matches("[0-9]{4}-.+") ? find("", key.substring(5)) : null;
    }

    private static boolean isName(String text) {
        return !text.isEmpty() && !text.startsWith(".") && text.indexOf('/') < 0
            && text.indexOf('\0') < 0;
    }
}
