package net.pellwyn.zumora;

import java.io.IOException;
import java.lang.invoke.MethodType;
import java.lang.reflect.Constructor;
import java.lang.reflect.Field;
import java.lang.reflect.Method;
import java.lang.reflect.Modifier;
import java.nio.file.Files;
import java.nio.file.Path;
import java.util.HashSet;
import java.util.List;
import java.util.Set;
import java.util.TreeSet;
import java.util.regex.Pattern;

// The compiler can't see what the game looks up by name. A member that isn't found stops the game
// on a player's phone, so both sides are held to one list.
public class SeamTest {
    public void everyMemberOfTheListIsThereAndNoOtherNative() throws Exception {
        Set<String> missing = new TreeSet<>();
        Set<String> listed = new TreeSet<>();
        Set<String> members = Set.of();
        Class<?> owner = null;
        for (String line : lines()) {
            if (!line.contains(" ")) {
                owner = Class.forName(line.replace('/', '.'));
                members = membersOf(owner);
                continue;
            }
            if (!members.contains(line))
                missing.add(owner.getName() + " " + line);
            if (line.startsWith("native "))
                listed.add("Java_" + owner.getName().replace('.', '_') + "_" + line.split(" ")[1]);
        }
        Tests.equal("missing members", Set.of(), missing);
        Tests.equal("natives", 39, listed.size());
        Tests.equal("entries of the library", listed, entriesOfTheCompiler());
    }

    private static List<String> lines() throws IOException {
        return Tests.fixture("seam.txt").lines()
            .filter(line -> !line.isBlank() && !line.startsWith("#")).toList();
    }

    // As the list writes them.
    private static Set<String> membersOf(Class<?> owner) {
        Set<String> members = new HashSet<>();
        for (Field field : owner.getFields())
            members.add(kind(field.getModifiers()) + field.getName() + " "
                + field.getType().descriptorString());
        for (Method method : owner.getMethods())
            members.add(kind(method.getModifiers()) + method.getName() + " "
                + MethodType.methodType(method.getReturnType(), method.getParameterTypes())
                      .descriptorString());
        for (Constructor<?> constructor : owner.getConstructors())
            members.add("<init> "
                + MethodType.methodType(void.class, constructor.getParameterTypes())
                      .descriptorString());
        return members;
    }

    private static String kind(int modifiers) {
        if (Modifier.isStatic(modifiers))
            return "static ";
        return Modifier.isNative(modifiers) ? "native " : "";
    }

    private static Set<String> entriesOfTheCompiler() throws IOException {
        Set<String> entries = new TreeSet<>();
        try (var headers = Files.list(Tests.entries())) {
            for (Path header : headers.toList())
                Pattern.compile("\\bJava_\\w+").matcher(Files.readString(header)).results()
                    .forEach(entry -> entries.add(entry.group()));
        }
        return entries;
    }
}
