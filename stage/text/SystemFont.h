#pragma once

#include "stage/text/FontFile.h"
#include "stage/text/Fonts.h"
#include "stage/text/GlyphAtlas.h"

#include <functional>
#include <memory>
#include <unordered_map>

namespace stage {

// A font file at one size. Characters are drawn into the shared atlas when a text first needs
// them. Advances are those of the outlines, so a text is as wide at every window size.
class SystemFont: public Font {
public:
    // Gives the font for characters that this one lacks, or null; a bold one beside a bold font.
    using Substitute = std::function<Font*(bool bold)>;
    // A font file without a bold form of its own can be drawn bolder.
    bool init(std::shared_ptr<FontFile> file, float pixels, bool bolder, GlyphAtlas* atlas,
              Substitute substitute);
    ~SystemFont() override;
    // For a font whose signs, such as a bullet, don't go with Latin letters: those of the
    // substitute come first.
    void borrowSigns() { borrowsSigns = true; }

    const Glyph* find(char32_t character) override;
    float getKerning(char32_t before, char32_t after) const override;
    Texture* getPage(int page) const override { return atlas->getTexture(page); }

private:
    bool draw(char32_t character, Glyph& glyph);
    bool borrow(char32_t character, Glyph& glyph);

    struct Entry {
        bool defined = false;
        Glyph glyph;
    };
    std::shared_ptr<FontFile> file;
    bool bolder = false;
    bool borrowsSigns = false;
    Ref<GlyphAtlas> atlas;
    std::vector<int> usedPages; // one for each picture of its own
    Substitute substitute;
    Ref<Font> lender; // holds the borrowed characters
    std::unordered_map<char32_t, Entry> entries;
};

}
