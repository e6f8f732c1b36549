package net.pellwyn.zumora;

import java.nio.charset.StandardCharsets;
import java.util.function.IntPredicate;

// A text as a QR code (ISO/IEC 18004): bytes, error correction M, versions 1 to 10, which is enough
// for any link.
final class QrCode {
    private static final int[] CODEWORDS = { 26, 44, 70, 100, 134, 172, 196, 242, 292, 346 };
    private static final int[] BLOCKS = { 1, 1, 1, 2, 2, 4, 4, 4, 5, 5 };
    private static final int[] CORRECTION = { 10, 16, 26, 18, 24, 16, 18, 22, 22, 26 }; // per block
    private static final int[][] ALIGNMENT = { {}, { 6, 18 }, { 6, 22 }, { 6, 26 }, { 6, 30 },
        { 6, 34 }, { 6, 22, 38 }, { 6, 24, 42 }, { 6, 26, 46 }, { 6, 28, 50 } };
    private static final int QUIET = 4;

    private final int version;
    private final int size;
    private final boolean[][] black; // [row][column]
    private final boolean[][] fixed; // modules that hold no data

    private QrCode(int version) {
        this.version = version;
        size = 17 + 4 * version;
        black = new boolean[size][size];
        fixed = new boolean[size][size];
    }

    // The code in a square of so many pixels, column after column; true is black. Empty when the
    // text is too long or the square too small.
    static boolean[] draw(String text, int side) {
        byte[] bytes = text.getBytes(StandardCharsets.UTF_8);
        int version = 1;
        while (version <= CODEWORDS.length && bytes.length > room(version))
            version++;
        int scale = side / (17 + 4 * version + 2 * QUIET);
        if (version > CODEWORDS.length || scale < 1)
            return new boolean[0];
        QrCode code = new QrCode(version);
        code.drawPatterns();
        code.drawData(code.withCorrection(code.data(bytes)));
        code.drawBestMask();
        return code.pixels(side, scale);
    }

    private static int room(int version) {
        int header = version < 10 ? 12 : 20; // bits for the mode and the length
        return (dataCodewords(version) * 8 - header) / 8;
    }

    private static int dataCodewords(int version) {
        return CODEWORDS[version - 1] - BLOCKS[version - 1] * CORRECTION[version - 1];
    }

    // --- what is written

    private int[] data(byte[] text) {
        int[] data = new int[dataCodewords(version)];
        int at = append(data, 0, 0b0100, 4);
        at = append(data, at, text.length, version < 10 ? 8 : 16);
        for (byte letter : text)
            at = append(data, at, letter & 0xFF, 8);
        int used = Math.min(data.length, (at + 4 + 7) / 8); // four zero bits end the text
        for (int i = used; i < data.length; i++)
            data[i] = (i - used) % 2 == 0 ? 0xEC : 0x11;
        return data;
    }

    private static int append(int[] data, int at, int value, int bits) {
        for (int bit = bits - 1; bit >= 0; bit--, at++)
            data[at / 8] |= (value >> bit & 1) << 7 - at % 8;
        return at;
    }

    // The data in blocks, each with its own correction, dealt out one codeword from each in turn.
    private int[] withCorrection(int[] data) {
        int blocks = BLOCKS[version - 1];
        int correction = CORRECTION[version - 1];
        int shortest = data.length / blocks;
        int longerFrom = blocks - data.length % blocks;
        int[] all = new int[CODEWORDS[version - 1]];
        int start = 0;
        for (int block = 0; block < blocks; block++) {
            int length = shortest + (block >= longerFrom ? 1 : 0);
            int[] rest = remainder(data, start, length, correction);
            for (int i = 0; i < length; i++)
                all[i < shortest ? i * blocks + block : shortest * blocks + block - longerFrom]
                    = data[start + i];
            for (int i = 0; i < correction; i++)
                all[data.length + i * blocks + block] = rest[i];
            start += length;
        }
        return all;
    }

    // Reed-Solomon: what is left when the block is divided by (x - 1)(x - 2)(x - 4)...
    private static int[] remainder(int[] data, int start, int length, int degree) {
        int[] divisor = new int[degree];
        divisor[degree - 1] = 1;
        int root = 1;
        for (int i = 0; i < degree; i++, root = times(root, 2))
            for (int j = 0; j < degree; j++)
                divisor[j] = times(divisor[j], root) ^ (j + 1 < degree ? divisor[j + 1] : 0);
        int[] rest = new int[degree];
        for (int i = start; i < start + length; i++) {
            int factor = data[i] ^ rest[0];
            for (int j = 0; j < degree; j++)
                rest[j] = (j + 1 < degree ? rest[j + 1] : 0) ^ times(divisor[j], factor);
        }
        return rest;
    }

    private static int times(int a, int b) {
        int product = 0;
        for (int bit = 7; bit >= 0; bit--)
            product = product << 1 ^ (product >> 7) * 0x11D ^ (b >> bit & 1) * a;
        return product;
    }

    // --- where it is written

    private void drawPatterns() {
        for (int i = 0; i < size; i++) {
            set(6, i, i % 2 == 0);
            set(i, 6, i % 2 == 0);
        }
        drawFinder(3, 3);
        drawFinder(3, size - 4);
        drawFinder(size - 4, 3);
        int[] places = ALIGNMENT[version - 1];
        for (int row : places)
            for (int column : places)
                if (!isFinder(row, column))
                    drawRings(row, column, 2, ring -> ring != 1);
        drawVersion();
        drawFormat(0);
    }

