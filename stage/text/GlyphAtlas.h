#pragma once

#include "stage/Counted.h"
#include "stage/Geometry.h"
#include "stage/drawing/Texture.h"

#include <cstdint>
#include <vector>

namespace stage {

// The opacity of a character's pixels; rows from the top.
struct GlyphPicture {
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> alpha;
};

// Pictures of characters, packed into a few textures that all font files and sizes share, so that
// neighbouring texts leave in one draw call.
//
// A page lives as long as one of its pictures is in use; then its room is given out anew.
class GlyphAtlas: public Counted {
public:
    static constexpr int pageSize = 1024;

    struct Place {
        int page = -1; // none: the picture is larger than a page
        Rect rect; // pixels from the texture's top left
    };
    Place add(const GlyphPicture& picture);
    void remove(int page);
    Texture* getTexture(int page) const;

private:
    // Pictures of about one height side by side.
    struct Shelf {
        int top = 0;
        int height = 0;
        int used = 0;
    };
    struct Page {
        Ref<Texture> texture;
        std::vector<Shelf> shelves;
        int pictures = 0;
    };
    static bool findRoom(Page& page, int width, int height, int& x, int& y);

    std::vector<Page> pages;
};

}
