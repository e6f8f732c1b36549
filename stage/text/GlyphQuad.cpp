/*
 * Builds and changes the four corners of a character's quad. Positions count upwards and texture
 * rows downwards, so the bottom corners get the larger texture coordinate.
 */
#include "stage/text/GlyphQuad.h"

namespace stage {

Quad quadOf(const Glyph& glyph, const Texture& page, Vec2 topLeft, float pointsPerPixel)
{
    const float right = topLeft.x + glyph.rect.size.width * pointsPerPixel;
    const float bottom = topLeft.y - glyph.rect.size.height * pointsPerPixel;
    // Texture coordinates run from 0 to 1: a glyph from pixel 256 to 384 on a page 1024 wide spans
    // 0.25 to 0.375.
    const float perPixelX = 1 / static_cast<float>(page.getPixelWidth());
    const float perPixelY = 1 / static_cast<float>(page.getPixelHeight());
    const Vec2 first{glyph.rect.minX() * perPixelX, glyph.rect.minY() * perPixelY};
    const Vec2 last{glyph.rect.maxX() * perPixelX, glyph.rect.maxY() * perPixelY};
    return {{{topLeft.x, bottom}, {}, {first.x, last.y}},
            {{right, bottom}, {}, last},
            {topLeft, {}, first},
            {{right, topLeft.y}, {}, {last.x, first.y}}};
}

// Texture coordinates stay as they are, so the same character shows at the new place.
void moveQuad(Quad& quad, Vec2 distance)
{
    for (Vertex* corner : {&quad.bottomLeft, &quad.bottomRight, &quad.topLeft, &quad.topRight})
        corner->position += distance;
}

void colorQuad(Quad& quad, ColorF color)
{
    for (Vertex* corner : {&quad.bottomLeft, &quad.bottomRight, &quad.topLeft, &quad.topRight})
        corner->color = color;
}

}
