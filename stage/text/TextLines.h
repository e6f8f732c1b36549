#pragma once

#include "stage/text/Fonts.h"

#include <string>
#include <vector>

namespace stage {

// How a text falls into lines. All lengths are pixels of the font.
class TextLines {
public:
    struct Rules {
        float width = 0; // 0: only line breaks in the text end a line
        bool splitsWords = true; // where a word alone is too wide
    };
    struct Line {
        int first = 0;
        int end = 0; // the character after the last one that counts
        float width = 0;
    };

    void set(const std::string& text, Font& font);
    // Breaks the text anew, for instance for another width.
    void breakBy(const Rules& rules);

    const std::u32string& getCharacters() const { return characters; }
    // Null for characters that show nothing.
    const Glyph* getGlyph(int character) const { return glyphs[character]; }
    // The pen's way from the start of the text, as if it were one line.
    float getPen(int character) const { return pens[character]; }
    const std::vector<Line>& getLines() const { return lines; }
    float getWidth() const { return widest; }

private:
    void endLine(int first, int end);

    std::u32string characters;
    std::vector<const Glyph*> glyphs;
    std::vector<float> pens; // one more than there are characters
    std::vector<Line> lines;
    float widest = 0;
};

}
