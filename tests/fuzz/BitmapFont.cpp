/*
 * Uses one input twice, first as a font description and then as the text that is broken into lines
 * with that font, so odd glyphs and kerning meet odd characters.
 */
#include "stage/text/BitmapFont.h"

#include "stage/text/TextLines.h"

#include <cmath>
#include <cstdlib>

namespace {

// What a damaged file says, without its picture.
class ReadFont: public stage::Font {
public:
    explicit ReadFont(std::string_view text): description(stage::BitmapFont::read(text)) {}
    const stage::Glyph* find(char32_t character) override
    {
        const auto found = description.glyphs.find(character);
        return found == description.glyphs.end() ? nullptr : &found->second;
    }
    float getKerning(char32_t before, char32_t after) const override
    {
        const auto found = description.kerning.find(stage::BitmapFont::pairOf(before, after));
        return found == description.kerning.end() ? 0 : found->second;
    }
    stage::Texture* getPage(int) const override { return nullptr; }

private:
    stage::BitmapFont::Description description;
};

}

// Any text must fall into lines in any font that was read.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size)
{
    const stage::Ref<stage::Font> font(new ReadFont({data, size}));
    stage::TextLines lines;
    lines.set(std::string(data, size), *font);
    lines.breakBy({100, true});
    lines.breakBy({100, false});
    // An infinite or NaN number from the font spreads through the sums it enters, so the total
    // width can reveal it. Aborting is what the fuzzer records as a failure.
    if (!std::isfinite(lines.getWidth()))
        std::abort();
    return 0;
}
