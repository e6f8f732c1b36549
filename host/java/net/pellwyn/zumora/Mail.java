package net.pellwyn.zumora;

import java.awt.Desktop;
import java.awt.GraphicsEnvironment;
import java.io.IOException;
import java.net.URI;
import java.net.URLEncoder;
import java.nio.charset.StandardCharsets;

// The mail program of this machine.
final class Mail {
    private Mail() { }

    static boolean isThere() {
        return !GraphicsEnvironment.isHeadless() && Desktop.isDesktopSupported()
            && Desktop.getDesktop().isSupported(Desktop.Action.MAIL);
    }

    static void compose(String[] recipients, String subject, String body) {
        String address = "mailto:" + String.join(",", recipients) + "?subject=" + escaped(subject)
            + "&body=" + escaped(body);
        try {
            if (isThere())
                Desktop.getDesktop().mail(URI.create(address));
        } catch (IOException | IllegalArgumentException e) {
            System.err.println("The mail program didn't open: " + e.getMessage());
        }
    }

    private static String escaped(String text) {
        return URLEncoder.encode(text, StandardCharsets.UTF_8).replace("+", "%20");
    }
}