    private void drawFinder(int row, int column) {
        drawRings(row, column, 4, ring -> ring != 2 && ring != 4);
    }

    private boolean isFinder(int row, int column) {
        return row == 6 && column == 6 || row == 6 && column == size - 7
            || row == size - 7 && column == 6;
    }

    private void drawRings(int row, int column, int radius, IntPredicate isBlack) {
        for (int y = row - radius; y <= row + radius; y++)
            for (int x = column - radius; x <= column + radius; x++)
                if (Math.min(x, y) >= 0 && Math.max(x, y) < size)
                    set(y, x, isBlack.test(Math.max(Math.abs(y - row), Math.abs(x - column))));
    }

    private void drawVersion() {
        if (version < 7)
            return;
        int bits = version << 12 | checked(version, 12, 0x1F25);
        for (int i = 0; i < 18; i++) {
            set(size - 11 + i % 3, i / 3, (bits >> i & 1) == 1);
            set(i / 3, size - 11 + i % 3, (bits >> i & 1) == 1);
        }
    }

    // Level M is 00, so the mask's number stands alone.
    private void drawFormat(int mask) {
        int bits = (mask << 10 | checked(mask, 10, 0x537)) ^ 0x5412;
        for (int i = 0; i < 15; i++) {
            boolean isBlack = (bits >> i & 1) == 1;
            set(i < 6 ? i : i < 8 ? i + 1 : 8, i < 8 ? 8 : i == 8 ? 7 : 14 - i, isBlack);
            set(i < 8 ? 8 : size - 15 + i, i < 8 ? size - 1 - i : 8, isBlack);
        }
        set(size - 8, 8, true);
    }

    private static int checked(int value, int degree, int divisor) {
        int rest = value;
        for (int i = 0; i < degree; i++)
            rest = rest << 1 ^ (rest >> degree - 1) * divisor;
        return rest;
    }

    private void set(int row, int column, boolean isBlack) {
        black[row][column] = isBlack;
        fixed[row][column] = true;
    }

    // Up and down in columns of two, from the right, around everything fixed.
    private void drawData(int[] codewords) {
        int bit = 0;
        for (int right = size - 1; right > 0; right -= 2) {
            if (right == 6)
                right--;
            boolean up = (right + 1 & 2) == 0;
            for (int step = 0; step < size; step++)
                for (int column = right; column > right - 2; column--) {
                    int row = up ? size - 1 - step : step;
                    if (fixed[row][column] || bit >= codewords.length * 8)
                        continue;
                    black[row][column] = (codewords[bit / 8] >> 7 - bit % 8 & 1) == 1;
                    bit++;
                }
        }
    }

    // --- the mask that is easiest to read

    private void drawBestMask() {
        int best = 0;
        int fewest = Integer.MAX_VALUE;
        for (int mask = 0; mask < 8; mask++) {
            apply(mask);
            drawFormat(mask);
            if (trouble() < fewest) {
                fewest = trouble();
                best = mask;
            }
            apply(mask); // a second time takes it off again
        }
        apply(best);
        drawFormat(best);
    }

    private void apply(int mask) {
        for (int y = 0; y < size; y++)
            for (int x = 0; x < size; x++)
                black[y][x] ^= !fixed[y][x] && masks(mask, y, x);
    }

    private static boolean masks(int mask, int y, int x) {
        return switch (mask) {
            case 0 -> (x + y) % 2 == 0;
            case 1 -> y % 2 == 0;
            case 2 -> x % 3 == 0;
            case 3 -> (x + y) % 3 == 0;
            case 4 -> (x / 3 + y / 2) % 2 == 0;
            case 5 -> x * y % 2 + x * y % 3 == 0;
            case 6 -> (x * y % 2 + x * y % 3) % 2 == 0;
            default -> ((x + y) % 2 + x * y % 3) % 2 == 0;
        };
    }

    // Long runs, blocks, look-alikes of the finders, too much of one colour.
    private int trouble() {
        int points = 0;
        int dark = 0;
        for (int i = 0; i < size; i++) {
            int line = i;
            points += troubleIn(at -> black[line][at]) + troubleIn(at -> black[at][line]);
            for (int j = 0; j < size; j++) {
                dark += black[i][j] ? 1 : 0;
                if (i > 0 && j > 0 && black[i][j] == black[i - 1][j]
                    && black[i][j] == black[i][j - 1] && black[i][j] == black[i - 1][j - 1])
                    points += 3;
            }
        }
        return points + Math.abs(dark * 20 - size * size * 10) / (size * size) * 10;
    }

    private int troubleIn(IntPredicate line) {
        int points = 0;
        int run = 0;
        int latest = 0; // the last eleven modules
        for (int i = 0; i < size; i++) {
            run = i > 0 && line.test(i) == line.test(i - 1) ? run + 1 : 1;
            points += run == 5 ? 3 : run > 5 ? 1 : 0;
            latest = (latest << 1 | (line.test(i) ? 1 : 0)) & 0x7FF;
            if (i >= 10 && (latest == 0b10111010000 || latest == 0b00001011101))
                points += 40;
        }
        return points;
    }

    private boolean[] pixels(int side, int scale) {
        boolean[] pixels = new boolean[side * side];
        int margin = (side - size * scale) / 2;
        for (int y = 0; y < size * scale; y++)
            for (int x = 0; x < size * scale; x++)
                pixels[(margin + x) * side + margin + y] = black[y / scale][x / scale];
        return pixels;
    }
}
