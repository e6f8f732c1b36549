/*
 * Turns a text into one quad for each character, all in one row, and hands them to the canvas in a
 * single call. setString rebuilds the quads; draw only colours them, so a new colour needs no new
 * layout.
 */
#include "stage/text/CharMapLabel.h"

#include "stage/device/View.h"
#include "stage/text/GlyphQuad.h"

namespace stage {

CharMapLabel::CharMapLabel() { anchor = {0.5f, 0.5f}; }

bool CharMapLabel::init(const std::string& text, const std::string& file, int cellWidth,
                        int cellHeight, int first)
{
    return init(text, textures().get(file), cellWidth, cellHeight, first);
}

bool CharMapLabel::init(const std::string& text, Texture* texture, int cellWidth, int cellHeight,
                        int first)
{
    const float factor = view().getContentScaleFactor();
    const auto pixels
        = [factor](int points) { return static_cast<int>(static_cast<float>(points) * factor); };
    font = create<CharMapFont>(texture, pixels(cellWidth), pixels(cellHeight), first);
    if (!font || !Node::init())
        return false;
    // Needed before setString, which places the quads by these sizes.
    this->cellWidth = static_cast<float>(cellWidth);
    this->cellHeight = static_cast<float>(cellHeight);
    setString(text);
    return true;
}

void CharMapLabel::setString(const std::string& text)
{
    this->text = text;
    updateAtlasValues();
    contentSize = {static_cast<float>(quads.size()) * cellWidth, cellHeight};
}

void CharMapLabel::updateAtlasValues()
{
    quads.clear();
    if (!font)
        return;
    // Taken from the font because its cells were cut to whole pixels: 15 points at a factor of 1.5
    // are 22 pixels, and each is drawn 15/22 points high.
    const float pointsPerPixel = cellHeight / font->getLineHeight();
    for (const char32_t character : decodeUtf8(text)) {
        // Added before the lookup, so an unknown character leaves an empty quad and those after it
        // keep their places.
        Quad& quad = quads.emplace_back();
        const Glyph* glyph = font->find(character);
        if (!glyph)
            continue;
        const Vec2 corner{static_cast<float>(quads.size() - 1) * cellWidth, cellHeight};
        const Vec2 inset{glyph->offset.x * pointsPerPixel, -glyph->offset.y * pointsPerPixel};
        quad = quadOf(*glyph, *font->getPage(0), corner + inset, pointsPerPixel);
    }
}

void CharMapLabel::draw(Canvas& canvas)
{
    if (quads.empty())
        return;
    for (Quad& quad : quads)
        colorQuad(quad, getColor());
    canvas.addQuads(quads, {.texture = font->getPage(0), .program = program.get()});
}

}
