#pragma once

#include "stage/text/Fonts.h"
#include "stage/text/GlyphAtlas.h"

#include <unordered_map>

namespace stage {

// The characters of another font out of focus, for soft shadows. Each lies where the sharp one
// does.
class BlurredFont: public Font {
public:
    bool init(Font* sharp, int radiusInPixels, GlyphAtlas* atlas);
    ~BlurredFont() override;

    const Glyph* find(char32_t character) override;
    float getKerning(char32_t before, char32_t after) const override
    {
        return sharp->getKerning(before, after);
    }
    Texture* getPage(int page) const override { return atlas->getTexture(page); }

private:
    Ref<Font> sharp;
    int radius = 0;
    Ref<GlyphAtlas> atlas;
    std::unordered_map<char32_t, Glyph> glyphs;
};

}
