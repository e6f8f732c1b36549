/*
 * Follows a world point back to the pixel drawn there. The point goes into the node's space,
 * becomes a fraction of the sprite's quad, and is carried over to the quad's texture corners,
 * which give a column and a row of the image.
 */
#include "ui/gestures/HitTest.h"

#include "stage/nodes/Sprite.h"

#include <algorithm>

namespace {

// Where `at` lies between two corners, from 0 to 1.
float fraction(float at, float from, float to) { return (at - from) / (to - from); }

// A place of 1 would be one past the end: with a size of 64 it gives 64, which is held to 63. The
// size must be at least 1.
int pixel(float place, int size)
{
    return std::clamp(static_cast<int>(place * static_cast<float>(size)), 0, size - 1);
}

}

bool hitTest(const stage::Sprite* sprite, stage::Vec2 point, std::uint8_t channel,
             std::uint8_t threshold)
{
    const stage::Texture* const texture = sprite->getTexture();
    if (!texture || sprite->getTextureRect().isEmpty())
        return false;
    const stage::Quad quad = sprite->getQuad();
    const stage::Vec2 inNode = sprite->toNode(point);
    const float x = fraction(inNode.x, quad.bottomLeft.position.x, quad.topRight.position.x);
    const float y = fraction(inNode.y, quad.bottomLeft.position.y, quad.topRight.position.y);
    // A quad without extent makes fraction divide by 0, and neither infinity nor NaN passes both
    // comparisons.
    const bool isInside = x >= 0 && x <= 1 && y >= 0 && y <= 1; // not where its scale is 0
    if (!isInside)
        return false;

    const stage::Vec2 start = quad.bottomLeft.texture;
    // Walks along the two texture edges from the bottom left corner, so a region that lies turned
    // or mirrored in its texture is read correctly too.
    const stage::Vec2 place
        = start + (quad.bottomRight.texture - start) * x + (quad.topLeft.texture - start) * y;
    const stage::Image& image = texture->getImage();
    const int column = pixel(place.x, image.width);
    const int row = pixel(place.y, image.height);
    const std::uint8_t* const rgba
        = &image.pixels[(static_cast<std::size_t>(row) * image.width + column) * 4];
    // Colours count as they are drawn: multiplied by their opacity.
    const int seen = channel == 3 ? rgba[3] : rgba[channel] * rgba[3] / 255;
    // Red 200 at alpha 128 counts as 100, which a threshold of 100 still refuses.
    return seen > threshold;
}
