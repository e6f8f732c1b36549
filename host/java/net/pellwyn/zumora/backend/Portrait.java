package net.pellwyn.zumora.backend;

import java.awt.BasicStroke;
import java.awt.Color;
import java.awt.GradientPaint;
import java.awt.Graphics2D;
import java.awt.RenderingHints;
import java.awt.image.BufferedImage;
import java.io.ByteArrayOutputStream;
import java.io.IOException;
import javax.imageio.ImageIO;

// The picture of a player whom no camera has seen: always the same for the same id.
final class Portrait {
    private static final int SIZE = 200;
    private static final Color[] SKIN = { new Color(0xF6D3B3), new Color(0xE3AE84),
        new Color(0xB97B50), new Color(0x7D4E31) };
    private static final Color[] HAIR = { new Color(0x2B1D14), new Color(0x6B4226),
        new Color(0xC98F3C), new Color(0x9A9A9F), new Color(0x8E3A1E) };

    private Portrait() { }

    static byte[] of(String id) throws IOException {
        BufferedImage picture = new BufferedImage(SIZE, SIZE, BufferedImage.TYPE_INT_RGB);
        Graphics2D pen = picture.createGraphics();
        pen.setRenderingHint(RenderingHints.KEY_ANTIALIASING, RenderingHints.VALUE_ANTIALIAS_ON);
        draw(pen, id);
        pen.dispose();
        ByteArrayOutputStream out = new ByteArrayOutputStream();
        ImageIO.write(picture, "jpg", out);
        return out.toByteArray();
    }

    private static void draw(Graphics2D pen, String id) {
        float hue = (float)Chance.of("background", id);
        pen.setPaint(new GradientPaint(0, 0, Color.getHSBColor(hue, 0.45f, 0.95f), 0, SIZE,
            Color.getHSBColor(hue, 0.7f, 0.55f)));
        pen.fillRect(0, 0, SIZE, SIZE);

        Color hair = HAIR[Chance.below(HAIR.length, "hair", id)];
        boolean isLong = Chance.of("length", id) < 0.5;
        pen.setColor(hair);
        pen.fillOval(52, 32, 96, isLong ? 135 : 96);

        pen.setColor(Color.getHSBColor(hue + 0.45f, 0.6f, 0.75f));
        pen.fillRoundRect(30, 148, 140, 120, 90, 90);

        Color skin = SKIN[Chance.below(SKIN.length, "skin", id)];
        pen.setColor(skin.darker());
        pen.fillRoundRect(86, 118, 28, 44, 24, 24);
        pen.setColor(skin);
        pen.fillOval(62, 46, 76, 92);

        pen.setColor(hair);
        pen.fillArc(60, 36, 80, 66, Chance.below(40, "parting", id), 150);
        pen.setColor(new Color(0x2A2A33));
        pen.fillOval(81, 88, 9, 10);
        pen.fillOval(110, 88, 9, 10);
        pen.setStroke(new BasicStroke(4, BasicStroke.CAP_ROUND,
            BasicStroke.JOIN_ROUND));
        pen.setColor(new Color(0xA8433A));
        pen.drawArc(86, 96, 28, 24, 205, 130);
    }
}
