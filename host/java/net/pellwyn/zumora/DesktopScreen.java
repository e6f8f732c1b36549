package net.pellwyn.zumora;

import java.awt.BorderLayout;
import java.awt.Color;
import java.awt.Component;
import java.awt.Dimension;
import java.awt.FlowLayout;
import java.awt.Font;
import java.awt.GraphicsEnvironment;
import java.awt.Rectangle;
import java.awt.event.WindowAdapter;
import java.awt.event.WindowEvent;
import java.io.IOException;
import java.util.List;
import java.util.function.Consumer;
import java.util.function.IntConsumer;
import javax.swing.BorderFactory;
import javax.swing.Box;
import javax.swing.JButton;
import javax.swing.JComponent;
import javax.swing.JDialog;
import javax.swing.JFrame;
import javax.swing.JLabel;
import javax.swing.JPanel;
import javax.swing.JProgressBar;
import javax.swing.JTextArea;
import javax.swing.JTextField;
import javax.swing.JWindow;
import javax.swing.KeyStroke;
import javax.swing.SwingUtilities;

// The phone's own windows on a desktop.
final class DesktopScreen implements Screen {
    private static final Color NIGHT = new Color(0x141B3C);
    private static final Color EVENING = new Color(0x26305F);
    private static final Color GOLD = new Color(0xF2C14E);
    private static final Color PAPER = new Color(0xF4F1E8);
    private static final int WIDTH = 380;

    // Touched on the thread of the windows only.
    private JWindow closeButton;
    private JWindow spinner;

    @Override
    public void ask(Question question, Answer answer) {
        SwingUtilities.invokeLater(() -> open(question, answer));
    }

    @Override
    public void choose(String call, Question question, Consumer<String> answer) {
        ask(question, (button, text) -> answer.accept(question.buttons().get(button)));
    }

    @Override
    public void showCloseButton(Runnable pressed) {
        SwingUtilities.invokeLater(() -> {
            if (closeButton != null)
                closeButton.dispose();
            closeButton = pressed == null ? null : floating(button("\u2715 Close", true, pressed));
            if (closeButton != null) {
                Rectangle screen = GraphicsEnvironment.getLocalGraphicsEnvironment()
                    .getMaximumWindowBounds();
                closeButton.setLocation(screen.x + screen.width - closeButton.getWidth() - 24,
                    screen.y + 24);
                closeButton.setVisible(true);
            }
        });
    }

    @Override
    public void showSpinner(boolean shown) {
        SwingUtilities.invokeLater(() -> {
            if (spinner == null) {
                JProgressBar bar = new JProgressBar();
                bar.setIndeterminate(true);
                spinner = floating(bar);
                spinner.setLocationRelativeTo(null);
            }
            spinner.setVisible(shown);
        });
    }

    @Override
    public void remind(String message) {
        try {
            new ProcessBuilder("notify-send", "--", "Zumora Dovel", message).start();
        } catch (IOException nobodyToShowIt) {
            System.err.println("Reminder: " + message);
        }
    }

    private static void open(Question question, Answer answer) {
        JDialog dialog = new JDialog((JFrame)null, question.title());
        JTextField field = question.hint() == null ? null : new JTextField();
        IntConsumer press = button -> {
            if (!dialog.isDisplayable())
                return; // a second press of the same alert
            dialog.dispose();
            answer.give(button, field == null ? "" : field.getText());
        };
        JPanel content = new JPanel(new BorderLayout(0, 16));
        content.setBackground(NIGHT);
        content.setBorder(BorderFactory.createEmptyBorder(22, 26, 20, 26));
        content.add(texts(question, field), BorderLayout.CENTER);
        content.add(buttons(question.buttons(), press, dialog), BorderLayout.SOUTH);
        dialog.setContentPane(content);

        // Whoever closes the window says no, which is always the first button.
        dialog.setDefaultCloseOperation(JDialog.DO_NOTHING_ON_CLOSE);
        dialog.addWindowListener(new WindowAdapter() {
            @Override
            public void windowClosing(WindowEvent event) {
                press.accept(0);
            }
        });
        dialog.getRootPane().registerKeyboardAction(event -> press.accept(0),
            KeyStroke.getKeyStroke("ESCAPE"), JComponent.WHEN_IN_FOCUSED_WINDOW);
        dialog.setAlwaysOnTop(true);
        dialog.setResizable(false);
        dialog.pack();
        dialog.setLocationRelativeTo(null);
        dialog.setVisible(true);
    }

    private static Component texts(Question question, JTextField field) {
        Box texts = Box.createVerticalBox();
        if (!question.title().isEmpty()) {
            JLabel title = new JLabel(question.title());
            title.putClientProperty("html.disable", true);
            title.setFont(title.getFont().deriveFont(Font.BOLD, 18f));
            title.setForeground(GOLD);
            add(texts, title);
        }
        JTextArea message = new JTextArea(question.message());
        message.setFont(new JLabel().getFont().deriveFont(Font.PLAIN, 14f));
        message.setForeground(PAPER);
        message.setOpaque(false);
        message.setEditable(false);
        message.setFocusable(false);
        message.setLineWrap(true);
        message.setWrapStyleWord(true);
        message.setSize(WIDTH, Short.MAX_VALUE); // its height follows from its width
        message.setPreferredSize(new Dimension(WIDTH, message.getPreferredSize().height));
        add(texts, message);
        if (field != null) {
            JLabel hint = new JLabel(question.hint());
            hint.putClientProperty("html.disable", true);
            hint.setFont(message.getFont());
            hint.setForeground(PAPER.darker());
            add(texts, hint);
            field.setFont(message.getFont());
            field.setForeground(PAPER);
            field.setCaretColor(PAPER);
            field.setBackground(EVENING);
            field.setBorder(BorderFactory.createEmptyBorder(8, 10, 8, 10));
            add(texts, field);
        }
        return texts;
    }

    private static void add(Box texts, JComponent text) {
        text.setAlignmentX(Component.LEFT_ALIGNMENT);
        texts.add(text);
        texts.add(Box.createVerticalStrut(8));
    }

    private static Component buttons(List<String> titles, IntConsumer press, JDialog dialog) {
        JPanel row = new JPanel(new FlowLayout(FlowLayout.RIGHT, 10, 0));
        row.setBorder(BorderFactory.createEmptyBorder(0, 0, 0, -10)); // the last gap
        row.setOpaque(false);
        for (int i = 0; i < titles.size(); i++) {
            int index = i;
            boolean goesOn = i == titles.size() - 1;
            JButton button = button(titles.get(i), goesOn, () -> press.accept(index));
            row.add(button);
            if (goesOn)
                dialog.getRootPane().setDefaultButton(button);
        }
        return row;
    }

    private static JButton button(String title, boolean goesOn, Runnable pressed) {
        JButton button = new JButton(title);
        button.putClientProperty("html.disable", true);
        button.setFont(button.getFont().deriveFont(Font.BOLD, 14f));
        button.setForeground(goesOn ? NIGHT : PAPER);
        button.setBackground(goesOn ? GOLD : EVENING);
        button.setBorder(BorderFactory.createEmptyBorder(9, 20, 9, 20));
        button.setFocusPainted(false);
        button.addActionListener(event -> pressed.run());
        return button;
    }

    private static JWindow floating(Component content) {
        JWindow window = new JWindow();
        window.add(content);
        window.setAlwaysOnTop(true);
        window.pack();
        return window;
    }
}
