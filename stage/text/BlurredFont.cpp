/*
 * Makes soft copies of another font's glyphs on demand and keeps them in an atlas. find cuts the
 * sharp glyph's opacity out of its page, blurs and places it, and remembers the result. init has
 * to come first, with a font that already knows its line height.
 */
#include "stage/text/BlurredFont.h"

namespace stage {

namespace {

// The opacity of a character in its texture, with room around it.
GlyphPicture cutOut(const Texture& page, const Rect& rect, int margin)
{
    const int width = static_cast<int>(rect.size.width);
    const int height = static_cast<int>(rect.size.height);
    GlyphPicture picture{width + 2 * margin, height + 2 * margin, {}};
    // The new elements are 0, so the margin starts out transparent.
    picture.alpha.resize(static_cast<std::size_t>(picture.width) * picture.height);
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            const int column = static_cast<int>(rect.origin.x) + x;
            const int row = static_cast<int>(rect.origin.y) + y;
            picture.alpha[static_cast<std::size_t>(y + margin) * picture.width + x + margin]
                = page.alphaAt(column, row);
        }
    }
    return picture;
}

// Each pixel of a row or column becomes the mean of its neighbourhood.
void blurLine(std::uint8_t* pixels, int count, int stride, int radius,
              std::vector<std::uint8_t>& line)
{
    // The sums need the old values, which the loop below overwrites in pixels.
    line.resize(count);
    for (int i = 0; i < count; ++i)
        line[i] = pixels[static_cast<std::ptrdiff_t>(i) * stride];
    const int window = 2 * radius + 1;
    int sum = 0;
    for (int i = -radius; i < count + radius; ++i) {
        if (i + radius < count && i + radius >= 0)
            sum += line[i + radius];
        if (i - radius - 1 >= 0 && i - radius - 1 < count)
            sum -= line[i - radius - 1];
        if (i >= 0 && i < count)
            pixels[static_cast<std::ptrdiff_t>(i) * stride]
                = static_cast<std::uint8_t>((sum + window / 2) / window);
    }
}

}

bool BlurredFont::init(Font* sharp, int radiusInPixels, GlyphAtlas* atlas)
{
    this->sharp = sharp;
    radius = radiusInPixels;
    this->atlas = atlas;
    lineHeight = sharp->getLineHeight();
    baseline = sharp->getBaseline();
    return true;
}

BlurredFont::~BlurredFont()
{
    // A glyph with a rectangle holds a place in the atlas; blank ones and those that found no room
    // hold none to give back.
    for (const auto& [character, glyph] : glyphs)
        if (!glyph.rect.isEmpty())
            atlas->remove(glyph.page);
}

const Glyph* BlurredFont::find(char32_t character)
{
    const auto known = glyphs.find(character);
    if (known != glyphs.end())
        return &known->second;
    const Glyph* original = sharp->find(character);
    if (!original)
        return nullptr;

    // Stored before the work, so blank glyphs and those without room are remembered too and not
    // tried again.
    Glyph& glyph = glyphs[character];
    glyph.advance = original->advance;
    const Texture* page = sharp->getPage(original->page);
    if (original->rect.isEmpty() || !page)
        return &glyph;

    // Three passes of half the radius look like a soft round brush.
    const int reach = (radius + 1) / 2;
    // A pass spreads the glyph by reach, three by this margin: radius 5 gives a reach of 3 and a
    // margin of 9.
    const int margin = 3 * reach;
    GlyphPicture picture = cutOut(*page, original->rect, margin);
    std::vector<std::uint8_t> line;
    for (int pass = 0; pass < 3; ++pass) {
        // Rows first, then columns: together they give the mean over a square.
        for (int y = 0; y < picture.height; ++y)
            blurLine(&picture.alpha[static_cast<std::size_t>(y) * picture.width], picture.width, 1,
                     reach, line);
        for (int x = 0; x < picture.width; ++x)
            blurLine(&picture.alpha[x], picture.height, picture.width, reach, line);
    }
    const GlyphAtlas::Place place = atlas->add(picture);
    if (place.page < 0)
        return &glyph;
    glyph.page = place.page;
    glyph.rect = place.rect;
    // The picture grew by the margin at the left and the top, so it moves back by as much to stay
    // centered on the sharp one.
    glyph.offset = original->offset - Vec2{static_cast<float>(margin), static_cast<float>(margin)};
    return &glyph;
}

}
