package net.pellwyn.zumora.backend;

import java.io.IOException;
import java.io.InputStream;
import java.io.OutputStream;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;
import java.security.DigestInputStream;
import java.security.MessageDigest;
import java.security.NoSuchAlgorithmException;
import java.security.SecureRandom;
import java.util.HexFormat;

// Texts that nobody can guess, and digests that give nothing away.
public final class Secrets {
    private static final SecureRandom RANDOM = new SecureRandom();

    private Secrets() { }

    public static String newToken() {
        return newText(16);
    }

    static String newId() {
        return newText(5);
    }

    static String digest(String text) {
        return HexFormat.of().formatHex(method("SHA-256").digest(
            text.getBytes(StandardCharsets.UTF_8)));
    }

    static boolean equal(String a, String b) {
        return MessageDigest.isEqual(a.getBytes(StandardCharsets.UTF_8),
            b.getBytes(StandardCharsets.UTF_8));
    }

    // Of a file that may be larger than the memory.
    static String md5(Path file) throws IOException {
        MessageDigest digest = method("MD5");
        try (InputStream in = new DigestInputStream(Files.newInputStream(file), digest)) {
            in.transferTo(OutputStream.nullOutputStream());
        }
        return HexFormat.of().formatHex(digest.digest());
    }

    private static MessageDigest method(String name) {
        try {
            return MessageDigest.getInstance(name);
        } catch (NoSuchAlgorithmException e) {
            throw new IllegalStateException(e);
        }
    }

    private static String newText(int bytes) {
        byte[] random = new byte[bytes];
        RANDOM.nextBytes(random);
        return HexFormat.of().formatHex(random);
    }
}
