#pragma once

#include "stage/Node.h"
#include "stage/nodes/Sprite.h"
#include "stage/text/Fonts.h"
#include "stage/text/TextHolder.h"

#include <memory>
#include <string>
#include <vector>

namespace stage {

// A text in one of three kinds: a system font (a font file at a size in points), a bitmap font
// (".fnt") or a character map (a strip of cells). It accepts a text before it has a font. The
// anchor is its middle.
class Label: public Node, public TextHolder {
public:
    Label();
    ~Label() override;
    bool init() override;
    bool init(const std::string& text, const std::string& font, float size, Size box = {});

    // An unknown file gives the standard font; false when that is missing too.
    bool setSystemFont(const std::string& font, float size);
    // False when it can't be loaded. The file's pixels are shown at the content scale factor.
    bool setBitmapFont(const std::string& file);
    // Cell sizes in pixels; the cell of a character is its distance from the first one.
    virtual bool setCharMap(const std::string& file, int cellWidth, int cellHeight, int first);
    virtual bool setCharMap(Texture* texture, int cellWidth, int cellHeight, int first);

    void setString(const std::string& text) override;
    const std::string& getString() const override { return text; }

    void setAlignment(TextAlign align, TextVAlign vertical = TextVAlign::Top);
    // A box that the text is set into; a height of 0 grows with the lines.
    void setBox(Size box);
    Size getBox() const { return box; }
    void setBreaksOnlyAtSpaces(bool only);
    // Makes a text that is too large for its box smaller.
    void setShrinksToFit(bool shrinks);
    void setShadow(Color color, int opacity, Vec2 offset, float blurRadius);
    void setProgram(Program* program);
    Program* getProgram() const { return program.get(); }
    void setBlend(Blend blend) { this->blend = blend; }

    // Sizes are exact right after any change.
    Size getContentSize() const override;

    // The picture of a character, counting line breaks; its place, visibility, opacity, colour
    // and scale may be changed. Null where there is none, and always in a system font.
    Sprite* getLetter(int index);
    // The corners of every character in the label's space, to be moved after the layout.
    std::vector<Quad>& getQuads();
    Font* getFont() const { return font.get(); }

    void setColor(Color color) override; // of all letters too

    void draw(Canvas& canvas) override;

protected:
    // Lays the characters out. Runs once for every changed text or font, before anyone reads the
    // size; overrides run the base first and may then move quads and set the size.
    virtual void updateContent();
    void refresh() const; // runs updateContent when something has changed
    void settle() const override { refresh(); }

    bool wraps = true; // at the box's width
    // The bottom left corners of the first character and of the one that would follow the last.
    Vec2 start;
    Vec2 end;
    float getLineHeight() const; // points

private:
    struct Layout;
    struct Shadow {
        bool shown = false;
        ColorF color;
        Vec2 offset;
        float blurRadius = 0;
    };
    void setFont(Font* font, const std::string& systemFont, float size);
    void chooseSystemFont(float size);
    void breakLines();
    void shrinkToBox();
    void placeCharacters();
    void placeShadow();
    void placeLetters();

    std::unique_ptr<Layout> layout;
    std::string text;
    Ref<Font> font;
    std::string systemFont; // the file, while the font is one
    float systemSize = 0; // points
    float windowScale = 0; // that the system font was chosen for
    Ref<Program> program;
    Blend blend = Blend::Normal;
    Size box;
    TextAlign align = TextAlign::Left;
    TextVAlign verticalAlign = TextVAlign::Top;
    bool splitsWords = true;
    bool shrinks = false;
    Shadow shadow;
    bool stale = false;
};

}
