/*
 * Cuts a texture into a grid once, in init, so that find is only an index into finished cells.
 */
#include "stage/text/CharMapFont.h"

#include "stage/drawing/Texture.h"

namespace stage {

bool CharMapFont::init(Texture* texture, int cellWidth, int cellHeight, int first)
{
    if (!texture || cellWidth <= 0 || cellHeight <= 0 || first < 0)
        return false;
    const Size size = texture->getContentSizeInPixels();
    // Whole division leaves out a part cell at the right or bottom edge: 100 pixels in cells of 32
    // give 3 columns.
    const int columns = static_cast<int>(size.width) / cellWidth;
    const int rows = static_cast<int>(size.height) / cellHeight;
    if (columns == 0 || rows == 0)
        return false;

    this->texture = texture;
    this->first = first;
    lineHeight = baseline = static_cast<float>(cellHeight);
    const float width = static_cast<float>(cellWidth);
    cells.resize(static_cast<std::size_t>(columns) * rows);
    for (int i = 0; i < columns * rows; ++i) {
        // Cells touch: half a pixel less on every edge keeps the neighbours out of sight.
        cells[i].offset = {0.5f, 0.5f};
        cells[i].rect
            = Rect(static_cast<float>(i % columns) * width + 0.5f,
                   static_cast<float>(i / columns) * lineHeight + 0.5f, width - 1, lineHeight - 1);
        cells[i].advance = width;
    }
    return true;
}

const Glyph* CharMapFont::find(char32_t character)
{
    // A character below first wraps round here, hence the test against first as well. With first
    // 48 and 16 cells, 53 is cell 5 and 64 is already past the end.
    const std::size_t cell = character - first;
    return character >= first && cell < cells.size() ? &cells[cell] : nullptr;
}

}
