package net.pellwyn.zumora;

import java.io.IOException;

public class QrCodeTest {
    private static final int QUIET = 4;

    public void codesAreThoseThatAReaderHasRead() throws IOException {
        String[] codes = Tests.fixture("qr.txt").split("\n\n");
        Tests.check("codes to compare", codes.length > 2);
        for (int i = 1; i < codes.length; i++) {
            String[] lines = codes[i].split("\n", 2);
            int modules = lines[1].indexOf('\n');
            Tests.equal(lines[0], lines[1].strip(), text(lines[0], modules, 1));
            Tests.equal(lines[0] + ", enlarged", lines[1].strip(), text(lines[0], modules, 3));
        }
    }

    public void noCodeWhereNoneFits() {
        Tests.equal("a long text", 0, QrCode.draw("x".repeat(3000), 400).length);
        Tests.equal("a small square", 0, QrCode.draw("x", 24).length);
        Tests.equal("pixels", 60 * 60, QrCode.draw("x", 60).length);
    }

    private static String text(String link, int modules, int scale) {
        int side = (modules + 2 * QUIET) * scale;
        boolean[] pixels = QrCode.draw(link, side);
        StringBuilder text = new StringBuilder();
        for (int row = QUIET; row < QUIET + modules; row++) {
            for (int column = QUIET; column < QUIET + modules; column++)
                text.append(pixels[column * scale * side + row * scale] ? '#' : '.');
            text.append('\n');
        }
        return text.toString().strip();
    }
}
