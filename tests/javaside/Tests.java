package net.pellwyn.zumora;

import com.parse.ParseException;
import java.io.IOException;
import java.lang.reflect.InvocationTargetException;
import java.lang.reflect.Method;
import java.lang.reflect.Modifier;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.Arrays;
import java.util.Comparator;
import java.util.Objects;

// Runs the tests of one class and says what went wrong. Also what the tests share.
public final class Tests {
    public interface Work {
        void run() throws Exception;
    }

    private static Path sources;
    private static Path entries;

    private Tests() { }

    public static void main(String[] arguments) throws Exception {
        Class<?> tests = Class.forName("net.pellwyn.zumora." + arguments[0]);
        sources = Path.of(arguments[1]);
        entries = Path.of(arguments[2]);
        Method[] methods = tests.getDeclaredMethods();
        Arrays.sort(methods, Comparator.comparing(Method::getName));
        int passed = 0;
        int failed = 0;
        for (Method test : methods) {
            if (!Modifier.isPublic(test.getModifiers()) || test.getParameterCount() > 0)
                continue;
            try {
                test.invoke(tests.getDeclaredConstructor().newInstance());
                passed++;
            } catch (InvocationTargetException e) {
                System.out.println("FAILED " + arguments[0] + "." + test.getName());
                e.getCause().printStackTrace(System.out);
                failed++;
            }
        }
        System.out.println(passed + " passed, " + failed + " failed");
        System.exit(failed == 0 && passed > 0 ? 0 : 1);
    }

    public static void equal(String what, Object expected, Object found) {
        if (!Objects.deepEquals(expected, found))
            throw new AssertionError(
                what + ": expected " + text(expected) + ", found " + text(found));
    }

    public static void check(String what, boolean holds) {
        if (!holds)
            throw new AssertionError(what);
    }

    public static void refused(String what, int code, Work work) throws Exception {
        try {
            work.run();
        } catch (ParseException e) {
            equal(what, code, e.getCode());
            return;
        }
        throw new AssertionError(what + ": not refused");
    }

    // An empty folder of the test's own.
    public static Path folder() throws IOException {
        Path folder = Files.createTempDirectory("javaside");
        Runtime.getRuntime().addShutdownHook(new Thread(() -> remove(folder)));
        return folder;
    }

    // A file beside the tests.
    public static String fixture(String name) throws IOException {
        return Files.readString(sources.resolve(name));
    }

    // Where the compiler wrote the names that the game's library has to export.
    public static Path entries() {
        return entries;
    }

    private static void remove(Path folder) {
        try (var files = Files.walk(folder)) {
            files.sorted(Comparator.reverseOrder()).forEach(file -> file.toFile().delete());
        } catch (IOException e) {
            System.out.println("Left behind: " + folder);
        }
    }

    private static String text(Object value) {
        return value instanceof Object[] array ? Arrays.deepToString(array) : String.valueOf(value);
    }
}
