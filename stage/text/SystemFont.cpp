/*
 * Draws the characters of a font file with FreeType into a shared atlas and caches each result.
 * find fills the cache through draw and borrow; borrow copies from a second font, which substitute
 * hands over when it is first needed. The pictures of both lie in one atlas, and each font gives
 * back those that it drew itself.
 */
#include "stage/text/SystemFont.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include <cmath>

namespace stage {

namespace {

constexpr float fixed6 = 64; // FreeType's 26.6 numbers
constexpr float fixed16 = 65536;
constexpr float boldness = 0.025f; // of the font's size
constexpr char32_t firstEastAsianLetter = 0x2e80;

GlyphPicture copyOf(const FT_Bitmap& bitmap)
{
    GlyphPicture picture{static_cast<int>(bitmap.width), static_cast<int>(bitmap.rows), {}};
    for (int row = 0; row < picture.height; ++row) {
        const unsigned char* start
            = bitmap.buffer + static_cast<std::ptrdiff_t>(row) * bitmap.pitch;
        picture.alpha.insert(picture.alpha.end(), start, start + picture.width);
    }
    return picture;
}

}

bool SystemFont::init(std::shared_ptr<FontFile> file, float pixels, bool bolder, GlyphAtlas* atlas,
                      Substitute substitute)
{
    this->file = std::move(file);
    size = pixels;
    this->bolder = bolder;
    this->atlas = atlas;
    this->substitute = std::move(substitute);
    const FT_Face face = this->file->at(size);
    // Turns design units into pixels: size 32 with 2048 units per em gives 1/64, so a height of
    // 2400 becomes 37.5.
    const float perUnit = size / static_cast<float>(face->units_per_EM);
    lineHeight = static_cast<float>(face->height) * perUnit;
    baseline = static_cast<float>(face->ascender) * perUnit;
    return true;
}

SystemFont::~SystemFont()
{
    // A page is listed once per picture, so it is removed as often as it was added to.
    for (const int page : usedPages)
        atlas->remove(page);
}

const Glyph* SystemFont::find(char32_t character)
{
    const auto [found, isNew] = entries.try_emplace(character);
    Entry& entry = found->second;
    if (isNew) {
        const bool borrowsFirst = borrowsSigns && character < firstEastAsianLetter;
        // A failure is cached too, so a missing character is searched for once. The map leaves its
        // entries in place as it grows, which the returned pointers rely on.
        entry.defined = (borrowsFirst && borrow(character, entry.glyph))
            || draw(character, entry.glyph) || borrow(character, entry.glyph);
    }
    return entry.defined ? &entry.glyph : nullptr;
}

bool SystemFont::draw(char32_t character, Glyph& glyph)
{
    const FT_Face face = file->at(size);
    const FT_UInt index = FT_Get_Char_Index(face, character);
    if (index == 0 || FT_Load_Glyph(face, index, FT_LOAD_TARGET_LIGHT) != 0)
        return false;
    const FT_GlyphSlot slot = face->glyph;
    // Comes before the rendering because it changes the outline. At size 40 the strength is 40 *
    // 0.025 * 64 = 64, one pixel.
    if (bolder && slot->format == FT_GLYPH_FORMAT_OUTLINE)
        FT_Outline_Embolden(&slot->outline, std::lround(size * boldness * fixed6));
    if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0)
        return false;

    glyph.advance = static_cast<float>(slot->linearHoriAdvance) / fixed16;
    // A blank has an advance but no picture. It still counts as defined, or find would go on to
    // borrow it.
    if (slot->bitmap.width == 0 || slot->bitmap.rows == 0
        || slot->bitmap.pixel_mode != FT_PIXEL_MODE_GRAY)
        return true;
    const GlyphAtlas::Place place = atlas->add(copyOf(slot->bitmap));
    if (place.page < 0)
        return true;
    usedPages.push_back(place.page);
    glyph.page = place.page;
    glyph.rect = place.rect;
    // Counted down from the top of the line: a baseline of 30.4 rounds to 30, and a picture that
    // reaches 22 above it starts at 8.
    glyph.offset = {static_cast<float>(slot->bitmap_left),
                    std::round(baseline) - static_cast<float>(slot->bitmap_top)};
    return true;
}

bool SystemFont::borrow(char32_t character, Glyph& glyph)
{
    if (!lender && substitute)
        lender = substitute(bolder || file->at(size)->style_flags & FT_STYLE_FLAG_BOLD);
    const Glyph* other = lender ? lender->find(character) : nullptr;
    if (!other)
        return false;
    glyph = *other; // its page is one of the same atlas
    // Moves the character onto this font's baseline: with 30 here and 34 in the lender it goes up
    // by 4.
    glyph.offset.y += std::round(baseline) - std::round(lender->getBaseline());
    return true;
}

float SystemFont::getKerning(char32_t before, char32_t after) const
{
    const FT_Face face = file->at(size);
    if (!FT_HAS_KERNING(face))
        return 0;
    FT_Vector distance{};
    FT_Get_Kerning(face, FT_Get_Char_Index(face, before), FT_Get_Char_Index(face, after),
                   FT_KERNING_UNFITTED, &distance);
    return static_cast<float>(distance.x) / fixed6;
}

}
