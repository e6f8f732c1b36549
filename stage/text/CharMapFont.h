#pragma once

#include "stage/text/Fonts.h"

#include <vector>

namespace stage {

// A texture of equal cells in rows from the top left; the first cell is the first character.
class CharMapFont: public Font {
public:
    // Cell sizes in pixels. False without a texture or when no cell fits into it.
    bool init(Texture* texture, int cellWidth, int cellHeight, int first);

    const Glyph* find(char32_t character) override;
    float getKerning(char32_t, char32_t) const override { return 0; }
    Texture* getPage(int) const override { return texture.get(); }

private:
    Ref<Texture> texture;
    char32_t first = 0;
    std::vector<Glyph> cells;
};

}
