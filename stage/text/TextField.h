#pragma once

#include "stage/text/Label.h"

namespace stage {

class TextField;

// Hears what happens to a text field and may refuse it by answering false.
class TextFieldDelegate {
public:
    virtual ~TextFieldDelegate() = default;
    virtual bool keyboardAttached(TextField*) { return true; }
    virtual bool keyboardDetached(TextField*) { return true; }
    // Before the text changes.
    virtual bool textInserted(TextField*, const std::string& /*text*/) { return true; }
    virtual bool textDeleted(TextField*, const std::string& /*text*/) { return true; }
    virtual bool fieldDrawn(TextField*) { return true; }
};

// A line or box of text that the player types. The placeholder shows while it is empty and is
// never its text. One field has the keyboard at a time.
class TextField: public Label {
public:
    using Label::init;
    bool init(const std::string& placeholder, const std::string& font, float size, Size box);
    ~TextField() override;

    void setString(const std::string& text) override; // tells no delegate
    const std::string& getString() const override { return typed; }
    void setTextColor(Color color);
    void setCursorShown(bool shown) { cursorShown = shown; } // while it has the keyboard
    void setDelegate(TextFieldDelegate* delegate) { this->delegate = delegate; }
    // Enter makes a new line, or ends the typing.
    void setMultiline(bool lines);

    bool attachKeyboard();
    bool detachKeyboard();
    bool hasKeyboard() const;

    // From the view.
    void insertText(const std::string& text);
    void deleteBackward(); // one whole character

    void update(float seconds) override;
    void draw(Canvas& canvas) override;

protected:
    void updateContent() override;

private:
    void showText();
    void drawCursor(Canvas& canvas);
    std::string typed;
    std::string placeholder;
    Color textColor = Color::white;
    Color placeholderColor = Color::gray;
    bool cursorShown = false;
    bool multiline = false;
    float cursorTime = 0;
    TextFieldDelegate* delegate = nullptr;
};

}
