/*
 * Packs pictures onto shelves, rows of similar height that fill from the left. findRoom reserves a
 * place, add copies the picture there and counts it, and remove counts down until the whole page
 * is released. The room of a single removed picture stays taken while others on its page are in
 * use. A page keeps its index for good, because glyphs refer to it by number.
 */
#include "stage/text/GlyphAtlas.h"

#include <algorithm>

namespace stage {

namespace {

constexpr int gap = 2; // empty pixels between pictures, so that none shows at another's edge
constexpr int shelfStep = 4;

// White everywhere: edges that are blended between pixels stay white.
Image blankImage(int width, int height)
{
    Image image{width, height, {}};
    image.pixels.assign(static_cast<std::size_t>(width) * height * 4, 255);
    for (std::size_t i = 3; i < image.pixels.size(); i += 4)
        image.pixels[i] = 0;
    return image;
}

}

bool GlyphAtlas::findRoom(Page& page, int width, int height, int& x, int& y)
{
    // Rounded up to a multiple of 4, so that pictures 13 and 16 pixels high both look for a shelf
    // of 16.
    const int shelfHeight = (height + shelfStep - 1) / shelfStep * shelfStep;
    Shelf* best = nullptr;
    int bottom = gap;
    for (Shelf& shelf : page.shelves) {
        bottom = shelf.top + shelf.height + gap;
        // A shelf may be up to half as high again, so 16 accepts up to 24; the lowest that fits
        // wins, to waste little room.
        const bool fits = shelf.height >= shelfHeight && shelf.height <= shelfHeight * 3 / 2
            && shelf.used + width + gap <= pageSize;
        if (fits && (!best || shelf.height < best->height))
            best = &shelf;
    }
    if (!best) {
        if (bottom + shelfHeight + gap > pageSize)
            return false;
        best = &page.shelves.emplace_back(Shelf{bottom, shelfHeight, gap});
    }
    x = best->used;
    y = best->top;
    best->used += width + gap;
    return true;
}

GlyphAtlas::Place GlyphAtlas::add(const GlyphPicture& picture)
{
    // Counts the gaps and the rounding of the height, so a picture of up to 1016 pixels a side is
    // sure to fit a new page and a larger one never costs a page.
    if (std::max(picture.width, picture.height) + 2 * gap + shelfStep > pageSize)
        return {};

    int x = 0;
    int y = 0;
    auto page = std::find_if(pages.begin(), pages.end(), [&](Page& page) {
        return page.texture && findRoom(page, picture.width, picture.height, x, y);
    });
    if (page == pages.end()) {
        // An emptied page is used again before the list grows.
        page = std::find_if(pages.begin(), pages.end(),
                            [](const Page& page) { return !page.texture; });
        if (page == pages.end())
            page = pages.emplace(pages.end());
        page->texture = create<Texture>(blankImage(pageSize, pageSize));
        if (!page->texture || !findRoom(*page, picture.width, picture.height, x, y))
            return {};
    }

    Image image = blankImage(picture.width, picture.height);
    for (std::size_t i = 0; i < picture.alpha.size(); ++i)
        image.pixels[i * 4 + 3] = picture.alpha[i];
    page->texture->write(image, x, y);
    ++page->pictures;
    return {static_cast<int>(page - pages.begin()),
            Rect(static_cast<float>(x), static_cast<float>(y), static_cast<float>(picture.width),
                 static_cast<float>(picture.height))};
}

void GlyphAtlas::remove(int page)
{
    // Releases the texture and the shelves but leaves the slot, as erasing it would shift the
    // index of later pages.
    if (--pages[page].pictures == 0)
        pages[page] = {};
}

Texture* GlyphAtlas::getTexture(int page) const
{
    return page >= 0 && page < static_cast<int>(pages.size()) ? pages[page].texture.get() : nullptr;
}

}
