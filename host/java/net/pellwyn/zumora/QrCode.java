package net.pellwyn.zumora;

import com.google.zxing.EncodeHintType;
import com.google.zxing.WriterException;
import com.google.zxing.qrcode.decoder.ErrorCorrectionLevel;
import com.google.zxing.qrcode.encoder.ByteMatrix;
import com.google.zxing.qrcode.encoder.Encoder;
import java.nio.charset.StandardCharsets;
import java.util.Map;

// A text as a QR code.
final class QrCode {
    private static final int QUIET = 2; // white modules around the code, at least

    private QrCode() { }

    // The code in a square of so many pixels, column after column; true is black. Empty when the
    // text is too long or the square too small.
    static boolean[] draw(String text, int side) {
        try {
            // Named only where it matters: readers take a link as it is.
            boolean isPlain = StandardCharsets.US_ASCII.newEncoder().canEncode(text);
            return pixels(Encoder.encode(text, ErrorCorrectionLevel.M, isPlain ? Map.of()
                : Map.of(EncodeHintType.CHARACTER_SET, "UTF-8")).getMatrix(), side);
        } catch (WriterException tooLong) {
            return new boolean[0];
        }
    }

    private static boolean[] pixels(ByteMatrix code, int side) {
        int scale = side / (code.getWidth() + 2 * QUIET);
        if (scale < 1)
            return new boolean[0];
        int size = code.getWidth() * scale;
        int margin = (side - size) / 2;
        boolean[] pixels = new boolean[side * side];
        for (int x = 0; x < size; x++)
            for (int y = 0; y < size; y++)
                pixels[(margin + x) * side + margin + y] = code.get(x / scale, y / scale) == 1;
        return pixels;
    }
}
