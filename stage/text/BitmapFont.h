#pragma once

#include "stage/text/Fonts.h"

#include <string>
#include <string_view>
#include <unordered_map>

namespace stage {

// A drawn font: a ".fnt" text that says where each character lies in a picture.
class BitmapFont: public Font {
public:
    // What the text of a ".fnt" file says. Lines that make no sense are left out.
    struct Description {
        std::string picture;
        float lineHeight = 0;
        float baseline = 0;
        std::unordered_map<char32_t, Glyph> glyphs;
        std::unordered_map<std::uint64_t, float> kerning;
        std::int64_t missing = 0; // of the characters that the text announces
    };
    static Description read(std::string_view text);
    static std::uint64_t pairOf(char32_t before, char32_t after)
    {
        return static_cast<std::uint64_t>(before) << 32 | after;
    }

    // False for a file that can't be read or names no characters.
    bool init(const std::string& file);

    const Glyph* find(char32_t character) override;
    float getKerning(char32_t before, char32_t after) const override;
    Texture* getPage(int) const override { return picture.get(); }

private:
    Description description;
    Ref<Texture> picture;
};

}
